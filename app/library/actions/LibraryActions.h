#pragma once

#include "core/sharing/SharedObjects.h"
#include "store/documents/DocumentLibrary.h"

class CloudDocuments;
class Layers;
class LoginPrompt;
class Router;
class SyncStatus;

/// What the user can do with the documents and folders of the library, wherever they are shown. Each asks what it must
/// know, changes all that it is meant for or nothing, and tells how it went; DocumentLibrary.changed follows. Documents
/// whose content is still on the server are fetched first.
class LibraryActions : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(LibraryActions)

public:
    LibraryActions(CloudDocuments &cloud, const SyncStatus &syncStatus, LoginPrompt &loginPrompt,
                   DocumentLibrary &library, Router &router, Layers &layers);

    /// Opens the document in the editor.
    Q_INVOKABLE void open(const QString &docId);
    Q_INVOKABLE void rename(const QString &docId);
    Q_INVOKABLE void copy(const QString &docId);
    Q_INVOKABLE void move(const QStringList &docIds);
    /// Documents that the community has stay done.
    Q_INVOKABLE void setDone(const QStringList &docIds, bool isDone);
    Q_INVOKABLE void remove(const QStringList &docIds);

    /// An empty id stands for the library itself, outside of all folders.
    Q_INVOKABLE void createFolder(const QString &parentId);
    Q_INVOKABLE void editFolder(const QString &folderId);
    Q_INVOKABLE void moveFolder(const QString &folderId);
    /// With all that lies in it.
    Q_INVOKABLE void removeFolder(const QString &folderId);

    /// What open() does, for whoever waits for it.
    [[nodiscard]] QCoro::Task<> openDocument(QString id);
    /// Fetches what is only on the server. False when something did not come, which the user is told.
    [[nodiscard]] QCoro::Task<bool> haveContent(QStringList ids);

signals:
    /// These were moved, finished or deleted, as the user wanted.
    void finished(const QStringList &docIds);
    void madeFolder(const QString &parentId);

private:
    [[nodiscard]] QCoro::Task<> renameDocument(QString id);
    [[nodiscard]] QCoro::Task<> copyDocument(QString id);
    [[nodiscard]] QCoro::Task<> moveDocuments(QStringList ids);
    [[nodiscard]] QCoro::Task<> finishDocuments(QStringList ids, bool isDone);
    [[nodiscard]] QCoro::Task<> removeDocuments(QStringList ids);
    [[nodiscard]] QCoro::Task<> makeFolder(QString parentId);
    [[nodiscard]] QCoro::Task<> renameFolder(QString id);
    [[nodiscard]] QCoro::Task<> moveFolderTree(QString id);
    [[nodiscard]] QCoro::Task<> removeFolderTree(QString id);

    /// Runs one of these, and tells when it fails.
    void run(QCoro::Task<> action);
    /// Lets the user choose when a document changed here and in the cloud. False while it is undecided.
    [[nodiscard]] QCoro::Task<bool> isSettled(QString id);
    /// Gets the contents that are known to be missing, as haveContent() does.
    [[nodiscard]] QCoro::Task<bool> fetchContent(QStringList missing);
    [[nodiscard]] QCoro::Task<QVariant> askForTarget(QString currentId, QStringList excludedIds = {});
    void tell(const QString &textKey, const QVariantMap &parameters = {});

    CloudDocuments &m_cloud;
    const SyncStatus &m_syncStatus;
    LoginPrompt &m_loginPrompt;
    DocumentLibrary &m_library;
    Router &m_router;
    Layers &m_layers;
};
