/*
 * Plays ten random stories of one user at two computers, and keeps a model of the folders and
 * works he should have. Each change is made on a computer and in the model alike. Then sync
 * repeats the run until nothing fails, and compares both as sorted text. Now and then the cloud is
 * set back to an earlier copy, and the model regains what was deleted since. As each visit begins
 * and ends with a sync, a conflict is an error as long as the cloud has lost nothing.
 */
#include "sync/Computer.h"
#include "sync/random/Step.h"

#include <gtest/gtest.h>

using random_sync::Chance;

namespace {

/// Somebody who works at two computers, first at one, then at the other. He syncs each time he comes and goes, until
/// the program says that all is done. So he knows exactly what he has, wherever he sits, and what the cloud has, too.
class Story {
public:
    explicit Story(quint64 seed)
        : m_chance(seed)
    {
        // The first runs below pass through this hook too, but nothing goes wrong before sync sets
        // m_isDisturbed.
        m_server.chance = [this](const Request &request) { return disturb(request); };
        for (Computer *computer : {&m_home, &m_office}) {
            computer->signIn(m_mei);
            computer->run();
        }
    }

    /// Answers what went wrong, or an empty text.
    QString play()
    {
        for (int visit = 0; visit < 12; ++visit) {
            Computer &here = visit % 2 ? m_office : m_home;
            log += visit % 2 ? "at the office" : "at home";
            // On arrival this brings what was left at the other computer, so that the changes
            // below start from the newest state.
            if (const QString wrong = sync(here); !wrong.isEmpty())
                return wrong;
            if (m_chance.oneIn(3)) {
                loseData();
                // Both have to sync before anything changes, so that the cloud has everything
                // again and the two agree.
                for (Computer *computer : {&m_office, &m_home}) {
                    if (const QString wrong = sync(*computer); !wrong.isEmpty())
                        return wrong;
                }
            } else if (m_chance.oneIn(3)) {
                // The cloud and the model are copied together right after a sync, when one
                // describes the other. loseData relies on that.
                m_copy = {m_server.cloud.of(m_mei), m_expected};
            }
            for (int count = m_chance.below(5); count > 0; --count)
                change(here);
            if (const QString wrong = sync(here); !wrong.isEmpty())
                return wrong;
        }
        return {};
    }
    QStringList log;

private:
    /// A folder or a work, which lies in the folder of that number; 0 is the top.
    struct Thing {
        // Names are unique, because change makes them from a running number. So a thing can be
        // found on a computer by its name.
        QString name;
        int folder = 0;
        // What Computer::cells says about a work, such as "0"; it stays empty for a folder.
        QString cells = {};
    };
    struct Library {
        // The keys are the numbers given by change. They start at 1, which leaves 0 for the top.
        QMap<int, Thing> folders;
        QMap<int, Thing> works;
    };

    // Climbs to the top by the folder numbers: n3 in n1 gives "/n1/n3". It comes to an end because
    // folders are only added to existing ones and never moved.
    QString pathOf(int folder) const
    {
        if (folder == 0)
            return {};
        const Thing thing = m_expected.folders[folder];
        return pathOf(thing.folder) + '/' + thing.name;
    }
    // Writes a line for each folder and work, such as "/n1/n4 with 0". The form has to be the same
    // as in found, as sync compares the two texts.
    QString expected() const
    {
        QStringList lines;
        for (const int folder : m_expected.folders.keys())
            lines += pathOf(folder);
        for (const Thing &work : m_expected.works)
            lines += pathOf(work.folder) + '/' + work.name + " with " + work.cells;
        lines.sort();
        return lines.join('\n');
    }
    static QString found(Computer &computer)
    {
        const FolderIndex tree = await(computer.library.folderIndex());
        const auto pathOf = [&](const QString &folder) {
            // The index separates names by " / ", the model by "/". A work whose folder the index
            // doesn't know appears at the top, so a lost folder shows as a difference.
            return tree.has(folder) ? '/' + tree.pathText(folder).replace(" / ", "/") : QString();
        };
        QStringList lines;
        for (const LibraryFolder &folder : tree.all())
            lines += pathOf(folder.id);
        for (const DocumentSummary &work : await(computer.database.run(documentSummaries))) {
            // The contents are not here yet. Opening the work gets them, and sync has switched the
            // faults off by then.
            if (computer.cells(work.name) == "cloud")
                computer.open(work.name);
            lines += pathOf(work.category) + '/' + work.name + " with " + computer.cells(work.name);
        }
        lines.sort();
        return lines.join('\n');
    }

    /// Any number of them, or 0.
    int pick(const QMap<int, Thing> &things)
    {
        const QList<int> numbers = things.keys();
        return numbers.isEmpty() ? 0 : numbers[m_chance.below(int(numbers.size()))];
    }

    standin::Disturbance disturb(const Request &request)
    {
        // Faults hit one in eight of the sync requests, and only while sync allows them.
        if (!m_isDisturbed || !request.path.startsWith("/api/sync") || !m_chance.oneIn(8))
            return {};
        const standin::Disturbance faults[] = {{.disconnects = true}, {.comesLate = true}, {.losesAnswer = true},
                                               {.cutsAnswer = true},  {.repeats = true},   {.code = 500}};
        const int fault = m_chance.below(int(std::size(faults)));
        log += QString("      %1 goes wrong: %2").arg(request.path).arg(fault);
        return faults[fault];
    }

