/*
 * Checks the sides typed for a new canvas, builds its document and puts the editor in place of the
 * present page. create() starts the coroutine open(), which waits for the palette and goes on only
 * if the user is still on the same page. The size is remembered at the end and offered again by
 * usualSize().
 */
#include "CanvasCreator.h"

#include "beads/inventory/InventoryController.h"
#include "beads/palette/NewCanvas.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "editor/document/NewDocument.h"

CanvasCreator::CanvasCreator(Preferences &preferences, InventoryController &inventory,
                             const LanguageController &language, Router &router, QObject *parent)
    : QObject(parent)
    , m_preferences(preferences)
    , m_inventory(inventory)
    , m_language(language)
    , m_router(router)
{
}

QSize CanvasCreator::usualSize() const { return lastCanvasSize(m_preferences); }

QString CanvasCreator::problemWithSide(const QString &text) const
{
    bool isNumber = false;
    // The whole text must be a number that fits an int: "12.5", an empty text and a far too long
    // number all get the message about integers, not the one about the range.
    const int side = text.trimmed().toInt(&isNumber);
    if (!isNumber)
        return m_language.translate("createCanvasIntegerRequired");
    if (side < smallestCanvasSide || side > largestCanvasSide)
        return m_language.translate("createCanvasRange", {{"min", smallestCanvasSide}, {"max", largestCanvasSide}});
    return {};
}

void CanvasCreator::create(const QString &name, const QSize &size)
{
    // A second tap while the palette is still awaited does nothing.
    if (!m_isCreating)
        runAlone(open(name.trimmed(), size));
}

static QString nameOfToday(const LanguageController &language)
{
    const QDateTime now = QDateTime::currentDateTime();
    return language.translate("canvasDefaultName") + now.toString("_yyyyMMdd")
        + QString::number(now.toMSecsSinceEpoch(), 36).toUpper().first(4);
}

QCoro::Task<> CanvasCreator::open(QString name, QSize size)
{
    const QPointer self(this);
    const int page = m_router.pages()->topId();
    m_isCreating = true;
    const QList<PixelColor> colors = co_await startNewCanvasPalette(m_inventory);
    if (!self)
        co_return;
    // Cleared before the page is compared, or else leaving the page would block create() from then
    // on.
    m_isCreating = false;
    if (m_router.pages()->topId() != page) // the user went away
        co_return;
    PatternDocument document = newDocument(name.isEmpty() ? nameOfToday(m_language) : name, size, colors, m_language);
    if (const auto &brand = m_inventory.state().brand) {
        document.beadBrandKey = brand->key;
        document.paletteAdaptedAt = document.createdAt.toMSecsSinceEpoch();
    }
    rememberCanvasSize(m_preferences, size);
    m_router.replaceView("Tessellane.Editor/EditorScreen", {{"document", QVariant::fromValue(document)}});
}
