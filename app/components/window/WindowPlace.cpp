#include "WindowPlace.h"

#include <QGuiApplication>
#include <QScreen>
#include <QWindow>
#include <algorithm>

QList<QRect> freeAreas()
{
    QList<QRect> areas;
    for (const QScreen *screen : QGuiApplication::screens())
        areas << screen->availableGeometry();
    return areas;
}

QRect placeWithin(const QList<QRect> &areas, QRect wanted)
{
    const auto shown = [&](const QRect &area) {
        const QRect part = area & wanted;
        return qint64(part.width()) * part.height();
    };
    const auto area = std::ranges::max_element(areas, {}, shown);
    if (area == areas.end())
        return wanted;
    wanted.setSize(wanted.size().boundedTo(area->size()));
    const QPoint last = area->bottomRight() - QPoint(wanted.width() - 1, wanted.height() - 1);
    wanted.moveTo(std::clamp(wanted.x(), area->x(), last.x()), std::clamp(wanted.y(), area->y(), last.y()));
    return wanted;
}

void placeWithFrame(QWindow &window, const QRect &place)
{
    window.resize(place.size().shrunkBy(window.frameMargins()));
    window.setFramePosition(place.topLeft());
}
