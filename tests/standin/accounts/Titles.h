#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/notifications/Notifications.h"

namespace standin {

/// All titles that there are, and who gets them. Those of an account lie in Account::titles.
class Titles {
public:
    Titles(Administrators &administrators, Accounts &accounts, Notifications &notifications);

    /// As administrators get them. Each account begins with the first two.
    QList<QJsonObject> titles{
        {{"id", 1}, {"title_name", "Early bird"}, {"rarity", 2}, {"sort", 10}},
        {{"id", 2}, {"title_name", "Bead master"}, {"title_desc", "Thousand beads in a day"}, {"rarity", 4}},
        {{"id", 3}, {"title_name", "Spring guest"}, {"title_type", 3}, {"rarity", 3}},
    };
    /// What an account has, as administrators get it.
    static QJsonArray heldBy(const Account &account);

private:
    void answerCatalogue(Administrators &administrators);
    void answerHolders(Administrators &administrators);

    Accounts &m_accounts;
    Notifications &m_notifications;
    qint64 m_latestId = 3;
    qint64 m_latestHolding = 900;
};

} // namespace standin
