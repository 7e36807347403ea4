/*
 * Ties a page to the place in the router where its work began, so that a finished pattern opens
 * only while the user is still there. It also joins a picture with the beads of the inventory.
 */
#include "CreationPage.h"

#include "api/telemetry/RewardEvents.h"
#include "beads/inventory/InventoryController.h"

void CreationPage::classBegin()
{
    PageObject::classBegin();
    beginHere();
}

void CreationPage::beginHere() { m_isHere = StillHere(shared<Router>(), this); }

bool CreationPage::hasBeads() const
{
    auto &inventory = shared<InventoryController>();
    // The result is unused, but a Failure thrown here goes on to the caller.
    inventory.activeBrand();
    if (!inventory.activeColors().isEmpty())
        return true;
    tell("imageToPixelNoPaletteSelected");
    return false;
}

std::optional<ImageToPixelInput> CreationPage::withBeads(const QByteArray &picture) const
{
    if (!hasBeads())
        return {};
    auto &inventory = shared<InventoryController>();
    return ImageToPixelInput{picture, inventory.activeColors(), inventory.activeBrand().key};
}

void CreationPage::openNew(const PatternDocument &document)
{
    if (!isInFront())
        return;
    shared<RewardEvents>().reportTaskEvent("beginner_create_artwork");
    shared<Router>().replace("editorDocument", {{"docId", document.id}}, QVariant::fromValue(document));
}
