/*
 * Supplies the size and colours of a new canvas, with plain values to fall back on when nothing
 * usable is remembered or loaded.
 */
#include "NewCanvas.h"

#include "beads/inventory/InventoryController.h"
#include "core/settings/Preferences.h"

#include <QPointer>

static const QString widthKey = QStringLiteral("last_canvas_width");
static const QString heightKey = QStringLiteral("last_canvas_height");

static int lastSide(const Preferences &preferences, const QString &key)
{
    // A missing side becomes 0 and so fails the range check. Values out of range are replaced, not
    // clamped: 600 gives 32, not 512. Each side is judged alone.
    const int side = preferences.number(key).value_or(0);
    return side >= smallestCanvasSide && side <= largestCanvasSide ? side : 32;
}

QSize lastCanvasSize(const Preferences &preferences)
{
    return {lastSide(preferences, widthKey), lastSide(preferences, heightKey)};
}

void rememberCanvasSize(Preferences &preferences, QSize size)
{
    preferences.store(widthKey, size.width());
    preferences.store(heightKey, size.height());
}

QCoro::Task<QList<PixelColor>> startNewCanvasPalette(InventoryController &inventory)
{
    // The controller may be destroyed during the wait.
    const QPointer stillThere(&inventory);
    QList<PixelColor> colors;
    try {
        co_await inventory.requireActiveBrand();
        if (stillThere)
            colors = inventory.activeColors();
    } catch (const Failure &failure) {
        qInfo("A new canvas starts with plain colours: %s", failure.what());
    }
    // Covers a failed load, a vanished controller and a palette without colours alike.
    if (colors.isEmpty()) {
        colors = {{"C01", "#000000"}, {"C02", "#FFFFFF"}, {"C03", "#FF3B30"}, {"C04", "#FF9500"},
                  {"C05", "#FFCC00"}, {"C06", "#34C759"}, {"C07", "#007AFF"}, {"C08", "#AF52DE"}};
    }
    co_return colors;
}
