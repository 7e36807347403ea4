/*
 * Exercises the store of preferences on real files in a temporary folder. What is stored reaches
 * the file later, or at the latest when the object is destroyed, so the tests open a second object
 * on the same path to see what was written. The format has to stay interchangeable with the INI
 * files of QSettings. Damaged lines, other writers, a leftover lock and failed writes must not
 * cost what was stored.
 */
#include "core/settings/Preferences.h"
#include "core/failure/Failure.h"
#include "support/FullDisk.h"
#include "support/Warnings.h"

#include <QElapsedTimer>
#include <QFile>
#include <QSettings>
#include <QTemporaryDir>
#include <QTest>
#include <gtest/gtest.h>

class PreferencesTest : public testing::Test {
protected:
    static void write(const QString &path, const QByteArray &data)
    {
        QFile target(path);
        ASSERT_TRUE(target.open(QIODevice::WriteOnly));
        target.write(data);
    }
    static QByteArray read(const QString &path)
    {
        QFile source(path);
        // A file that cannot be opened reads as "none", which tells it from an empty one.
        return source.open(QIODevice::ReadOnly) ? source.readAll() : "none";
    }

    QTemporaryDir folder;
    // Members are initialised in the order of their declaration, so folder has to stand before the
    // path that is built from it.
    const QString file = folder.filePath("preferences.ini");
};

TEST_F(PreferencesTest, GivesBackWhatAnEarlierRunStored)
{
    {
        Preferences preferences(file);
        preferences.store("count", -3);
        preferences.store("flag", true);
        preferences.store("size", 0.1);
        preferences.store("gone", 1);
        preferences.remove("gone");
    }
    const Preferences preferences(file);
    EXPECT_EQ(preferences.number("count"), -3);
    EXPECT_TRUE(preferences.flag("flag"));
    EXPECT_EQ(preferences.text("size"), "0.1");
    EXPECT_EQ(preferences.text("gone"), std::nullopt);
    // A stored true is not taken for the number 1.
    EXPECT_EQ(preferences.number("flag"), std::nullopt);
}

TEST_F(PreferencesTest, SharesItsFileWithEarlierVersions)
{
    // These values are hard on the INI format: separators, quotes, control characters, outer
    // blanks and a leading @, which QSettings uses for its own markers. The text of "codes" is
    // broken into pieces because a hexadecimal escape would otherwise swallow the b or the 7
    // behind it.
    const QMap<QString, QStringList> cases{
        {"title", {"猫, \"quoted\"; a=b @Variant(\\n)"}},
        {"codes",
         {"\x01"
          "b\n\tc\x1f"
          "7\\x41 é"}},
        {"blanks", {"  around  "}},
        {"sign", {"@home"}},
        {"list", {"a, b", "", " c", "@d", "e"}},
        {"nothing", {}},
        {"empty", {""}},
        {"odd key/猫 %&é=[1]", {"there"}},
    };
    const QString older = folder.filePath("older.ini");
    {
        // Both writers put the same cases into a file of their own. Leaving the block flushes
        // them, and afterwards each file is read by the other implementation.
        QSettings settings(older, QSettings::IniFormat);
        Preferences preferences(file);
        for (auto entry = cases.begin(); entry != cases.end(); ++entry) {
            // A list of one goes in as a plain string, the others as a list. Reading gives a list
            // of one back for the string.
            const QVariant value = entry->size() == 1 ? QVariant(entry->first()) : QVariant(*entry);
            settings.setValue(entry.key(), value);
            preferences.store(entry.key(), value);
        }
    }
    const QSettings settings(file, QSettings::IniFormat);
    const Preferences preferences(older);
    for (auto entry = cases.begin(); entry != cases.end(); ++entry) {
        EXPECT_EQ(settings.value(entry.key()).toStringList(), *entry) << entry.key().toStdString();
        EXPECT_EQ(preferences.texts(entry.key()), *entry) << entry.key().toStdString();
    }
}

