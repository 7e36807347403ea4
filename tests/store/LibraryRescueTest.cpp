/*
 * Damages the library's file on purpose and checks how much of it comes back. The fixture saves
 * twelve patterns and closes the database, so that a test can overwrite bytes of the file before
 * it opens it again. Some tests then rescue the whole library through Database; others load a
 * single damaged pattern through DocumentLibrary, which reports the damage by a signal. As a
 * pattern can be built again from its number, what was read can be compared with what was saved.
 */
#include "core/settings/Preferences.h"
#include "patterns/document/CompareDocuments.h"
#include "store/database/Database.h"
#include "store/database/DatabaseError.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"
#include "store/documents/StoredDocuments.h"
#include "support/Await.h"
#include "support/Warnings.h"

#include <QFile>
#include <QSignalSpy>
#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {

constexpr int pageSize = 32768;
constexpr int patternCount = 12;

PatternDocument pattern(int number)
{
    PatternLayer layer{.id = QString("layer %1").arg(number)};
    for (int y = 0; y < 100; ++y) {
        // Cells are found in the raw file by this text: 50 * 50 % 7 is 1, so pattern 4 has
        // "50_50":"4-1" there.
        for (int x = 0; x < 100; ++x)
            layer.pixels.set(x, y, QString("%1-%2").arg(number).arg(x * y % 7));
    }
    const auto time = QDateTime::fromMSecsSinceEpoch(number);
    PatternFrame frame{.id = QString("frame %1").arg(number), .layers = {layer}, .createdAt = time};
    return {.id = QString::number(number),
            .width = 100,
            .height = 100,
            .frames = {frame},
            .createdAt = time,
            .updatedAt = time};
}

class LibraryRescueTest : public testing::Test {
protected:
    LibraryRescueTest()
    {
        // Closed at the end of the constructor; the tests change the file behind SQLite's back,
        // which needs it to be closed.
        Database database(m_profile.path());
        await(database.initialize());
        for (int number = 0; number < patternCount; ++number)
            await(database.run(saveDocument, pattern(number)));
    }

    static QByteArray read(const QString &name)
    {
        QFile file(name);
        return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    }
    static void write(const QString &name, const QByteArray &content)
    {
        QFile file(name);
        ASSERT_TRUE(file.open(QFile::WriteOnly));
        file.write(content);
    }

    /// The patterns that can be read and are as they were saved.
    static int wholePatterns(Database &database)
    {
        int whole = 0;
        for (const DocumentSummary &summary : await(database.run(documentSummaries))) {
            const auto document = await(database.run(loadDocument, summary.id));
            // The id is the number the pattern was made from, so it also gives the expected
            // content.
            whole += !documentDiffers(*document, pattern(summary.id.toInt()));
        }
        return whole;
    }

    QTemporaryDir m_profile;
    // Has to stay below m_profile, which must exist before the path can be asked for.
    const QString m_file = m_profile.filePath("pixel_art_store.db");
};

} // namespace

TEST_F(LibraryRescueTest, BringsOverAllThatCanBeReadAndKeepsTheDamagedFile)
{
    const QByteArray whole = read(m_file);
    // Rounds down to the start of the page: a text at 100000 is on the page that starts at 98304.
    // A text that is not found gives 0, the first page, so a change to pattern() has to keep these
    // texts.
    const auto pageOf = [&](const QByteArray &text) { return whole.indexOf(text) / pageSize * pageSize; };
    const struct {
        const char *name;
        QByteArray damaged;
        int patterns;
        // Fewer than patterns where cells were lost. The file cut off at pattern 8 still yields
        // all 12, but just 0 to 7 are whole. Losing the page of frames costs no pattern its cells.
        int wholePatterns;
    } cases[] = {
        {"a page of zeros", QByteArray(whole).replace(pageOf("\"50_50\":\"4-"), pageSize, QByteArray(pageSize, '\0')),
         12, 11},
        {"an overwritten page",
         QByteArray(whole).replace(pageOf("\"50_50\":\"5-"), pageSize, QByteArray(pageSize, 'x')), 12, 11},
        {"the page with all frames",
         QByteArray(whole).replace(pageOf("frame 3" + QByteArray("3")), pageSize, QByteArray(pageSize, '\0')), 12, 12},
        {"a file that was cut off", whole.left(pageOf("\"10_10\":\"8-")), 12, 8},
        {"nothing but zeros", QByteArray(whole.size(), '\0'), 0, 0},
    };
    for (const auto &[name, damaged, patterns, wholeOnes] : cases) {
        SCOPED_TRACE(name);
        write(m_file, damaged);
        Database database(m_profile.path());
        const RescuedLibrary rescued = await(database.rescue());
        EXPECT_EQ(rescued.patterns, patterns);
        // Where nothing was found at all, no parts are reported as lost either: 0 is not more than
        // 0.
        EXPECT_EQ(rescued.lostParts > 0, patterns > wholeOnes);
        EXPECT_EQ(read(rescued.damagedFile), damaged);

        await(database.initialize());
        EXPECT_EQ(wholePatterns(database), wholeOnes);
        // The new library has to be usable, not just readable. 99 is not among the numbers saved
        // before.
        await(database.run(saveDocument, pattern(99)));
        EXPECT_EQ(wholePatterns(database), wholeOnes + 1);
        QFile::remove(rescued.damagedFile);
    }
}

