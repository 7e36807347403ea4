#pragma once

#include "backup/file/CheckedBackup.h"
#include "backup/history/BackupHistoryEntry.h"
#include "backup/page/BackupRun.h"
#include "backup/restore/ImportProjects.h"
#include "components/pages/PageObject.h"
#include "core/sharing/LoadedValue.h"

#include <QTimer>

class Database;

/// Makes backups of all that the user has here, and brings them back. One thing at a time.
class FullBackups : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Its subject is "local", "cloud", "file", "replaced" or the id of the backup that is being restored.
    Q_PROPERTY(PageAction *working MEMBER working CONSTANT)
    /// How much of it is done, up to 1; below 0 while there is nothing to cancel.
    Q_PROPERTY(double progress READ progress NOTIFY progressed)

    /// The BackupCounts of what there is now.
    Q_PROPERTY(LoadedValue *summary MEMBER summary CONSTANT)
    /// A list of BackupHistoryEntry, the newest first.
    Q_PROPERTY(LoadedValue *history MEMBER history CONSTANT)
    /// The folder of those on this computer.
    Q_PROPERTY(QString localPlace READ localPlace CONSTANT)
    /// When a restore replaced what the user had, if that can be brought back.
    Q_PROPERTY(LoadedValue *replacedAt MEMBER replacedAt CONSTANT)

public:
    explicit FullBackups(QObject *parent = nullptr);

    void componentComplete() override;

    double progress() const { return m_work ? m_work->done.load() : -1; }
    QString localPlace() const;

    PageAction *const working = new PageAction(this);
    LoadedValue *const summary = new LoadedValue([this] { return count(); }, this);
    LoadedValue *const history = new LoadedValue([this] { return listBackups(); }, this);
    LoadedValue *const replacedAt = new LoadedValue([this] { return findReplaced(); }, this);

    Q_INVOKABLE void createLocal();
    Q_INVOKABLE void createCloud();
    Q_INVOKABLE void restoreFile();
    Q_INVOKABLE void restoreEntry(const BackupHistoryEntry &entry);
    /// Undoes the last restore.
    Q_INVOKABLE void bringBack();
    /// Leaves everything as it was.
    Q_INVOKABLE void cancel();

signals:
    void progressed();

private:
    [[nodiscard]] QCoro::Task<QVariant> count();
    [[nodiscard]] QCoro::Task<QVariant> listBackups();
    [[nodiscard]] QCoro::Task<QVariant> findReplaced();

    using Task = std::function<QCoro::Task<>()>;
    void start(const QString &subject, const char *failureKey, Task task);

    [[nodiscard]] QCoro::Task<> makeLocalBackup();
    /// Leads whoever is not signed in to his account before anything begins.
    [[nodiscard]] QCoro::Task<> askForAccount();
    [[nodiscard]] QCoro::Task<> makeCloudBackup();
    /// Fetches patterns that lie only on the server, if the user wants to. Answers how many the backup will lack.
    [[nodiscard]] QCoro::Task<int> fetchMissing();
    void tellMade(int missing);

    [[nodiscard]] QCoro::Task<> openFile();
    [[nodiscard]] QCoro::Task<> openEntry(BackupHistoryEntry entry);
    [[nodiscard]] QCoro::Task<CheckedBackup> check(QString path);
    /// Asks, and then replaces everything.
    [[nodiscard]] QCoro::Task<> restore(QString path, CheckedBackup backup);
    [[nodiscard]] QCoro::Task<> import(QString path, CheckedBackup::Kind kind);
    [[nodiscard]] QCoro::Task<> bringBackReplaced();
    /// Does so while nothing is exchanged with the cloud. Answers whether somebody is still there to hear of it.
    [[nodiscard]] QCoro::Task<bool> replaceLibrary(std::function<QCoro::Task<>(Database &)> replace);

    /// Nothing when the user closes the question.
    [[nodiscard]] QCoro::Task<QString> choose(QString titleKey, QString message, QVariantList options);

    std::shared_ptr<BackupRun> m_work;
    QTimer m_look;
};