    // Answers an empty text once a run ends without errors and the library equals the model, or
    // else what is wrong.
    QString sync(Computer &here)
    {
        for (int attempt = 0; attempt < 8; ++attempt) {
            // Three attempts may be disturbed and five are not. So if it comes to no end, the
            // faults alone are no excuse.
            m_isDisturbed = attempt < 3;
            const SyncRunResult result = here.run();
            m_isDisturbed = false;
            // What a fault has held back reaches the server only now, after the run that sent it
            // is over.
            m_server.deliverLate();
            log += QString("   run: %1 sent, %2 came, %3 failed, %4 conflicts, %5 returned %6")
                       .arg(result.pushed)
                       .arg(result.downloaded)
                       .arg(result.failed)
                       .arg(result.conflicts)
                       .arg(result.returned.size())
                       .arg(result.error.value_or(QString()));
            for (const SyncConflict &conflict : here.compare().conflicts) {
                if (!m_hasLostData)
                    return "a conflict, though nobody else has changed anything";
                // After a loss the computers have the newest state and the cloud an old one, so
                // the local work is the right one.
                await(here.sync.keepLocal(conflict));
            }
            // Conflicts were settled only after this run, so it takes another one to see whether
            // all is done.
            if (result.error || result.failed > 0 || result.conflicts > 0)
                continue;
            if (here.differences() > 0)
                return "all synced, but something differs";
            const QString present = found(here);
            return present == expected() ? QString() : "expected\n" + expected() + "\nbut there is\n" + present;
        }
        return "it comes to no end";
    }

    /// The cloud has nothing any more, or what it had some time ago. Both computers have everything. What was deleted
    /// since then comes back.
    void loseData()
    {
        standin::UserCloud &cloud = m_server.cloud.of(m_mei);
        // An empty copy stands for a cloud that has lost everything, which is also the case if
        // none was taken yet.
        if (m_chance.oneIn(2))
            m_copy = {};
        if (m_copy.first.changes == cloud.changes) // which is all by which one could tell
            return;
        log += QString("   the cloud goes back to %1 changes").arg(m_copy.first.changes);
        cloud = m_copy.first;
        // They notice it as long as it does not have as many changes again.
        for (Computer *computer : {&m_home, &m_office})
            await(computer->sync.pullMetadata());
        // Works deleted since the copy come back, while those that still exist keep their newer
        // state. Folders need no such step, as change never deletes one.
        for (const auto &[number, work] : m_copy.second.works.asKeyValueRange()) {
            if (!m_expected.works.contains(number))
                m_expected.works[number] = work;
        }
        m_hasLostData = true;
    }

    void change(Computer &here)
    {
        const int folder = pick(m_expected.folders);
        const int work = pick(m_expected.works);
        // The empty id is the top, where things go if there is no folder yet.
        const QString folderId = folder ? here.folder(m_expected.folders[folder].name) : QString();
        const QString workId = work ? here.idOf(m_expected.works[work].name) : QString();
        // It counts up even if nothing is added below, so no name is ever used twice.
        const int number = ++m_last;
        const QString name = "n" + QString::number(number);
        switch (m_chance.below(8)) {
        case 0:
            log += "   add folder " + name + " to " + folderId;
            await(here.database.run(addFolder, folderId, name));
            m_expected.folders[number] = {name, folder};
            break;
        case 1:
        case 2:
            log += "   draw " + name;
            here.draw(name, 0);
            // draw takes no folder, so the new work is moved to its place afterwards.
            await(here.database.transaction(moveDocuments, QStringList(here.idOf(name)), folderId));
            m_expected.works[number] = {name, folder, "0"};
            break;
        case 3:
        case 4:
            if (!work)
                break;
            log += "   move " + m_expected.works[work].name + " to " + pathOf(folder);
            await(here.database.transaction(moveDocuments, QStringList(workId), folderId));
            m_expected.works[work].folder = folder;
            break;
        case 5:
            if (!work)
                break;
            log += "   draw on " + m_expected.works[work].name;
            here.draw(m_expected.works[work].name, m_chance.below(9));
            // The model takes over what the computer shows after drawing. What is tested is
            // whether this survives the sync, not the drawing itself.
            m_expected.works[work].cells = here.cells(m_expected.works[work].name);
            break;
        case 6:
            if (!folder)
                break;
            log += "   rename folder " + pathOf(folder) + " to " + name;
            await(here.database.run(renameFolder, folderId, name));
            // Only this name changes. The paths of everything below follow, since pathOf puts them
            // together anew each time.
            m_expected.folders[folder].name = name;
            break;
        case 7:
            if (!work)
                break;
            log += "   delete " + m_expected.works[work].name;
            here.remove(m_expected.works[work].name);
            m_expected.works.remove(work);
            break;
        }
    }

    Chance m_chance;
    StandInServer m_server;
    const Account &m_mei = m_server.accounts.add("mei", "secret");
    QTemporaryDir m_folder;
    // Both computers are built from the server and the folder, which therefore have to be declared
    // before them.
    Computer m_home{m_server, m_folder.filePath("home")};
    Computer m_office{m_server, m_folder.filePath("office")};
    Library m_expected;
    /// What the cloud had some time ago.
    std::pair<standin::UserCloud, Library> m_copy;
    int m_last = 0;
    bool m_isDisturbed = false;
    // Once set it stays, so conflicts are allowed for the rest of the story.
    bool m_hasLostData = false;
};

} // namespace

TEST(OneAfterTheOther, BothComputersHaveWhatTheUserLeft)
{
    // The seeds are fixed, so a story that fails can be played again; its log tells what happened.
    for (quint64 seed = 0; seed < 10; ++seed) {
        Story story(seed);
        const QString wrong = story.play();
        EXPECT_TRUE(wrong.isEmpty()) << "story " << seed << ": " << wrong.toStdString() << '\n'
                                     << story.log.join('\n').toStdString();
    }
}