TEST_F(LibraryRescueTest, WaitsUntilNoOtherProgramSavesInTheLibrary)
{
    {
        Database other(m_profile.path());
        await(other.initialize());
        Database database(m_profile.path());
        EXPECT_THROW(await(database.rescue()), DatabaseError);
        // The refused rescue must not have disturbed the program that has the library open.
        await(other.run(saveDocument, pattern(99)));
    }
    Database database(m_profile.path());
    // Both are closed now, and the pattern saved in between has to come along.
    EXPECT_EQ(await(database.rescue()).patterns, patternCount + 1);
}

TEST_F(LibraryRescueTest, IsLeftToOneOfTwoPrograms)
{
    // Either rescue may be refused because of the other, but one that succeeds has to bring all
    // patterns.
    const auto finish = [](QCoro::Task<RescuedLibrary> rescue) {
        try {
            EXPECT_EQ(await(std::move(rescue)).patterns, patternCount);
        } catch (const DatabaseError &error) {
            EXPECT_EQ(error.textKey(), "databaseLocked");
        }
    };
    for (int round = 0; round < 5; ++round) {
        Database first(m_profile.path());
        Database second(m_profile.path());
        // A QCoro task starts when it is called, so this rescue is already under way when the
        // second one begins.
        auto rescue = first.rescue();
        finish(second.rescue());
        finish(std::move(rescue));
        await(second.initialize());
        EXPECT_EQ(wholePatterns(second), patternCount);
    }
}

TEST_F(LibraryRescueTest, IsFinishedAfterAnInterruption)
{
    // The state just before the files change places: the new library is complete under its
    // temporary name, and the damaged one still has the real name.
    ASSERT_TRUE(QFile::rename(m_file, m_file + "-rescued"));
    write(m_file, "the damaged file");
    // SQLite looks for a log under this name, so the old one must not be taken for the log of the
    // rescued library.
    write(m_file + "-wal", "and its log");
    Database database(m_profile.path());
    await(database.initialize());
    EXPECT_EQ(wholePatterns(database), patternCount);
    const QStringList kept = QDir(m_profile.path()).entryList({"*damaged*.db"});
    ASSERT_EQ(kept.size(), 1);
    EXPECT_EQ(read(m_profile.filePath(kept[0])), "the damaged file");
}

TEST_F(LibraryRescueTest, IsOfferedOnceAfterWorkMetDamage)
{
    QByteArray damaged = read(m_file);
    damaged.replace(damaged.indexOf("\"50_50\":\"4-") / pageSize * pageSize, pageSize, QByteArray(pageSize, '\0'));
    write(m_file, damaged);
    {
        Database database(m_profile.path());
        await(database.initialize());
        EXPECT_THROW(await(database.run(loadDocument, QString("4"))), DatabaseError);
        // Saving meets the damage too, as it touches the old rows of the pattern.
        EXPECT_THROW(await(database.run(saveDocument, pattern(4))), DatabaseError);
    }
    Database database(m_profile.path());
    // The damage was remembered beyond the closing of the database. It is reported on the next
    // start, and calling again opens the library as it is.
    EXPECT_THROW(await(database.initialize()), DatabaseError);
    await(database.initialize());
    EXPECT_EQ(await(database.run(documentSummaries)).size(), patternCount);
}

