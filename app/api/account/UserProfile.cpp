/*
 * Marks a profile as a guest's when its accountType is 1, and leaves a flag already set alone.
 */
#include "UserProfile.h"

void UserProfile::finishReading(const QJsonObject &json)
{
    isGuest = isGuest || findValue(json, "accountType").toDouble() == 1;
}
