#pragma once

#include "standin/notifications/Notifications.h"

#include <QSet>

namespace standin {

/// Who follows and blocks whom, by the uuids of both.
class People {
public:
    People(PathServer &server, Accounts &accounts, Notifications &notifications);

    using Pairs = QSet<std::pair<QString, QString>>;
    Pairs follows;
    Pairs blocks;
    /// Who has liked or seen whose homepage.
    Pairs homepageLikes;
    Pairs homepageVisits;

    /// What others see of an account. The server does not tell along what the viewer has to do with it.
    QJsonObject summaryOf(const Account &account) const;
    /// The same for lists of people, which tell whether the viewer has blocked him; the viewer may be nobody.
    QJsonObject listed(const Account &account, const Account *viewer) const;

private:
    /// Those whom a request asks for: at the other end of what leads to or from a user.
    QJsonObject followsOf(const Request &request, bool areFollowers) const;
    /// Those at the other end of any of the pairs. The last one comes first.
    QJsonArray othersOf(const Pairs &pairs, const QString &uuid, bool areFirst, const Account *viewer) const;
    void answerHomepages(PathServer &server);
    QJsonObject homepageFor(const Account &account, const Account *viewer) const;
    Account &ofHomepage(const Request &request) const;

    Accounts &m_accounts;
};

/// Puts it in when it is missing, and takes it out when it is there. Tells whether it is in now.
template <class Value> bool toggle(QSet<Value> &all, const Value &value)
{
    if (all.remove(value))
        return false;
    all.insert(value);
    return true;
}

} // namespace standin
