#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// What one user keeps on the server. Every change has a number, which only grows.
struct UserCloud {
    struct Document {
        QByteArray file;
        int rev = 1;
        /// That of the file, unless another one is told.
        QString hash = {};
        /// Where the file lies; here without another one.
        QString address = {};

        QString title = {};
        int width = 0;
        int height = 0;
        int colorCount = 0;
        QByteArray preview = {};
        QString folderSyncId = {};
        qint64 changedAt = 0;
        /// In the recycle bin since then, or 0.
        qint64 deletedAt = 0;
        int change = 0;
        /// Its place in the list.
        int place = 0;

        QString contentHash() const;
    };
    struct Folder {
        QJsonObject values;
        int rev = 1;
        bool isDeleted = false;
    };

    /// By their sync ids.
    QMap<QString, Document> documents;
    QMap<QString, Folder> folders;
    /// Large contents that wait for their document, by their hashes.
    QHash<QString, QByteArray> blobs;
    int changes = 0;
    int treeRev = 0;

    /// In the order in which they came.
    QList<QString> order() const;
};

/// The works that users keep on the server, and everything that their computers exchange with it.
class Cloud {
public:
    Cloud(PathServer &server, Accounts &accounts);

    UserCloud &of(const Account &account) { return m_clouds[account.uuid()]; }

    /// Gives a reason to refuse a document that is sent or deleted, or an empty text.
    std::function<QString(const QString &syncId)> refusal;

    /// How many documents it lists at once, even if more are wanted.
    int mostListed = 500;

private:
    UserCloud &of(const Request &request) { return of(m_accounts.of(request)); }
    void answerReading(PathServer &server);
    void answerChanges(PathServer &server);
    void answerTrash(PathServer &server);
    QJsonObject take(UserCloud &cloud, const QJsonObject &item);
    QJsonObject remove(UserCloud &cloud, const QJsonObject &item);

    Accounts &m_accounts;
    /// By the uuids of their users.
    QHash<QString, UserCloud> m_clouds;
};

} // namespace standin
