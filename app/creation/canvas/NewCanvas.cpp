/*
 * Holds the size, folder and colours of a canvas that is about to be made. The sides start from
 * stored preferences, and the colours follow the inventory, with a fixed plain set in their place
 * while it has none. Creating the canvas builds the document, stores its sides for the next time
 * and hands it to openNew().
 */
#include "NewCanvas.h"

#include "beads/inventory/InventoryController.h"
#include "beads/picker/PickColorSystem.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/settings/Preferences.h"
#include "editor/document/NewDocument.h"
#include "patterns/colors/HexColor.h"

#include <QColor>

static const QString widthKey = QStringLiteral("last_canvas_width");
static const QString heightKey = QStringLiteral("last_canvas_height");

static const QList<PixelColor> plainColors = {{"C01", "#000000"}, {"C02", "#FFFFFF"}, {"C03", "#FF3B30"},
                                              {"C04", "#FF9500"}, {"C05", "#FFCC00"}, {"C06", "#34C759"},
                                              {"C07", "#007AFF"}, {"C08", "#AF52DE"}};

/// That of the last canvas, if a canvas may have it.
static int lastSide(const Preferences &preferences, const QString &key)
{
    const int side = preferences.number(key).value_or(0);
    // A missing or unusable value is replaced, not clamped: 600 gives 32 and not 512.
    return side >= NewCanvas::SmallestSide && side <= NewCanvas::LargestSide ? side : 32;
}

void NewCanvas::classBegin()
{
    CreationPage::classBegin();
    const auto &preferences = shared<Preferences>();
    m_size = {lastSide(preferences, widthKey), lastSide(preferences, heightKey)};
    auto &inventory = shared<InventoryController>();
    try {
        // Called only for its Failure, which is caught so that a canvas can be made without a
        // brand too.
        inventory.activeBrand();
    } catch (const Failure &failure) {
        qInfo("A new canvas starts with plain colours: %s", failure.what());
    }
    // Fills the colours once by hand, since the connection below reports later changes only.
    takeColors();
    connect(&inventory, &InventoryController::changed, this, &NewCanvas::takeColors);
}

void NewCanvas::takeColors()
{
    QList<PixelColor> colors = shared<InventoryController>().activeColors();
    if (colors.isEmpty())
        colors = plainColors;
    // The inventory may report changes that leave the colours as they were. Stopping here avoids a
    // needless signal and a repeated notice about the limit.
    if (colors == m_colors)
        return;
    m_colors = colors;
    emit colorsChanged();
    tellOfLeftOutColors();
}

void NewCanvas::tellOfLeftOutColors() const
{
    const int most = PatternDocument::mostColors;
    if (m_colors.size() > most)
        tell("canvasColorLimitReached", {{"max", most}});
}

QVariantList NewCanvas::colors() const
{
    QVariantList colors;
    // Only the shown list is shortened; m_colors stays complete, which is how
    // tellOfLeftOutColors() can tell that some are left out.
    for (const PixelColor &color : m_colors.mid(0, PatternDocument::mostColors))
        colors += QColor::fromRgba(colorOf(color));
    return colors;
}

void NewCanvas::chooseColorSystem()
{
    const auto choose = [&layers = shared<Layers>(), &inventory = shared<InventoryController>()]() -> QCoro::Task<> {
        // Without a choice nothing changes. A choice goes to the inventory, and m_colors is not
        // set here but in takeColors(), once the inventory reports a change.
        if (const auto choice = co_await pickColorSystem(layers))
            co_await inventory.chooseColorSystem(*choice);
    };
    choosingColors->run(choose);
}

void NewCanvas::create(const QString &name)
{
    const auto &language = shared<LanguageController>();
    const QString given = name.trimmed();
    PatternDocument document = newDocument(given.isEmpty() ? nameOfToday(language) : given, m_size, m_colors, language);
    document.category = m_folder;
    // With the plain colours there may be no brand, and then the document notes none.
    if (const auto &brand = shared<InventoryController>().state().brand)
        document.noteBeads(brand->key);
    auto &preferences = shared<Preferences>();
    // Stored only on creation, so a size that was merely tried out does not become the next
    // default.
    preferences.store(widthKey, m_size.width());
    preferences.store(heightKey, m_size.height());
    tellOfLeftOutColors();
    openNew(document);
}
