#pragma once

#include "sync/random/Works.h"

namespace random_sync {

/// What the users have drawn, seen and decided. Nothing in it comes from what the program knows or did, except the
/// versions that it sent.
class Ledger {
public:
    /// One that no work ever had.
    QString newName() { return "w" + QString::number(++m_names); }
    /// A cell that nobody has painted yet.
    int newMark() { return m_marks++; }

    void noteSaved(int mark) { m_saved += mark; }
    void noteRenamed(const QString &from, const QString &to) { m_earlierNames[to] = from; }
    /// The program told of it.
    void noteCopy(const QString &original, const QString &copy) { m_originals[copy] = original; }
    /// It may outlive its deletion, without a sign by which one could see why.
    void noteTouched(const QString &name) { m_touched += firstName(name); }
    /// Nobody can tell any more what its versions had in common.
    void noteRestored(const QString &name) { m_restored += firstName(name); }
    void noteInClouds(const standin::UserCloud &cloud);

    /// The marks of a version by its hash in the cloud.
    Marks version(const QString &hash) const { return m_versions.value(hash); }

    // What somebody clicked, and what he could see that he would lose.

    /// What the clouds have of it goes to the recycle bin.
    void deletes(int computer, const Marks &marks, const Marks &inClouds);
    void rejects(const Marks &rejected, const Marks &kept) { m_givenUp += Marks(rejected) - kept; }
    /// He wants it to stay, or back.
    void wants(const QString &name);
    /// He wants one to stay that may also have come to life in another way: then there are two.
    void wantsOnceMore(const QString &name);

    /// The program says that it has deleted the work for him.
    void died(const QString &user, const QString &name, const Marks &marks);
    /// Somebody went back to a library from before the deletions that no cloud has heard of.
    void forgetDeaths() { m_deletions.clear(); }
    /// The deletion at this computer counts no more. There may be others.
    void undeletes(int computer, const Marks &marks) { m_deleted[computer] -= marks; }
    /// Nor do those before, as they are through.
    void undeletesAll(const Marks &marks);
    /// It counts again: what took it back has itself been taken back.
    void deletesAgain(int computer, const Marks &marks) { m_deleted[computer] += marks; }
    /// All that somebody has deleted.
    Marks deleted() const;
    /// What was given up is there again, and counts again.
    void broughtBack(const Marks &marks) { m_givenUp -= marks; }

    /// What is lost when all this is there, or in the recycle bins.
    QString missing(const Marks &present, const Marks &inBins) const;
    /// Whether each version has something of its own, so that somebody must choose.
    bool needChoice(const QString &cloudName, const Marks &cloud, const QString &name, const Marks &marks) const;

    /// The community has it from this user: his work must know that, or it would be published twice.
    void notePublished(const QString &user, const QString &name) { m_published[user] += firstName(name); }
    /// Perhaps only the deleted one knew its artwork. If another one lives on, it begins anew.
    void noteDeleted(const QString &name)
    {
        for (QSet<QString> &names : m_published)
            names -= firstName(name);
        noteRestored(name);
    }
    void forgetAllPublished() { m_published.clear(); }

    /// Whether one of these works should be dead, is another's twin, or has forgotten that it was published.
    QString misplaced(const QString &user, const QList<Work> &works) const;

private:
    QString firstName(const QString &name) const;
    QString original(const QString &name) const;
    /// Whether a work of this name was called so, too.
    bool hadName(const QString &name, const QString &earlier) const;

    struct Deletion {
        QString user;
        QString name;
        Marks marks;
    };

    int m_names = 0;
    int m_marks = 0;
    Marks m_saved;
    Marks m_givenUp;
    /// The ones that somebody saw in a work that he deleted, by their computers.
    QHash<int, Marks> m_deleted;
    QHash<QString, Marks> m_versions;
    QHash<QString, QString> m_earlierNames;
    QHash<QString, QString> m_originals;
    QSet<QString> m_touched;
    QSet<QString> m_restored;
    QSet<QString> m_twice;
    QHash<QString, QSet<QString>> m_published;
    QList<Deletion> m_deletions;
};

} // namespace random_sync
