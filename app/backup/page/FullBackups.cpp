/*
 * Runs the backup page: makes backups on this computer or the server, and restores, imports or
 * brings back a library. Apart from the sign-in question, each action goes through start(), which
 * allows one at a time, creates a fresh BackupRun and wraps the task in attempt() to turn failures
 * into messages. Worker threads write progress into that run and read its cancel flag, while a
 * timer tells the page to look. The tasks are coroutines that may outlive the page, so they check
 * a QPointer after waiting before they touch a member again.
 */
#include "FullBackups.h"

#include "account/signin/LoginPrompt.h"
#include "api/session/AuthNotifier.h"
#include "backup/file/BackupWriter.h"
#include "backup/history/LocalBackups.h"
#include "backup/restore/ReplacedLibrary.h"
#include "backup/restore/RestoreBackup.h"
#include "backup/server/CloudBackups.h"
#include "beads/inventory/InventoryController.h"
#include "beads/systems/CustomColorSystems.h"
#include "components/files/FileDialogs.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "components/texts/PlainTimes.h"
#include "core/files/SafeFile.h"
#include "core/tasks/InBackground.h"
#include "patterns/projectfile/ProjectFile.h"
#include "store/database/Database.h"
#include "store/documents/DocumentList.h"
#include "sync/CloudSync.h"
#include "sync/documents/CloudDocuments.h"

#include <QScopeGuard>

FullBackups::FullBackups(QObject *parent)
    : PageObject(parent)
{
    // The run's values change in another thread without any signal, so the page is told to read
    // them again every 50 ms.
    m_look.setInterval(50);
    connect(&m_look, &QTimer::timeout, this, &FullBackups::progressed);
    connect(working, &PageAction::changed, this, [this] {
        if (working->isRunning())
            return;
        // Without a run progress() answers -1. The last signal is needed because the timer has
        // stopped and nothing else would show that.
        m_work.reset();
        m_look.stop();
        emit progressed();
    });
}

void FullBackups::componentComplete()
{
    summary->follow(shared<Database>());
    replacedAt->follow(shared<Database>());
    // Queued, as this tells that somebody is about to come or go.
    connect(&shared<AuthNotifier>(), &AuthNotifier::userChanged, history, &LoadedValue::refresh, Qt::QueuedConnection);
}

QCoro::Task<QVariant> FullBackups::count()
{
    co_return QVariant::fromValue(co_await shared<Database>().run(countForBackup));
}

QCoro::Task<QVariant> FullBackups::listBackups()
{
    const QPointer self(this);
    QList<BackupHistoryEntry> backups;
    if (shared<AuthNotifier>().isRegisteredUser()) {
        try {
            backups = co_await shared<CloudBackups>().list();
        } catch (const Failure &failure) {
            // An unreachable server only shortens the list; the backups on this computer are still
            // shown.
            qInfo("The backups on the server are not known: %s", failure.what());
        }
    }
    if (self)
        backups += shared<LocalBackups>().list();
    // Each source may be in order by itself, but not both together. Of two with the same time, the
    // one on the server stays first.
    std::ranges::stable_sort(backups, std::greater(), &BackupHistoryEntry::createdAt);
    co_return FieldForm<QList<BackupHistoryEntry>>::show(backups);
}

QString FullBackups::localPlace() const { return shared<LocalBackups>().place(); }

QCoro::Task<QVariant> FullBackups::findReplaced()
{
    Database &database = shared<Database>();
    const auto replaced = co_await database.run(replacedLibrary, database.file());
    co_return replaced ? replaced->replacedAt : QVariant();
}

/// Lets the user read what did not work before why.
static QCoro::Task<> attempt(std::function<QCoro::Task<>()> task, std::shared_ptr<BackupRun> work,
                             const char *failureKey, QPointer<const LanguageController> language)
{
    try {
        co_await task();
    } catch (const Canceled &) {
        // Everything is as it was.
    } catch (const Failure &failure) {
        // Giving up a transfer may surface as an ordinary failure. After a cancel the user expects
        // no message, so it is dropped.
        if (work->isCanceled || !language)
            co_return;
        QString reason = language->translate(failure.textKey());
        // An unknown key comes back from translate() unchanged, which shows that there is no text
        // for it.
        if (reason == failure.textKey()) // the server's own words, in whatever language
            reason = language->translate("backupActionFailed");
        throw Failure(failure.what(), failureKey, {{"reason", reason}});
    }
}

