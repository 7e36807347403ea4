/*
 * Names the decisions that would change the given status, in the order of decisions().
 */
#include "PhotoQueue.h"

QStringList PhotoQueue::offeredFor(int status) const
{
    QStringList names;
    for (const Decision &decision : decisions()) {
        if (!decision.statuses.contains(status))
            names += decision.name;
    }
    return names;
}
