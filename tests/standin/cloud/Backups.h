#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// The backups that users keep on the server.
class Backups {
public:
    Backups(PathServer &server, Accounts &accounts);

private:
    struct Backup {
        QString owner;
        QByteArray file;
        QJsonObject description;
    };
    QList<Backup> m_backups;
};

} // namespace standin