void FullBackups::start(const QString &subject, const char *failureKey, Task task)
{
    if (working->isRunning())
        return;
    // Must be there before the task begins, since the tasks read m_work from their first steps on.
    m_work = std::make_shared<BackupRun>();
    m_look.start();
    working->runFor(subject,
                    [&] { return attempt(std::move(task), m_work, failureKey, &shared<LanguageController>()); });
}

void FullBackups::cancel()
{
    if (!m_work)
        return;
    // The flag reaches only work that asks for it between its steps. The two cloud services are
    // told as well, as a transfer may be waiting on the network.
    m_work->isCanceled = true;
    shared<CloudBackups>().giveUp();
    shared<CloudDocuments>().giveUp();
}

void FullBackups::createLocal()
{
    start("local", "backupCreateFailed", [this] { return makeLocalBackup(); });
}

void FullBackups::createCloud()
{
    // The sign-in question comes before start(), so that it doesn't count as a running backup.
    // Once it is answered, start() checks again whether something else has begun.
    if (!working->isRunning())
        runAlone(askForAccount());
}

void FullBackups::restoreFile()
{
    start("file", "backupRestoreFailed", [this] { return openFile(); });
}

void FullBackups::restoreEntry(const BackupHistoryEntry &entry)
{
    start(entry.id, "backupRestoreFailed", [this, entry] { return openEntry(entry); });
}

void FullBackups::bringBack()
{
    start("replaced", "backupRestoreFailed", [this] { return bringBackReplaced(); });
}

static QCoro::Task<BackupCounts> write(const Database &database, QString path, std::shared_ptr<BackupRun> work)
{
    // The library's path is taken here, so that the other thread has no need of the Database
    // object.
    const auto write = [=, library = database.file()] {
        return writeBackup(library, path, BackupRun::progressOf(work));
    };
    co_return co_await inBackground(write);
}

QCoro::Task<> FullBackups::makeLocalBackup()
{
    const QPointer self(this);
    LocalBackups &backups = shared<LocalBackups>();
    // Comes first, so that patterns fetched now are in the backup.
    const int missing = co_await fetchMissing();
    if (!self)
        co_return;
    const QString file = backups.newFile();
    const QPointer database(&shared<Database>());
    co_await write(*database, file, m_work);
    if (database) // else the program has ended, and the next one finds the file
        backups.keepLast(file);
    // The backup is finished and noted even if the page was closed meanwhile; only the message is
    // left out.
    if (self)
        tellMade(missing);
}

QCoro::Task<> FullBackups::askForAccount()
{
    const QPointer self(this);
    const QString message = shared<LanguageController>().translate("backupCloudLoginBody");
    const bool isSignedIn =
        co_await shared<LoginPrompt>().loginPrompt(message, LoginPrompt::AccountsOnly, "backupCloudAction");
    if (self && isSignedIn)
        start("cloud", "backupCreateFailed", [this] { return makeCloudBackup(); });
}

QCoro::Task<> FullBackups::makeCloudBackup()
{
    const QPointer self(this);
    CloudBackups &backups = shared<CloudBackups>();
    const int missing = co_await fetchMissing();
    if (!self)
        co_return;
    const QString file = shared<LocalBackups>().passingFile();
    // Removes the file on every way out, also when writing or uploading throws.
    const auto ended = qScopeGuard([file] { QFile::remove(file); });
    // A copy of its own, since m_work belongs to the page, which may be gone by the time the
    // upload needs it.
    const std::shared_ptr<BackupRun> work = m_work;
    const QPointer database(&shared<Database>());
    const BackupCounts counts = co_await write(*database, file, work);
    if (!database) // the program has ended
        co_return;
    co_await backups.upload(file, counts, BackupRun::progressOf(work));
    if (self)
        tellMade(missing);
}

