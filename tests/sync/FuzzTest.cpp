#include "sync/Computer.h"
#include "core/json/JsonText.h"
#include "patterns/document/DocumentIds.h"
#include "patterns/sync/SyncPayload.h"

#include <QRandomGenerator>
#include <QtTest/QtTest>
#include <gtest/gtest.h>

namespace {
using Marks = QSet<int>;

// Reverses what draw does: the pixel at x, y stands for the number x + 64 * y.
Marks marksOf(const PatternDocument &d)
{
    Marks marks;
    // A "cloud" document has no contents here until they are fetched. It yields nothing, so its
    // marks have to be found in the cloud or on another computer.
    if (d.frames.isEmpty() || d.docType == "cloud")
        return marks;
    for (int y = 0; y < 64; ++y)
        for (int x = 0; x < 64; ++x)
            if (!d.frames[0].layers[0].pixels.at(x, y).isEmpty())
                marks.insert(x + 64 * y);
    return marks;
}

struct World {
    World(int seed, bool verbose)
        : random(seed)
        , verbose(verbose)
    {
        for (int i = 0; i < 3; ++i) {
            computers.emplace_back(std::make_unique<Computer>(server, folder.filePath(QString::number(i))));
            computers[i]->signIn(mei);
            computers[i]->run();
        }
    }
    int pick(int n) { return n < 1 ? 0 : random.bounded(n); }
    void say(const QString &text)
    {
        if (verbose)
            printf("%d: %s\n", step, qPrintable(text));
    }
    // Reads the marks out of the files the cloud holds, for one document or, with an empty syncId,
    // for all of the account.
    Marks inCloud(const QString &syncId = {})
    {
        Marks marks;
        const auto &cloud = server.cloud.of(mei);
        for (auto [id, document] : cloud.documents.asKeyValueRange())
            if (syncId.isEmpty() || syncId == id)
                marks += marksOf(readSyncPayload(parseJson(document.file).toObject()));
        return marks;
    }
    QList<PatternDocument> documents(Computer &c)
    {
        QList<PatternDocument> all;
        for (const QString &id : await(c.database.run(documentIds, true)))
            all += *await(c.database.run(loadDocument, id));
        return all;
    }
    void draw(Computer &c, int number)
    {
        auto all = documents(c);
        PatternDocument d;
        // Without any work it makes a new one. With one or two it does so one time in four, with
        // more never.
        if (all.size() > 2 || (!all.isEmpty() && pick(4))) {
            d = all[pick(all.size())];
            if (d.docType == "cloud") {
                // The fetch is a request and may be disturbed. A drawing that can't begin ends
                // here, before its number counts as saved.
                try {
                    await(c.contents.fetch(d.id));
                } catch (const Failure &) {
                    return;
                }
                auto loaded = await(c.database.run(loadDocument, d.id));
                if (!loaded || loaded->docType == "cloud")
                    return;
                // The fetch fills in the stored document, not d, so d has to be read again before
                // pixels are set on it.
                d = *loaded;
            }
        } else {
            d.id = newId();
            d.name = QString("w%1").arg(next);
            d.width = d.height = 64;
            d.createdAt = QDateTime::currentDateTime();
            d.frames = {{.id = newId(), .layers = {{.id = newId()}}}};
        }
        say(QString("%1 draws %2 in %3").arg(number).arg(next).arg(d.name));
        // Number 130, for example, goes to x 2, y 2. One layer of 64 by 64 has room for the
        // numbers 0 to 4095.
        d.frames[0].layers[0].pixels.set(next % 64, next / 64, "#FF0000");
        // It counts as saved before the transaction has run. As check comes only after the whole
        // step, the work must be stored by then.
        saved.insert(next++);
        d.updatedAt = QDateTime::currentDateTime();
        ++d.revision;
        await(c.database.transaction(saveDocument, d));
    }
    // A mark is lost if it was saved, nobody gave it up, and neither the cloud nor a computer has
    // it. With 0, 1 and 2 saved, 2 given up and 0 and 1 found, all is well. A mark that was given
    // up and still exists is no error.
    void check(const char *when)
    {
        Marks all = inCloud();
        for (auto &c : computers)
            for (const auto &d : documents(*c))
                all += marksOf(d);
        Marks lost = saved - all - givenUp;
        if (!lost.isEmpty()) {
            failed = true;
            QStringList names;
            for (int m : lost)
                names += QString::number(m);
            printf("LOST %s at %d: %s\n", when, step, qPrintable(names.join(' ')));
        }
    }
    // Decides one conflict at random, and notes beforehand which marks that decision may cost.
    void settle(Computer &c, int number)
    {
        const auto found = c.compare();
        if (found.conflicts.isEmpty())
            return;
        const SyncConflict shown = found.conflicts[pick(found.conflicts.size())];
        const auto local = await(c.database.run(loadDocument, shown.state.entityId));
        const Marks here = marksOf(*local);
        const Marks there = shown.cloud ? inCloud(shown.state.syncId) : Marks();
        const bool keeps = pick(2);
        say(QString("%1 settles %2 for %3").arg(number).arg(local->name, keeps ? "local" : "cloud"));
        const Marks cloudBefore = inCloud();
        // With 1 and 2 here and 1 and 3 in the cloud, keeping local gives up 3 and keeping the
        // cloud gives up 2. If the cloud copy is gone, keeping the cloud gives up what no document
        // in the cloud has. This stands even if the request then fails, so marks that vanish in
        // spite of the failure aren't reported.
        givenUp += keeps ? there - here : here - (shown.cloud ? there : cloudBefore);
        try {
            if (keeps)
                await(c.sync.keepLocal(shown));
            else
                await(c.sync.keepCloud(shown));
        } catch (const Failure &f) {
            say(QString("  fails: ") + f.what());
        }
    }
    /// Something happens while a request is on its way.
    void interfere()
    {
        // The step below sends requests itself, which lead back here. The depth ends that at one
        // level; otherwise one call in ten goes on.
        if (depth > 0 || pick(10))
            return;
        ++depth;
        say("  meanwhile:");
        doStep();
        say("  so far");
        --depth;
    }
    // Drops a computer, half the time in the middle of a run, and starts another one on the same
    // folder, which has to cope with whatever was stored by then.
    void kill(int number)
    {
        say(QString("%1 is killed").arg(number));
        // With a depth above 0 interfere does nothing. So no other step can reach for this
        // computer while its pointer is empty.
        const QScopedValueRollback alone(depth, 2);
        Computer *c = computers[number].get();
        if (pick(2)) {
            // Nobody awaits this run. The wait of 0 to 59 ms lets it get to some random point,
            // which depends on real time and not on the seed alone.
            auto running = c->sync.runFull();
            QTest::qWait(pick(60));
            // SQLite refuses to write from here on, so what the run still does leaves no trace in
            // the file, as if the process were dead.
            auto dead = c->database.run([](Connection &connection) { connection.execute("PRAGMA query_only = ON"); });
            QTest::qWait(pick(20));
            computers[number].reset();
        } else
            computers[number].reset();
        computers[number] = std::make_unique<Computer>(server, folder.filePath(QString::number(number)));
        computers[number]->signIn(mei);
    }
    void doStep()
    {
        ++step;
        const int number = pick(3);
        // Only a step of the story itself kills, never one during a request. Therefore the
        // reference c below stays valid while other steps come in between.
        if (depth == 0 && !pick(4)) {
            kill(number);
            return;
        }
        Computer &c = *computers[number];
        if (depth == 0)
            busy = number;
        // The computer whose request is on its way may only draw meanwhile, which are the cases 0
        // to 4. The others may do anything, so they can change the cloud under a running sync.
        switch (depth > 0 && busy == number ? pick(5) : pick(16)) {
        case 0: case 1: case 2: case 3: case 4:
            draw(c, number);
            break;
        case 5: case 6: case 7: case 8: {
            say(QString("%1 runs").arg(number));
            const auto r = c.run();
            say(QString("  pushed %1 down %2 conflicts %3 failed %4 returned %5 error %6").arg(r.pushed).arg(r.downloaded).arg(r.conflicts).arg(r.failed).arg(r.returned.join(',')).arg(r.error.value_or("-")));
            break;
        }
        case 9:
            say(QString("%1 pulls").arg(number));
            await(c.sync.pullMetadata());
            break;
        case 10: case 11: {
            auto all = documents(c);
            if (all.isEmpty())
                break;
            auto d = all[pick(all.size())];
            say(QString("%1 deletes %2").arg(number).arg(d.name));
            // Marks the cloud has as well are not given up: check goes on expecting them in the
            // cloud or on some computer.
            givenUp += marksOf(d) - inCloud();
            await(c.database.transaction(deleteDocument, d.id));
            break;
        }
        case 12: case 13:
            settle(c, number);
            break;
        case 14: {
            const auto found = c.compare();
            const auto changed = found.localModified + found.localNew;
            if (changed.isEmpty())
                break;
            const auto shown = changed[pick(changed.size())];
            const auto local = await(c.database.run(loadDocument, shown.entityId));
            say(QString("%1 reverts %2").arg(number).arg(local->name));
            // Reverting drops the local changes, so the marks that are nowhere in the cloud go
            // with them.
            givenUp += marksOf(*local) - inCloud();
            try { await(c.sync.revert(shown)); } catch (const Failure &f) { say(QString("  fails: ") + f.what()); }
            break;
        }
        case 15:
            try {
                const auto found = c.compare();
                if (const auto n = found.cloudNew + found.cloudUpdated; !n.isEmpty() && pick(2)) {
                    const auto shown = n[pick(n.size())];
                    say(QString("%1 deletes the cloud copy of %2").arg(number).arg(shown.title));
                    // From now on two works may have the same mark, so rest no longer takes that
                    // for an error.
                    copies = true;
                    await(c.sync.deleteCloudCopy(shown));
                } else if (!found.localDeletions.isEmpty() && pick(2)) {
                    say(QString("%1 restores a deletion").arg(number));
                    await(c.sync.restoreDeletion(found.localDeletions[0].tombstone.syncId));
                } else {
                    const auto page = await(c.sync.trash(0));
                    if (page.items.isEmpty())
                        break;
                    const auto item = page.items[pick(page.items.size())];
                    say(QString("%1 restores %2 from the bin").arg(number).arg(item.title));
                    copies = true;
                    await(c.sync.restoreFromTrash(item));
                }
            } catch (const Failure &f) {
                say(QString("  fails: ") + f.what());
            }
            break;
        }
    }
    // Disturbs one request in twelve, with six kinds of faults that are equally likely.
    Disturbance fault(const Request &request)
    {
        if (pick(12))
            return {};
        const int kind = pick(6);
        say(QString("  fault %1 at %2").arg(kind).arg(request.path));
        switch (kind) {
        case 0: return {.disconnects = true};
        case 1: return {.losesAnswer = true};
        case 2: return {.cutsAnswer = true};
        case 3: return {.repeats = true};
        case 4: return {.code = 500};
        }
        return {.code = 413};
    }
    void rest()
    {
        // Without the hooks no request fails and no step comes in between, so whatever is still
        // wrong afterwards can't be blamed on a disturbance.
        server.chance = {};
        server.arrived = {};
        server.answered = {};
        // What one computer sends reaches those before it only in the next round, and settling a
        // conflict makes something new to send.
        for (int round = 0; round < 4; ++round) {
            for (int i = 0; i < 3; ++i) {
                ++step;
                const auto r = computers[i]->run();
                say(QString("%1 rests: pushed %2 down %3 conflicts %4 failed %5 returned %6 error %7").arg(i).arg(r.pushed).arg(r.downloaded).arg(r.conflicts).arg(r.failed).arg(r.returned.join(',')).arg(r.error.value_or("-")));
                // The limit lets the test end even if a conflict never goes away.
                for (int n = 0; n < 20 && !computers[i]->compare().conflicts.isEmpty(); ++n)
                    settle(*computers[i], i);
            }
        }
        check("end");
        QStringList states;
        for (auto &c : computers) {
            QStringList works;
            // Only the requests of the next run should count. At rest it must neither push nor
            // delete anything.
            server.requests.clear();
            const auto r = c->run();
            if (r.pushed || r.downloaded || r.failed || r.error || c->differences() || !server.requestsTo("/api/sync/push").isEmpty() || !server.requestsTo("/api/sync/delete").isEmpty()) {
                failed = true;
                printf("NOT AT REST pushed %d down %d failed %d differences %d %s\n", r.pushed, r.downloaded, r.failed, c->differences(), qPrintable(r.error.value_or("")));
            }
            Marks seen;
            for (const QString &id : await(c->database.run(documentIds, true))) {
                try { await(c->contents.fetch(id)); } catch (const Failure &f) { printf("FETCH %s\n", f.what()); failed = true; }
                const auto d = *await(c->database.run(loadDocument, id));
                QList<int> marks = marksOf(d).values();
                std::ranges::sort(marks);
                QString text = d.name + ':';
                for (int m : marks) {
                    text += QString::number(m) + ' ';
                    // The same mark in two works of one computer means that a work was doubled.
                    if (seen.contains(m) && !copies) {
                        printf("TWINS %d\n", m);
                        failed = true;
                    }
                    seen += m;
                }
                works += text;
            }
            // Computers may list their works in a different order. Only names and marks are
            // compared, as in "w3:3 7 ".
            works.sort();
            states += works.join('|');
        }
        if (states[0] != states[1] || states[0] != states[2]) {
            failed = true;
            for (const QString &s : states)
                printf("DIFFERENT %s\n", qPrintable(s));
        }
    }

