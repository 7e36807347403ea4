// Kills a process that saves, again and again, and looks at what it left.

#include "store/database/Database.h"
#include "store/documents/StoredDocuments.h"
#include "store/sync/SyncEntityStates.h"
#include "support/Await.h"
#include "support/KilledRun.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {

constexpr int side = 160;

/// Each version has other cells, and another number of layers.
PatternDocument version(int number)
{
    const auto time = QDateTime::fromMSecsSinceEpoch(number);
    PatternFrame frame{.id = "frame", .createdAt = time};
    for (int i = 0; i < 2 + number % 3; ++i) {
        PatternLayer layer{.id = QString::number(i)};
        for (int y = 0; y < side; ++y) {
            for (int x = 0; x < side; ++x)
                layer.pixels.set(x, y, QString::number(number));
        }
        frame.layers += layer;
    }
    return {.id = "cat", .frames = {frame}, .createdAt = time, .updatedAt = time, .revision = number};
}

void expectWhole(const PatternDocument &document)
{
    // The stored revision tells which version to build again for comparison. One expected layer is
    // enough, since the layers of a version have equal cells.
    const PatternDocument expected = version(document.revision);
    ASSERT_EQ(document.frames.size(), 1);
    const auto &layers = document.frames[0].layers;
    ASSERT_EQ(layers.size(), expected.frames[0].layers.size());
    for (const PatternLayer &layer : layers)
        EXPECT_EQ(layer.pixels, expected.frames[0].layers[0].pixels);
}

void saveWithoutEnd(const QString &profile)
{
    Database database(profile);
    await(database.initialize());
    const auto stored = await(database.run(loadDocument, QString("cat")));
    // Goes on after what the last killed process left, so that revisions keep rising over the
    // rounds.
    for (int number = stored ? stored->revision + 1 : 1;; ++number) {
        await(database.run(saveDocument, version(number)));
        // Reported only after the save has returned; a kill between the two leaves a version that
        // was saved but not counted.
        tellDone();
    }
}

} // namespace

TEST(KilledWhileSaving, LeavesTheOldOrTheNewVersion)
{
    // The process to be killed runs this same test and stays in here, as the loop has no end. What
    // follows is for the process that kills.
    if (!profileToWorkIn().isEmpty())
        saveWithoutEnd(profileToWorkIn());

    const QTemporaryDir profile;
    int lastRevision = 0;
    for (int kill = 0; kill < 25; ++kill) {
        // What the process called saved is there, and at most the one version that it was saving.
        const int newest = lastRevision + killAtWork("KilledWhileSaving.*", profile.path());

        Database database(profile.path());
        await(database.initialize());
        const auto document = await(database.run(loadDocument, QString("cat")));
        ASSERT_TRUE(document);
        expectWhole(*document);
        EXPECT_GE(document->revision, newest);
        EXPECT_LE(document->revision, newest + 1);
        lastRevision = document->revision;
        // Each save raises both numbers by one, so they would drift apart if a kill could separate
        // the document from its sync state.
        EXPECT_EQ(await(database.run(syncState, SyncEntity::document, QString("cat")))->localRev, lastRevision);
    }
}
