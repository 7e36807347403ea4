#pragma once

#include "standin/artworks/Artworks.h"

namespace standin {

/// The albums of users. Whoever may not see a work does not find it there either.
class Albums {
public:
    Albums(PathServer &server, Accounts &accounts, Artworks &artworks);

    struct Album {
        qint64 id;
        /// The uuid of the account.
        QString owner;
        /// Title, description, and whether others see it.
        QJsonObject fields;
        /// The ids of its works in their order.
        QList<qint64> works = {};
    };
    QList<Album> albums;

    Album &add(const Account &owner, const QString &title, const QList<qint64> &works = {});

private:
    void answerAlbums(PathServer &server);
    void answerLists(PathServer &server);
    void answerWorks(PathServer &server);

    Album &find(const Request &request, const Account *viewer);
    Album &findOwn(const Request &request);
    QJsonObject summaryFor(const Album &album, const Account *viewer) const;
    template <class Fits> QJsonArray albumsFor(const Account *viewer, Fits fits) const;

    Accounts &m_accounts;
    Artworks &m_artworks;
    qint64 m_latestId = 300;
};

} // namespace standin
