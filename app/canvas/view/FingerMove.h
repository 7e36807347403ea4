#pragma once

#include "canvas/view/ViewPlace.h"

#include <QHash>
#include <QList>

/// Where the fingers on a view were and where they are. One that just came or went has not moved it, and is left out.
class FingerMove {
public:
    /// By the numbers of the fingers.
    FingerMove(const QHash<int, QPointF> &before, const QHash<int, QPointF> &now);

    bool isNone() const { return m_from == m_to; }
    /// They take what lies below them along; two also zoom, but not below a limit.
    ViewPlace applyTo(ViewPlace place, double limit) const;

private:
    QList<QPointF> m_from;
    QList<QPointF> m_to;
};
