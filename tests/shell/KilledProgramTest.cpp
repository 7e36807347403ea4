// Kills the program while its user deals with the community. He starts it again, and does what does not seem done.

#include "ai/jobs/AiRun.h"
#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"
#include "artwork/tips/Tips.h"
#include "community/artworks/ArtworkActions.h"
#include "components/navigation/Router.h"
#include "core/settings/Preferences.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"
#include "support/Await.h"
#include "support/KilledRun.h"
#include "support/TestProgram.h"
#include "tasks/records/BeadTask.h"

#include <QTest>
#include <QTimer>
#include <random>

namespace {

/// A server with two users, and the profile of one of them.
struct World {
    template <class Work, class... Values> auto change(Work work, const Values &...values)
    {
        Database database(profile.path());
        await(database.initialize());
        return await(database.transaction(work, values...));
    }

    World()
    {
        server.leadHere(QDir(profile.path()), &ana);
        Preferences(profile.filePath("preferences.ini")).store("app_language", "en");
        server.albums.add(ana, "Animals");
        PatternDocument document{.id = "cat", .name = "Cat", .width = 8, .height = 8, .colors = {{"A1", "#FF0000"}}};
        document.frames = {{.id = "frame", .layers = {{.id = "layer"}}}};
        document.frames[0].layers[0].pixels.set(2, 3, "A1");
        document.createdAt = document.updatedAt = QDateTime::fromMSecsSinceEpoch(1'700'000'000'000);
        document.beadBrandKey = "mard";
        document.designStage = DesignStage::done;
        change(saveDocument, document);
    }