    QRandomGenerator random;
    bool verbose;
    StandInServer server;
    Account &mei = server.accounts.add("mei", "secret");
    QTemporaryDir folder;
    // Declared after the server and the folder, so the computers are destroyed before what they
    // use.
    std::vector<std::unique_ptr<Computer>> computers;
    // The number of the next drawing, which also names a new work.
    int next = 0;
    // 0 in a step of the story, 1 in a step during a request, 2 while a computer is being killed.
    int depth = 0;
    int busy = 0;
    int step = 0;
    bool failed = false;
    bool copies = false;
    Marks saved, givenUp;
};
} // namespace

// SEED is the first seed, COUNT how many follow each other and STEPS the length of a story. SAY
// prints each step, CALM leaves out the faults and ALONE the steps during requests.
TEST(Fuzz, Works)
{
    const int from = qEnvironmentVariableIntValue("SEED");
    const int count = std::max(1, qEnvironmentVariableIntValue("COUNT"));
    const int steps = std::max(10, qEnvironmentVariableIntValue("STEPS"));
    for (int seed = from; seed < from + count; ++seed) {
        World world(seed, qEnvironmentVariableIsSet("SAY"));
        // The hooks come after the constructor, so the first sign-ins and runs go undisturbed.
        if (!qEnvironmentVariableIsSet("CALM"))
            world.server.chance = [&](const Request &request) { return world.fault(request); };
        if (!qEnvironmentVariableIsSet("ALONE")) {
            world.server.arrived = [&](const Request &) { world.interfere(); };
            world.server.answered = [&](const Request &, int) { world.interfere(); };
        }
        for (int i = 0; i < steps && !world.failed; ++i) {
            world.doStep();
            world.check("after");
        }
        world.rest();
        if (world.failed) {
            printf("SEED %d FAILED after %d\n", seed, world.step);
            ADD_FAILURE();
        }
    }
}