TEST_F(PreferencesTest, KeepsACopyOfADamagedFile)
{
    for (const QByteArray line : {"this line says nothing", "key=\"a text that was cut"}) {
        // The broken line stands before count, so reading has to go on behind it to find the 3,
        // even after a quotation mark that is not closed.
        const QByteArray damaged = "[General]\n" + line + "\ncount=3\n";
        write(file, damaged);
        {
            Preferences preferences(file);
            EXPECT_EQ(preferences.number("count"), 3);
            preferences.store("size", 4);
        }
        EXPECT_EQ(Preferences(file).number("count"), 3);
        EXPECT_EQ(Preferences(file).number("size"), 4);
        EXPECT_EQ(read(file + ".damaged"), damaged);
        // Otherwise the next round could find the copy of this one.
        QFile::remove(file + ".damaged");
    }
}

TEST_F(PreferencesTest, DropsNothingThatAnotherProgramStored)
{
    Preferences(file).store("theirs", "old");
    // This object exists before "new" is stored by another one. If it wrote back its own view of
    // the whole file, "old" would return.
    Preferences preferences(file);
    Preferences(file).store("theirs", "new");
    preferences.storeOrThrow("ours", 1);
    EXPECT_EQ(Preferences(file).text("theirs"), "new");
    EXPECT_EQ(Preferences(file).number("ours"), 1);
}

TEST_F(PreferencesTest, WaitsForNoLockOfAProgramThatDied)
{
    // An empty lock file that nobody holds stands for what a dead program left behind.
    write(file + ".lock", "");
    QElapsedTimer time;
    time.start();
    Preferences preferences(file);
    // A hundred calls have less than 100 ms together, so store cannot wait for the lock. The last
    // value, 99, turns up in the file afterwards.
    for (int size = 0; size < 100; ++size)
        preferences.store("size", size);
    EXPECT_LT(time.elapsed(), 100);
    EXPECT_TRUE(QTest::qWaitFor([&] { return Preferences(file).number("size") == 99; }));
}

TEST_F(PreferencesTest, WritesBeforeTheSystemEndsTheProgram)
{
    Preferences preferences(file);
    preferences.store("count", 1);
    // The file is read while preferences is still alive, so the write has to come from this signal
    // and not from the destructor.
    QMetaObject::invokeMethod(qApp, "aboutToQuit"); // no destructor may run after that
    EXPECT_EQ(Preferences(file).number("count"), 1);
}

TEST_F(PreferencesTest, ReportsWhatItCannotWriteAndWritesItLater)
{
    const QString profile = folder.filePath("profile");
    // A plain file where a folder is needed makes writing fail whatever rights the tests run with.
    write(profile, "a file in the place of the folder");
    Preferences preferences(profile + "/preferences.ini");
    bool isReported = false;
    preferences.notStored = [&] { isReported = true; };
    {
        const ExpectedWarning warning("cannot be written");
        preferences.store("count", 1);
        EXPECT_TRUE(QTest::qWaitFor([&] { return isReported; }));
    }
    EXPECT_THROW(preferences.storeOrThrow("work", "first"), Failure);
    // storeOrThrow takes back a value that it could not write, whereas store keeps count in memory
    // for the next attempt. That is why count is in the file at the end.
    EXPECT_EQ(preferences.text("work"), std::nullopt);

    // With the obstacle gone, the next store has to create the folder too.
    QFile::remove(profile);
    preferences.store("work", "second");
    EXPECT_TRUE(QTest::qWaitFor([&] { return QFile::exists(profile + "/preferences.ini"); }));
    EXPECT_EQ(Preferences(profile + "/preferences.ini").text("work"), "second");
    EXPECT_EQ(Preferences(profile + "/preferences.ini").number("count"), 1);
}

#ifdef Q_OS_LINUX
TEST_F(PreferencesTest, LosesNothingOnAFullDisk)
{
    // The text is longer than the 8,000 given to FullDisk below, so the file cannot be written
    // anew as a whole, and the old one has to outlive the attempt.
    const QString work(10'000, 'w');
    Preferences(file).store("work", work);
    {
        const FullDisk full(8'000);
        Preferences preferences(file);
        EXPECT_THROW(preferences.storeOrThrow("option", 1), Failure);
    }
    EXPECT_EQ(Preferences(file).text("work"), work);
}
#endif