    PatternDocument cat() { return *change(loadDocument, QString("cat")); }

    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    const Account &ana = server.accounts.add("ana", "secret");
    const qint64 others = server.artworks.add(mei, "Dog", {"rk"}).id();
    QTemporaryDir profile;
};

struct Deed {
    std::string name;
    /// In a process of its own.
    std::function<void(TestProgram &program)> act;
    std::function<void(World &world)> expectDoneOnce;
    std::function<void(World &world)> prepare = [](World &) {};
};

qint64 idOfWork() { return qEnvironmentVariable("WORK").toLongLong(); }

void run(TestProgram &program, const QString &action)
{
    program.shared<ArtworkActions>().run(action, await(program.shared<Artworks>().fetchArtwork(idOfWork())));
}

const Deed deeds[]{
    {"publish",
     [](TestProgram &program) {
         program.open("/publish/cat");
         const auto isKnown = [&] { return program.shared<Router>().location() != "/publish/cat"; };
         EXPECT_TRUE(QTest::qWaitFor([&] { return isKnown() || !program.controlsNamed("Publish").isEmpty(); }, 30'000));
         if (isKnown())
             return;
         program.press("No album");
         program.answer("Animals");
         program.press("Publish");
         EXPECT_TRUE(program.shows("Submitted"));
     },
     [](World &world) {
         ASSERT_EQ(world.server.artworks.works.size(), 2);
         const qint64 id = world.server.artworks.works.first().id();
         EXPECT_EQ(world.cat().artworkId, id);
         EXPECT_EQ(world.cat().publishState, PublishState::reviewing);
         EXPECT_EQ(world.server.albums.albums.first().works, QList{id});
     }},
    {"update",
     [](TestProgram &program) {
         program.open("/publish/cat");
         program.press("Update");
         EXPECT_EQ(program.toast(), "Your artwork is updated");
     },
     [](World &world) {
         ASSERT_EQ(world.server.artworks.works.size(), 2);
         EXPECT_EQ(world.cat().publishedRevision, world.cat().revision);
         EXPECT_EQ(world.cat().artworkId, world.server.artworks.works.first().id());
     },
     [](World &world) {
         PatternDocument cat = world.cat();
         cat.artworkId = world.server.artworks.add(world.ana, "Cat", {"r"}).id();
         cat.publishState = PublishState::published;
         cat.publishedRevision = cat.revision++;
         world.change(saveDocument, cat);
     }},
    {"sign out and in",
     [](TestProgram &program) {
         auto &auth = program.shared<AuthNotifier>();
         EXPECT_FALSE(auth.state().sessionExpired);
         if (auth.state().status == AuthStatus::authenticated) {
             EXPECT_TRUE(auth.state().user);
             await(auth.logout());
         }
         EXPECT_TRUE(await(auth.login("mei", "secret")));
     },
     [](World &) {}},
    {"tip",
     [](TestProgram &program) {
         QObject::connect(&program.shared<Tips>(), &Tips::changed, tellDone);
         run(program, "tip");
         program.answer("Give 10 credits");
         EXPECT_EQ(program.toast(), "Your tip of 10 credits has arrived. Thank you!");
     },
     [](World &world) { EXPECT_EQ(world.ana.credits(), 110); }},
    {"make a bead task",
     [](TestProgram &program) {
         if (!await(program.shared<DocumentLibrary>().read(beadTaskSummaries)).isEmpty())
             return;
         run(program, "beadTask");
         const auto offers = [&](const QString &control) { return !program.controlsNamed(control).isEmpty(); };
         const QString paying = "Get it for 2 credits";
         EXPECT_TRUE(QTest::qWaitFor([&] { return offers(paying) || offers("Create task"); }, 30'000));
         if (offers(paying)) // not when it was paid before the end
             program.answer(paying);
         program.press("Create task");
         EXPECT_TRUE(program.shows("Your bead task is ready"));
     },
     [](World &world) {
         EXPECT_EQ(world.change(beadTaskSummaries).size(), 1);
         EXPECT_EQ(world.ana.credits(), 118);
         EXPECT_EQ(world.change(documentSummaries).size(), 2) << "one beside the cat";
     }},
    {"take a pattern of the gallery",
     [](TestProgram &program) {
         if (await(program.shared<DocumentLibrary>().summaries()).size() == 2)
             return;
         program.open("/motifs");
         program.press("red cat");
         program.press("spots");
         program.answer("Use");
         program.press("Import pattern");
         EXPECT_TRUE(
             QTest::qWaitFor([&] { return program.shared<Router>().location().startsWith("/editor/doc/"); }, 30'000));
     },
     [](World &world) {
         EXPECT_EQ(world.change(documentSummaries).size(), 2) << "one beside the cat";
         EXPECT_EQ(world.ana.credits(), 119);
     }},
    {"let the AI draw",
     [](TestProgram &program) {
         AiRun run(program.shared<AiJobs>());
         EXPECT_TRUE(await(run.make(requestFor(TextToPixel{.description = "a cat", .size = {32, 32}}))));
     },
     [](World &world) { EXPECT_EQ(world.ana.credits(), 117); }},
    {"go on with a work",
     [](TestProgram &program) {
         run(program, "editAndUpdate");
         EXPECT_TRUE(
             QTest::qWaitFor([&] { return program.shared<Router>().location().startsWith("/editor/doc/"); }, 30'000));
     },
     [](World &world) { EXPECT_EQ(world.change(documentIdsForArtwork, world.others).size(), 1); },
     [](World &world) { world.server.artworks.works.first().owner = world.ana.uuid(); }},
};

/// When the program is killed: so many milliseconds after the server has got this request.
struct Moment {
    int request;
    int delay;
};

/// Runs the program until it has done it or is killed. Tells whether the user has seen that it is done.
bool letAct(World &world, const Deed &deed, std::optional<Moment> end = {})
{
    auto surroundings = QProcessEnvironment::systemEnvironment();
    surroundings.insert("PROFILE_TO_WORK_IN", world.profile.path());
    surroundings.insert("DEED", QString::fromStdString(deed.name));
    surroundings.insert("WORK", QString::number(world.others));
    QProcess process;
    process.setProcessEnvironment(surroundings);
    process.setProcessChannelMode(QProcess::MergedChannels);
    int requests = 0;
    world.server.arrived = [&](const Request &) {
        if (end && requests == end->request)
            QTimer::singleShot(end->delay, &process, &QProcess::kill);
        ++requests;
    };
    process.start(QCoreApplication::applicationFilePath(), {"--gtest_filter=KilledProgram.*"});
    EXPECT_TRUE(QTest::qWaitFor([&] { return process.state() == QProcess::NotRunning; }, 120'000));
    world.server.arrived = {};
    const QByteArray output = process.readAll();
    if (process.exitStatus() == QProcess::NormalExit)
        EXPECT_EQ(process.exitCode(), 0) << output.toStdString();
    return output.contains("done");
}

} // namespace

/// KILLS="first count" plays with other seeds than that of every day.
TEST(KilledProgram, DoublesAndLosesNothing)
{
    if (!profileToWorkIn().isEmpty()) {
        TestProgram program{QDir(profileToWorkIn())};
        std::ranges::find(deeds, qEnvironmentVariable("DEED").toStdString(), &Deed::name)->act(program);
        tellDone();
        return;
    }
    const QStringList range = qEnvironmentVariable("KILLS", "1 1").split(' ');
    for (int seed = range[0].toInt(); seed < range[0].toInt() + range[1].toInt(); ++seed) {
        std::mt19937 chance(seed);
        for (const Deed &deed : deeds) {
            const Moment moment{int(chance() % 15), int(chance() % 60)};
            SCOPED_TRACE(deed.name + ", killed " + std::to_string(moment.delay) + " ms after request "
                         + std::to_string(moment.request) + ", seed " + std::to_string(seed));
            World world;
            deed.prepare(world);
            if (!letAct(world, deed, moment))
                letAct(world, deed);
            deed.expectDoneOnce(world);
        }
    }
}