TEST_F(LibraryRescueTest, ADamagedLayerLeavesItsPatternOpenAndIsKept)
{
    QByteArray damaged = read(m_file);
    // Spoils bytes within the text of the cells and leaves the structure of the database alone. A5
    // cannot begin a character in UTF-8.
    const qsizetype place = damaged.indexOf("\"99_99\":\"4-") - 200;
    write(m_file, damaged.replace(place, 100, QByteArray(100, '\xA5')));

    Preferences preferences(m_profile.filePath("preferences.ini"));
    Database database(m_profile.path());
    DocumentLibrary library(database, preferences);
    await(database.initialize());
    QSignalSpy damages(&library, &DocumentLibrary::foundDamaged);
    const auto load = [&] {
        const ExpectedWarning warning("A document is damaged");
        return *await(library.load("4"));
    };
    const PatternDocument document = load();
    const LayerCells &cells = document.frames[0].layers[0].pixels;
    // A cell like "98_99":"4-0" takes about 14 bytes with its comma, so some eight are lost; up to
    // 19 are let pass.
    EXPECT_GT(cells.count(), 9980);
    EXPECT_LT(cells.count(), 10000);
    cells.visit([](int x, int y, const QString &code) { EXPECT_EQ(code, QString("4-%1").arg(x * y % 7)); });

    // Loading again without a save reports the same damage with the same copy, not a second one.
    load();
    await(library.save(document));
    EXPECT_EQ(await(library.load("4"))->frames[0].layers[0].pixels, cells);
    ASSERT_EQ(damages.size(), 2) << "the saved pattern is whole again";
    EXPECT_EQ(damages[0], damages[1]);
    Connection copy(damages[0][1].toString());
    // Read as a blob, since turning these bytes into text would change them.
    EXPECT_TRUE(copy.value("SELECT CAST(pixels AS BLOB) FROM layers").toByteArray().contains(QByteArray(100, '\xA5')));
    EXPECT_EQ(copy.value("SELECT count(*) FROM documents"), 1);
}

TEST_F(LibraryRescueTest, APatternOpensWhateverPageIsDamaged)
{
    const QByteArray whole = read(m_file);
    // Tells whether the rows of pattern 4 can still be found. Of the layer just the rowid is read,
    // so that damaged cells do not rule the pattern out; those are what load has to cope with.
    const auto isListed = [](Connection &connection) {
        const auto reads = [&](const QString &rows) {
            return !connection.list("SELECT * FROM " + rows, {}, std::mem_fn(&Row::values)).isEmpty();
        };
        return reads("documents WHERE id = '4'") && reads("animation_frames WHERE doc_id = '4'")
            && connection.value("SELECT rowid FROM layers WHERE frame_id = 'frame 4'").isValid();
    };
    const ExpectedWarning warning("A document is damaged");
    int opened = 0;
    // Wipes one page after the other, each in a profile of its own. The first page is left out, as
    // SQLite cannot open a file without its header.
    for (qsizetype page = pageSize; page < whole.size(); page += pageSize) {
        const QTemporaryDir profile;
        write(profile.filePath("pixel_art_store.db"),
              QByteArray(whole).replace(page, pageSize, QByteArray(pageSize, '\0')));
        Preferences preferences(profile.filePath("preferences.ini"));
        Database database(profile.path());
        DocumentLibrary library(database, preferences);
        QSignalSpy damages(&library, &DocumentLibrary::foundDamaged);
        try {
            await(database.initialize());
            if (!await(database.run(+isListed)))
                continue;
        } catch (const DatabaseError &) { // the library has to be rescued as a whole
            continue;
        }
        EXPECT_EQ(await(library.load("4"))->width, 100) << page / pageSize;
        ++opened;
        for (const QVariantList &damage : damages)
            EXPECT_TRUE(QFile::exists(damage[1].toString())) << page / pageSize;
    }
    // Keeps the test from passing because nearly all pages were skipped.
    EXPECT_GT(opened, 20);
}

TEST_F(LibraryRescueTest, ADamagedPatternOpensAlsoWhenNoCopyCanBeKept)
{
    QByteArray damaged = read(m_file);
    damaged.replace(damaged.indexOf("\"50_50\":\"4-") / pageSize * pageSize, pageSize, QByteArray(pageSize, '\0'));
    write(m_file, damaged);
    // A file with the name of the folder for the copies keeps that folder from being made.
    write(m_profile.filePath("damaged"), "in the way of the folder");
    Preferences preferences(m_profile.filePath("preferences.ini"));
    Database database(m_profile.path());
    DocumentLibrary library(database, preferences);
    await(database.initialize());
    QSignalSpy damages(&library, &DocumentLibrary::foundDamaged);
    const ExpectedWarning warning("No copy of a damaged document");
    EXPECT_EQ(await(library.load("4"))->frames[0].layers.size(), 1);
    ASSERT_EQ(damages.size(), 1);
    // The damage is still reported, with an empty path in place of the copy's.
    EXPECT_EQ(damages[0][1], "");
}
