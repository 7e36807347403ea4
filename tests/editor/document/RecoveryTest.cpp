// Kills a program with work that nobody saved, and looks at what the next one makes of it.

#include "editor/support/TestEditor.h"

#include "canvas/tools/ToolBox.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/files/SafeFile.h"
#include "editor/document/NewDocument.h"
#include "editor/document/RecoveryFile.h"
#include "shell/start/Application.h"
#include "shell/start/ProgramWindow.h"
#include "standin/StandInServer.h"
#include "store/documents/DocumentList.h"
#include "support/Await.h"
#include "support/Warnings.h"

#include <QProcess>
#include <QSignalSpy>
#include <QTest>
#include <gtest/gtest.h>

// A folder that doesn't exist gives an empty list, just like one without files.
static QStringList copiesIn(const QDir &profile) { return QDir(profile.filePath("recovery")).entryList(QDir::Files); }

static bool waitForCopy(const QDir &profile)
{
    // Files whose names don't end in "pattern" don't count here, and after ten seconds the wait
    // gives up with false.
    return QTest::qWaitFor([&] { return !copiesIn(profile).filter(QRegularExpression("pattern$")).isEmpty(); }, 10'000);
}

// Runs in the process that is to be killed. It draws, waits for a recovery copy, and prints the
// path of its profile as the sign for the parent that it may go on.
static void drawUntilKilled(bool isKnown)
{
    TestEditor program({1280, 800});
    const QList<PixelColor> colors{{"R1", "#FF0000"}, {"B2", "#0000FF"}};
    if (isKnown) {
        program.store(newDocument("Rose", {8, 8}, colors, program.shared<LanguageController>()));
        program.openStored(program.onlyStored().id);
    } else {
        program.openNew({8, 8}, colors);
    }
    program.shared<ToolBox>().change({{"tool", "stampShape"}});
    program.dot(1, 1); // which floats now
    const QDir profile = program.profile();
    std::puts(waitForCopy(profile) ? qPrintable(profile.path()) : "no copy");
    // The output goes into a pipe and would stay in the buffer, with the parent waiting for a line
    // that doesn't come.
    std::fflush(stdout);
    QTest::qWait(60'000);
}

class Recovery : public testing::TestWithParam<bool> { };

// Three programs meet at one profile. The first draws and gets killed, the second starts while the
// first still lives and must leave its copy alone, and the next one has to bring the work into the
// library. The parameter says whether the pattern was stored before the drawing began.
TEST_P(Recovery, BringsBackWhatWasDrawnBeforeACrash)
{
    // The process to be killed is another run of this very test.
    const bool isKnown = GetParam();
    if (qEnvironmentVariableIsSet("DRAW_UNTIL_KILLED"))
        drawUntilKilled(isKnown);

    auto surroundings = QProcessEnvironment::systemEnvironment();
    surroundings.insert("DRAW_UNTIL_KILLED", "1");
    QProcess process;
    process.setProcessEnvironment(surroundings);
    const auto *test = testing::UnitTest::GetInstance()->current_test_info();
    // For a test with a parameter, both names contain its instance, so the child runs with the
    // same value of isKnown.
    process.start(QCoreApplication::applicationFilePath(),
                  {QString("--gtest_filter=%1.%2").arg(test->test_suite_name(), test->name())});
    QString profile;
    // The child's test output comes through the same pipe. Lines are skipped until one is an
    // absolute path; "no copy" is none, so the loop then ends in the failed ASSERT.
    while (!QDir::isAbsolutePath(profile)) {
        ASSERT_TRUE(process.canReadLine() || process.waitForReadyRead())
            << process.readAllStandardError().toStdString();
        profile = QString::fromUtf8(process.readLine()).trimmed();
    }

    StandInServer server;
    QString knownId;
    {
        Application second(server.leadHere(QDir(profile)));
        await(second.database.initialize());
        await(second.recoveryCopies.bringBack());
        const auto before = await(second.database.run(documentSummaries));
        // The bool counts as a number here: one document if it was stored before, otherwise none.
        ASSERT_EQ(before.size(), isKnown);
        if (isKnown)
            knownId = before.first().id;
        EXPECT_FALSE(copiesIn(QDir(profile)).isEmpty()) << "somebody still works on it";
    }
    process.kill();
    // The child has to be really gone, or its copy would still belong to a living program.
    ASSERT_TRUE(process.waitForFinished());

    Application next(server.leadHere(QDir(profile)));
    // Listens before the start, as a toast shown during it would be missed otherwise.
    QSignalSpy toasts(&next.layers, &Layers::toastWanted);
    const ProgramWindow program(next);
    next.startUp.start();
    ASSERT_TRUE(QTest::qWaitFor([&] { return !toasts.isEmpty(); }));
    EXPECT_EQ(toasts.first().first(), "The program closed before you saved “Rose”. It is in your library now.");
    const auto all = await(next.database.run(documentSummaries));
    ASSERT_EQ(all.size(), 1);
    const PatternDocument document = *await(next.documents.load(all.first().id));
    // A stored pattern gets its work back under its own id and name, while a new one enters the
    // library as another document with a mark in its name.
    EXPECT_EQ(document.name, isKnown ? "Rose" : "Rose (recovered)");
    EXPECT_EQ(document.id == knownId, isKnown);
    EXPECT_EQ(document.colors.size(), 2);
    const PatternLayer &layer = document.frames[0].layers.last();
    // The floating shape was kept as the last layer, which may be shifted. Its cells count from
    // its own corner: with an offset of (1, 1), the canvas cell (1, 1) is the layer's (0, 0).
    EXPECT_EQ(layer.pixels.at(1 - layer.offsetX, 1 - layer.offsetY), "R1");
    EXPECT_TRUE(QTest::qWaitFor([&] { return copiesIn(next.profile).isEmpty(); }));
    QDir(profile).removeRecursively();
}

INSTANTIATE_TEST_SUITE_P(NewAndKnown, Recovery, testing::Bool());

TEST(RecoveryFile, IsReadWhetherOrNotItIsPacked)
{
    const QTemporaryDir folder;
    const QString path = folder.filePath("rose.pattern");
    PatternDocument document{.id = "rose", .name = "Rose"};
    document.frames += PatternFrame{.id = "1"};
    const auto nameIn = [&] { return RecoveryFile(path).read().value_or(PatternDocument()).name; };
    RecoveryFile(path).write(document);
    EXPECT_EQ(nameIn(), "Rose");
    // Unpacks what write has left and puts the plain content in its place, so read has to cope
    // with both forms.
    ASSERT_TRUE(replaceFile(path, qUncompress(*readFile(path)))); // as earlier versions left it
    EXPECT_EQ(nameIn(), "Rose");
}

TEST(RecoveryCopy, TellsOnceThatACrashWouldLoseANewCanvas)
{
    TestEditor program({1280, 800});
    const QString folder = program.profile().filePath("recovery");
    QDir(folder).removeRecursively();
    // A file now bears the name of the folder, which makes each attempt to write a copy fail, even
    // for a user with all rights.
    ASSERT_TRUE(QFile(folder).open(QFile::WriteOnly)); // nothing can be written there
    const ExpectedWarning warning("no recovery copy");
    program.openNew();
    program.dot(1, 1);
    EXPECT_EQ(program.toast(),
              "There is no safety copy of your new pattern. Free some space on the disk, then save it.");
    program.dot(2, 2);
    // Leaves time for the copy after the second dot to be tried as well.
    QTest::qWait(2500);
    program.editor().save();
    EXPECT_EQ(program.toast(), "Saved");
}

TEST(RecoveryCopy, NothingComesBackThatWasSavedGivenUpOrTakenBack)
{
    enum End { saved, givenUp, takenBack };
    for (const End end : {saved, givenUp, takenBack}) {
        TestEditor program({1280, 800});
        const QDir profile = program.profile();
        program.openNew();
        program.dot(1, 1);
        ASSERT_TRUE(waitForCopy(profile));
        // A copy is still to be written when the pattern comes to its end; if that went ahead, it
        // would put back the file just removed.
        program.dot(2, 2); // the next copy is due soon
        if (end == saved) {
            program.editor().save();
        } else if (end == givenUp) {
            program.editor().leave();
            QTest::qWait(50);
            program.answer("Don't save");
        } else {
            // One undo for each dot, so the canvas is as empty as it was when it was opened.
            program.drawing().undo();
            program.drawing().undo();
        }
        QTest::qWait(2500);
        // Looks at the whole folder, so that no other file may stay behind either.
        EXPECT_EQ(copiesIn(profile), QStringList()) << end;
    }
}
