/*
 * Chooses the name to show, judging the nickname empty only after plainLine.
 */
#include "UserSummary.h"

#include "core/text/PlainLine.h"

QString UserSummary::displayName() const
{
    const QString name = plainLine(nickname);
    return name.isEmpty() ? plainLine(username) : name;
}
