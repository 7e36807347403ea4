#pragma once

#include "standin/artworks/Artworks.h"

namespace standin {

/// What users have given to works.
class Tips {
public:
    Tips(PathServer &server, Accounts &accounts, Artworks &artworks);

    struct Tip {
        qint64 artworkId;
        /// The uuid of the account.
        QString giver;
        /// No two of a giver have the same.
        QString requestId;
        int amount;
        QString message{};
        bool isAnonymous = false;
    };
    QList<Tip> tips;

private:
    /// Why the viewer, who may be nobody, cannot give anything to a work.
    QString obstacle(const Artworks::Work &work, const Account *viewer) const;
    int givenToday(const Account &account) const;
    void give(const Request &request);
    /// The latest first.
    QJsonArray tipsFor(qint64 artworkId) const;
    QJsonArray leadersOf(qint64 artworkId) const;

    Accounts &m_accounts;
    Artworks &m_artworks;
};

} // namespace standin
