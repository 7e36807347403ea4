#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// The works that users have published. Their files lie at addresses of their own.
class Artworks {
public:
    Artworks(PathServer &server, Accounts &accounts);

    struct Work {
        /// The uuid of the account.
        QString owner;
        /// As the server sends it. Its "id" names the work.
        QJsonObject summary;
        QByteArray picture;
        QByteArray project;
        /// Where the project lies; here without another one.
        std::optional<QString> projectAddress = {};
    };
    /// The latest first.
    QList<Work> works;

    /// Publishes a pattern of these colours, one letter a cell, each drawn as so many cells in both directions.
    Work &add(const Account &owner, const QString &title, const QStringList &rows, int scale = 1);
    /// Something to look at for people who try the program.
    void addSamples(const Account &owner);

private:
    Work &find(const Request &request);

    PathServer &m_server;
};

} // namespace standin
