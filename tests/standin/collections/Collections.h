#pragma once

#include "standin/artworks/Artworks.h"

namespace standin {

/// The collections of users. Nobody can make one here, so tests do.
class Collections {
public:
    Collections(PathServer &server, Accounts &accounts, Artworks &artworks);

    struct Collection {
        qint64 id;
        /// The uuid of the account.
        QString owner;
        /// Title and description.
        QJsonObject fields;
        /// The ids of its works in their order.
        QList<qint64> works = {};
    };
    QList<Collection> collections;

    Collection &add(const Account &owner, const QString &title, const QList<qint64> &works = {});

private:
    void answerOwners(PathServer &server);
    void answerWorks(PathServer &server);
    void answerVisitors(PathServer &server);

    Collection &find(const Request &request);
    Collection &findOwn(const Request &request);
    QJsonObject summaryFor(const Collection &collection, const Account *viewer) const;
    /// The page that a request asks for, with its keyword.
    QJsonObject showWorks(const QList<qint64> &ids, const Request &request, const Account *viewer) const;

    Accounts &m_accounts;
    Artworks &m_artworks;
    qint64 m_latestId = 700;
};

} // namespace standin
