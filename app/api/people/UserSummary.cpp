#include "UserSummary.h"

static QString plain(QString name)
{
    const auto turns = [](QChar sign) {
        return (sign >= u'\u202A' && sign <= u'\u202E') || (sign >= u'\u2066' && sign <= u'\u2069');
    };
    return name.removeIf(turns).simplified();
}

QString UserSummary::displayName() const
{
    const QString name = plain(nickname);
    return name.isEmpty() ? plain(username) : name;
}
