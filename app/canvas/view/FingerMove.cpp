/*
 * Turns the movement of fingers into a new ViewPlace: the constructor pairs the fingers present
 * both before and now, and applyTo() shifts and then zooms by them.
 */
#include "FingerMove.h"

#include <QLineF>
#include <numeric>

FingerMove::FingerMove(const QHash<int, QPointF> &before, const QHash<int, QPointF> &now)
{
    for (auto finger = now.cbegin(); finger != now.cend(); ++finger) {
        if (before.contains(finger.key())) {
            m_from += before[finger.key()];
            m_to += *finger;
        }
    }
}

ViewPlace FingerMove::applyTo(ViewPlace place, double limit) const
{
    const auto middleOf = [](const QList<QPointF> &fingers) {
        return std::accumulate(fingers.begin(), fingers.end(), QPointF()) / double(fingers.size());
    };
    const auto reachOf = [&](const QList<QPointF> &fingers) {
        double sum = 0;
        for (const QPointF finger : fingers)
            sum += QLineF(middleOf(fingers), finger).length();
        return sum;
    };
    place.origin += middleOf(m_to) - middleOf(m_from);
    // One finger has a reach of 0 and so only shifts. Two that were 100 apart and are now 150 zoom
    // by 1.5.
    if (reachOf(m_from) > 1)
        place = place.zoomedAt(middleOf(m_to), reachOf(m_to) / reachOf(m_from), limit);
    return place;
}
