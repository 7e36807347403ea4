#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// Takes what the program tells about its use.
class Tracking {
public:
    Tracking(PathServer &server, Accounts &accounts);

    /// Something that somebody did in the program.
    struct Footprint {
        /// The uuid of the account.
        QString account;
        /// As the program sends it.
        QJsonObject entry;
    };
    QList<Footprint> footprints;

    struct Session {
        QString device;
        QString platform;
        QString version;
        QDateTime start = QDateTime::currentDateTimeUtc();
        qint64 seconds = 0;
        bool isOver = false;
    };
    /// The oldest first. Their ids are their places, counted from 1.
    QList<Session> sessions;
    /// Who has signed in on a device, by uuid.
    QHash<QString, QString> users;
};

} // namespace standin