QCoro::Task<int> FullBackups::fetchMissing()
{
    // Placeholders are documents whose content lies only on the server. If there are none, the
    // user isn't asked and the answer is 0.
    const QPointer self(this);
    const auto find = [](Connection &connection) {
        return cloudPlaceholderIds(connection, documentIds(connection, true));
    };
    const QStringList ids = co_await shared<Database>().run(find);
    if (!self || ids.isEmpty())
        co_return 0;
    const auto &language = shared<LanguageController>();
    const QVariantList options{QVariantMap{{"value", "fetch"},
                                           {"icon", "cloud_download"},
                                           {"label", language.translate("backupFetchFirst")},
                                           {"description", language.translate("backupFetchFirstDesc")}},
                               QVariantMap{{"value", "leave"},
                                           {"icon", "cloud_off"},
                                           {"label", language.translate("backupLeaveOut")},
                                           {"description", language.translate("backupLeaveOutDesc")}}};
    const QString message = language.translate("backupCloudOnlyBody", {{"count", ids.size()}});
    const QString choice = co_await choose("backupCloudOnlyTitle", message, options);
    // Closing the question cancels the whole backup; attempt() takes Canceled as an end without a
    // message.
    if (!self || choice.isEmpty())
        throw Canceled();
    if (choice == "leave")
        co_return int(ids.size());
    const std::shared_ptr<BackupRun> work = m_work;
    int missing = 0;
    // With four patterns the progress goes 0, 0.25, 0.5, 0.75 and then 1. If the page goes away
    // the loop stops early and the count is incomplete, but both callers then return without using
    // it.
    for (qsizetype i = 0; i < ids.size() && self; ++i) {
        BackupRun::progressOf(work).reach(double(i) / double(ids.size()));
        try {
            co_await shared<CloudDocuments>().fetch(ids[i]);
        } catch (const Failure &failure) {
            qInfo("A pattern stays on the server: %s", failure.what());
            // One failure doesn't end the backup. If 2 of 10 patterns can't be fetched, the other
            // 8 are in it and the answer is 2.
            ++missing;
        }
    }
    BackupRun::progressOf(work).reach(1);
    co_return missing;
}

void FullBackups::tellMade(int missing)
{
    history->refresh();
    if (missing)
        tell("backupCreateIncomplete", {{"count", missing}}, {{"duration", 6000}});
    else
        tell("backupCreateSuccess");
}

QCoro::Task<CheckedBackup> FullBackups::check(QString path)
{
    // The path and the run are copied while the page is surely there; the other thread uses
    // nothing of the page itself.
    const auto check = [path, library = shared<Database>().file(), work = m_work] {
        return checkBackup(library, path, BackupRun::progressOf(work));
    };
    co_return co_await inBackground(check);
}

QCoro::Task<> FullBackups::openFile()
{
    const QPointer self(this);
    const QStringList paths = co_await shared<FileDialogs>().openFiles({"qormubackup", "json", "pxa"});
    if (!self || paths.isEmpty())
        co_return;
    const CheckedBackup backup = co_await check(paths.first());
    if (!self)
        co_return;
    // What the check found in the file decides, not its extension: a full backup replaces the
    // library, the other kinds are added to it.
    if (backup.kind == CheckedBackup::Full)
        co_await restore(paths.first(), backup);
    else
        co_await import(paths.first(), backup.kind);
}

QCoro::Task<> FullBackups::openEntry(BackupHistoryEntry entry)
{
    const QPointer self(this);
    const bool isInCloud = entry.source == BackupSource::cloud;
    // A backup on this computer is read where it lies. One from the server passes through a
    // temporary file, and only that may be deleted afterwards.
    const QString file = isInCloud ? shared<LocalBackups>().passingFile() : shared<LocalBackups>().fileOf(entry);
    // Lives until the restore below has ended, as that still reads the file.
    const auto ended = qScopeGuard([=] {
        if (isInCloud)
            QFile::remove(file);
    });
    if (isInCloud) {
        // From here on there is something to cancel, even before the first bytes arrive.
        m_work->done = 0;
        co_await shared<CloudBackups>().download(entry, file, BackupRun::progressOf(m_work));
    }
    if (!self)
        co_return;
    CheckedBackup backup = co_await check(file);
    if (backup.kind != CheckedBackup::Full)
        throw Failure("no full backup", "backupFileForeign");
    // The question then shows the same time and counts as the entry that the user picked, whatever
    // the file says.
    backup.createdAt = entry.createdAt;
    backup.counts = entry.counts;
    if (self)
        co_await restore(file, backup);
}

QCoro::Task<bool> FullBackups::replaceLibrary(std::function<QCoro::Task<>(Database &)> replace)
{
    const QPointer self(this);
    // Held in a local variable until this coroutine returns, so the turn also covers the reloading
    // below.
    const SyncTurn::Held turn = co_await shared<CloudSync>().turn.wait();
    if (!self)
        co_return false;
    // Taken before the replacing, as the program may end while that runs.
    const QPointer colorSystems(&shared<CustomColorSystems>());
    const QPointer inventory(&shared<InventoryController>());
    co_await replace(shared<Database>());
    // What is kept in memory of the library follows it, unless the program has ended.
    if (colorSystems)
        co_await colorSystems->load();
    if (inventory)
        co_await inventory->followStock();
    // The reloading is done even for a closed page, because the rest of the program uses the same
    // data.
    co_return bool(self);
}

