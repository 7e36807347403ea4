#pragma once

#include <QList>
#include <QRect>

class QWindow;

/// What the windows of the program may cover of each screen. The first is the main one.
QList<QRect> freeAreas();

/// The place nearest to the wanted one that lies whole within one area, smaller if need be.
QRect placeWithin(const QList<QRect> &areas, QRect wanted);

/// Puts a window there with its frame. The window must have been created, or its frame has no size yet.
void placeWithFrame(QWindow &window, const QRect &place);
