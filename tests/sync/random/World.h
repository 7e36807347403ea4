#pragma once

#include "store/documents/DocumentSettings.h"
#include "sync/Computer.h"
#include "sync/random/Ledger.h"
#include "sync/random/Step.h"

namespace random_sync {

/// One of them, if there is any.
template <class List> auto pickFrom(const List &list, quint32 pick)
{
    using Item = typename List::value_type;
    return list.isEmpty() ? std::optional<Item>() : std::optional<Item>(list[qsizetype(pick % quint32(list.size()))]);
}

/// Computers, their users and their server, on which a story takes place.
class World {
public:
    explicit World(const Story &story);
    ~World();

    /// Answers which rule is broken in the end, or an empty text.
    QString play();
    /// What happened until now.
    QStringList log;

private:
    /// A program that runs, and who uses it.
    struct Desk {
        int number = 0;
        std::unique_ptr<Computer> computer;
        const Account *user = nullptr;
        bool isKilled = false;
        /// The program has looked into his cloud: until then, it may not know what there is to delete.
        bool isAtHome = false;
        /// Nothing waits for his word whether it shall go there.
        bool hasDecided = false;
        /// Who had works in this library, and has decided about them.
        QSet<QString> knownUsers;
        /// What an editor shows.
        std::optional<PatternDocument> edited;
        /// A dialog that he has left open, and what the works here looked like then.
        std::optional<SyncComparison> shown;
        QHash<QString, Marks> shownMarks;
        /// What each user wants in this library only, by the ids of the documents.
        QHash<QString, QSet<QString>> keptHere;
        /// What the last restore took away.
        QList<Work> replaced;
        /// Somebody had deleted these before it.
        Marks undeleted;

        Database &database() const { return computer->database; }
        QString uuid() const { return user ? user->uuid() : QString(); }
    };
    struct Backup {
        QString file;
        QList<Work> works;
        const Account *user = nullptr;
    };
    /// A step under way.
    struct Running {
        Desk &desk;
        const Step &step;
        const QString user;
        /// How many came to the paths of the incidents.
        std::vector<int> requests{};
    };

    void start(Desk &desk);
    void changeUser(Desk &desk, const Account &account);
    void kill(Desk &desk);
    void perform(const Step &step);

    void act(Desk &desk, const Step &step);
    void changeWorks(Desk &desk, const Step &step);
    void changeFolders(Desk &desk, const Step &step);
    void useEditor(Desk &desk, const Step &step);
    void settle(Desk &desk, const Step &step);
    void deletes(const Desk &desk, const Marks &marks);
    void openDialog(Desk &desk);
    void settleConflict(Desk &desk, const SyncConflict &shown, bool keepsLocal);
    void choose(Marks rejected, Marks kept, QCoro::Task<> choice);
    void undelete(const Desk &desk, const QString &hash, QCoro::Task<bool> task);
    void revertWork(Desk &desk, const SyncEntityState &shown, const QString &cloudHash);
    void publishWork(Desk &desk, const Step &step);
    void replaceLibrary(Desk &desk, const Step &step);
    void save(Desk &desk, PatternDocument document, const DocumentVersion &version, const DocumentSettings &settings);
    void sync(Desk &desk, quint32 pick);

    QList<Work> works(const Desk &desk) const { return await(desk.database().run(worksOf)); }
    /// Also of what is only in the cloud.
    Marks marksOf(const Work &work) const;
    Marks allMarks(const QList<Work> &works) const;
    Marks marksElsewhere(const Desk &desk) const;
    Marks marksInClouds(bool withBins = true);
    void noteDeath(const Desk &desk, const QString &name, const Marks &marks);
    Marks marksHere(const Desk &desk, const QString &documentId) const;
    QString nameHere(const Desk &desk, const QString &documentId) const;
    /// Never the same twice.
    QDateTime now() { return QDateTime::fromMSecsSinceEpoch(m_time += 1000, Qt::UTC); }

    Running *runningAt(const Request &request);
    Disturbance disturb(const Request &request);
    void finishRequest(const Request &request, int status);
    void happen(Running running, const Incident &incident);
    void checkSender(const Running &running, const Request &request);

    QString rest(const Account &account);
    QString compare(const Desk &desk, const Account &account);
    QString checkSilence(const Account &account);

    const Story &m_story;
    Chance m_chance;
    QTemporaryDir m_folder;
    StandInServer m_server;
    QList<const Account *> m_accounts;
    std::vector<Desk> m_desks;
    QList<Backup> m_backups;
    std::vector<Running *> m_running;
    /// By the serials of their requests.
    QHash<qsizetype, const Incident *> m_incidents;
    Ledger m_ledger;
    qint64 m_time = 1'800'000'000'000;
    qint64 m_lastArtwork = 5000;
    QString m_broken;
    bool m_refusesItem = false;
    /// Somebody wanted no works in his cloud that were there before.
    bool m_isKeptAway = false;
};

} // namespace random_sync
