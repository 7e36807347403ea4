#include "CreationPage.h"

#include "api/telemetry/RewardEvents.h"
#include "beads/inventory/InventoryController.h"

void CreationPage::classBegin()
{
    PageObject::classBegin();
    beginHere();
}

void CreationPage::beginHere() { m_isHere = StillHere(shared<Router>(), this); }

std::optional<ImageToPixelInput> CreationPage::withBeads(const QByteArray &picture) const
{
    auto &inventory = shared<InventoryController>();
    const BeadBrand brand = inventory.activeBrand();
    const QList<PixelColor> palette = inventory.activeColors();
    if (!palette.isEmpty())
        return ImageToPixelInput{picture, palette, brand.key};
    tell("imageToPixelNoPaletteSelected");
    return {};
}

void CreationPage::openNew(const PatternDocument &document)
{
    if (!isInFront())
        return;
    shared<RewardEvents>().reportTaskEvent("beginner_create_artwork");
    shared<Router>().replace("editorDocument", {{"docId", document.id}}, QVariant::fromValue(document));
}
