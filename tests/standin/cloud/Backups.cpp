/*
 * Stores uploaded backups in memory, lists those of the user who asks, and hands a file out to its
 * owner. The number of a backup is its position in the common list of all users plus one, so
 * entries must keep their places.
 */
#include "Backups.h"

#include <QDateTime>

namespace standin {

Backups::Backups(PathServer &server, Accounts &accounts)
{
    server.answer("POST /api/backup", [&](const Request &request) {
        const QByteArray file = request.formPart("file");
        // A backup needs a file that isn't empty and exactly this version.
        if (file.isEmpty() || request.formPart("version") != "3.0")
            throw Refusal{400};
        QJsonObject counts;
        // A count that is missing or no number becomes 0.
        for (const char *thing : {"projects", "tasks", "beads"})
            counts[thing] = request.formPart(thing).toInt();
        const qsizetype id = m_backups.size() + 1;
        const QJsonObject description{{"id", id},
                                      {"createdAt", QDateTime::currentDateTime().toString(Qt::ISODateWithMs)},
                                      {"fileSize", file.size()},
                                      {"counts", counts},
                                      {"fileUrl", server.address() + "/files/backups/" + QString::number(id)}};
        m_backups += {accounts.of(request).uuid(), file, description};
        return description;
    });
    server.answer("GET /api/backup/list", [&](const Request &request) {
        const QString user = accounts.of(request).uuid();
        QJsonArray list;
        for (const Backup &backup : m_backups) {
            if (backup.owner == user)
                list += backup.description;
        }
        return list;
    });
    server.answer("GET /files/backups/*", [&](const Request &request) {
        // A number outside the list, or text that is no number, gives a Backup without an owner,
        // so it meets the same refusal as the backup of somebody else.
        const Backup backup = m_backups.value(request.ids.first().toInt() - 1);
        if (backup.owner != accounts.of(request).uuid())
            throw Refusal{404, "no such backup", 404};
        return Answer::file(backup.file, "application/octet-stream");
    });
}

} // namespace standin