QCoro::Task<> FullBackups::restore(QString path, CheckedBackup backup)
{
    const QPointer self(this);
    m_work->done = -1;
    const auto &language = shared<LanguageController>();
    // A mere notice without options. Its answer is ignored, since the real question follows.
    if (backup.isLegacy)
        co_await choose("backupLegacyWarningTitle", language.translate("backupLegacyWarningBody"), {});
    if (!self)
        co_return;
    QString message = language.translate("backupRestoreConfirmBody") + "\n\n" + PlainTimes::moment(backup.createdAt)
        + " · " + language.translate("backupDataSummary", backup.counts.values());
    if (backup.damagedPatterns)
        message += "\n\n" + language.translate("backupDamagedPatterns", {{"count", backup.damagedPatterns}});
    const bool isWanted =
        co_await confirm(shared<Layers>(), "backupRestoreConfirmTitle", message, "backupRestoreConfirmAction");
    if (!self || !isWanted)
        co_return;
    BackupCounts counts;
    // A coroutine lambda finds its captures in the function object, which must therefore outlive
    // its waits; the parameter of replaceLibrary() sees to that. The counts live in this
    // coroutine, which waits just as long.
    const auto replace = [&counts, path, work = m_work](Database &database) -> QCoro::Task<> {
        counts = co_await database.run(restoreBackup, database.file(), path, BackupRun::progressOf(work));
    };
    if (co_await replaceLibrary(replace))
        tell("backupRestoreDone", counts.values());
}

QCoro::Task<> FullBackups::import(QString path, CheckedBackup::Kind kind)
{
    const QPointer self(this);
    std::optional<PatternDocument> project;
    // A single project is decoded before the question, so that a foreign file is refused at once.
    // For the kind Projects nothing is decoded here; importProjects() gets the path.
    if (kind == CheckedBackup::Other) {
        const auto read = [path] { return decodeProjectFile(readFile(path).value_or("")); };
        try {
            project = co_await inBackground(read);
        } catch (const PxaFormatException &error) {
            throw Failure(error.what(), "backupFileForeign");
        }
    }
    if (!self)
        co_return;
    const auto &language = shared<LanguageController>();
    const QVariantList options{QVariantMap{{"value", nameOf(BackupConflict::keepBoth)},
                                           {"icon", "content_copy"},
                                           {"label", language.translate("backupConflictKeepBoth")},
                                           {"description", language.translate("backupConflictKeepBothDesc")}},
                               QVariantMap{{"value", nameOf(BackupConflict::replace)},
                                           {"icon", "sync_alt"},
                                           {"label", language.translate("backupConflictReplace")},
                                           {"description", language.translate("backupConflictReplaceDesc")}}};
    // The options carry the names of the enum's values, so the answer can be turned back into one.
    // An answer that names none, as when the question is closed, ends the import quietly.
    const auto conflict = valueNamed<BackupConflict>(
        co_await choose("backupConflictTitle", language.translate("backupConflictDesc"), options));
    if (!self || !conflict)
        co_return;
    Database &database = shared<Database>();
    ImportedProjects result;
    if (project)
        result = co_await database.run(importProject, *project, *conflict);
    else
        result = co_await database.run(importProjects, path, *conflict, BackupRun::progressOf(m_work));
    if (self)
        tell("backupRestoreResult", {{"imported", result.imported}, {"replaced", result.replaced}});
}

QCoro::Task<> FullBackups::bringBackReplaced()
{
    const QPointer self(this);
    const auto &language = shared<LanguageController>();
    const bool isWanted = co_await confirm(shared<Layers>(), "backupBringBackTitle",
                                           language.translate("backupBringBackBody"), "backupBringBackAction");
    if (!self || !isWanted)
        co_return;
    // The run isn't handed on, so progress stays below 0 and the page offers nothing to cancel.
    const auto replace = [](Database &database) { return database.run(bringBackReplacedLibrary, database.file()); };
    if (co_await replaceLibrary(replace))
        tell("backupBringBackDone");
}

QCoro::Task<QString> FullBackups::choose(QString titleKey, QString message, QVariantList options)
{
    // Time spent on a question is no progress. The next report from the work raises the value
    // again.
    m_work->done = -1;
    const QVariantMap question{
        {"title", shared<LanguageController>().translate(titleKey)}, {"message", message}, {"options", options}};
    co_return (co_await shared<Layers>().ask("Tessellane.Backup/BackupQuestion", question)).toString();
}
