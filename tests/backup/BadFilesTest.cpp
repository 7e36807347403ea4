/*
 * Hands checkBackup files that are whole, cut short, altered, foreign, too large or old, and
 * compares either the text key of the Failure it throws or the CheckedBackup it returns. The
 * altered ones start from a true backup, which writeBackup makes from a filled profile, so that
 * just one thing is wrong with each. All cases go through the same file in the profile, one after
 * the other, each overwriting the last.
 */
#include "FullLibrary.h"
#include "backup/file/BackupFormat.h"
#include "backup/file/BackupWriter.h"
#include "backup/file/CheckedBackup.h"
#include "backup/restore/RestoreBackup.h"
#include "core/files/SafeFile.h"

namespace {

class BadFiles : public testing::Test {
protected:
    /// The key of the text that the user gets for a file with this content.
    std::string refusalOf(const QByteArray &content)
    {
        replaceFile(m_file, content);
        return refusal();
    }
    // Checks the file as it lies there, and gives "none" if checkBackup returns without throwing.
    // Only the key is kept, without the other parts that the text key may carry.
    std::string refusal()
    {
        try {
            checkBackup(profile.database.file(), m_file);
        } catch (const Failure &failure) {
            return partsOfTextKey(failure.textKey()).key.toStdString();
        }
        return "none";
    }
    // Leaves the backup in m_file as well as returning it. If it can't be read back, the result is
    // empty, and the cases built on it fail.
    QByteArray whole()
    {
        profile.fill("a");
        writeBackup(profile.database.file(), m_file);
        return readFile(m_file).value_or("");
    }

    LibraryProfile profile;
    // Depends on profile, which therefore has to be declared first.
    const QString m_file = profile.file("file");
};

// The object is left open: a case either adds the rest and the closing brace or stays cut short on
// purpose.
const QByteArray head = R"({"type":"qormu_full_backup","version":"3.0",)";

} // namespace

TEST_F(BadFiles, EachGetATextOfTheirOwn)
{
    const QByteArray backup = whole();
    // Works on a copy, so the cases don't add up. Without the check, a text that no longer occurs
    // in the backup would leave it unchanged, and the case would test nothing.
    const auto changed = [&](const char *before, const char *after) {
        EXPECT_TRUE(backup.contains(before));
        return QByteArray(backup).replace(before, after);
    };
    // Some cases fix which refusal wins. Version "10.2" is newer than 3.0 although it sorts before
    // it as text, and this is told before the damaged pattern inside. The 100,000 brackets also
    // end too early, but count as damage. In the last one the type comes after the faulty pattern
    // and still has to be found.
    const struct {
        const char *text;
        QByteArray content;
    } files[]{
        {"none", backup},
        {"none", changed("\"color_code\": ", "\"colour\": ")},
        {"backupFileForeign", ""},
        {"backupFileForeign", "\x89PNG\r\n\x1a\n"},
        {"backupFileForeign", QByteArray(5000, '\0')},
        {"backupFileCutShort", backup.first(backup.size() / 2)},
        {"backupFileCutShort", backup.chopped(1)},
        {"backupFileDamaged", QByteArray(backup).replace(backup.size() / 2, 40, QByteArray(40, '\0'))},
        {"backupFileDamaged", backup + "}"},
        {"backupFileDamaged", changed("\"width\": ", "\"depth\": ")},
        {"backupFileDamaged", changed("\"width\": ", "\"width\": null, \"x\": ")},
        {"backupFileDamaged", changed("\"width\": 10", "\"width\": [10]")},
        {"backupFileDamaged", changed("\"code\": \"a code", "\"code\": 5, \"x\": \"a code")},
        {"backupFileDamaged", changed("\"id\": 10", "\"id\": \"ten\"")},
        {"backupFileDamaged", changed("\"documents\": [", "\"documents\": {\"a\": [")},
        {"backupFileNewer", changed("\"3.0\"", "\"4.0\"")},
        {"backupFileNewer", R"({"type":"qormu_full_backup","version":"10.2","documents":[{"document":{}}]})"},
        {"backupFileDamaged", head + "\"documents\":[" + QByteArray(100'000, '[')},
        {"backupFileDamaged", R"({"documents":[{"document":{"id":"cat"}}],"type":"qormu_full_backup"})"},
    };
    for (const auto &[text, content] : files)
        EXPECT_EQ(refusalOf(content), text) << content.left(300).toStdString();
}

TEST_F(BadFiles, MayBeTooLarge)
{
    QFile file(m_file);
    // One byte more than allowed. Resizing gives the file its length without building the content
    // in memory.
    ASSERT_TRUE(file.open(QFile::WriteOnly) && file.resize(BackupFormat::largestFile + 1));
    EXPECT_EQ(refusal(), "backupFileTooLarge");
}

TEST_F(BadFiles, CannotTakeAllMemory)
{
    // Each of these values would take twenty times its room in the file.
    const QByteArray entry = R"({"document":{"id":"cat","name":"","width":1,"height":1},"frames":[)";
    // Two million times "1," is about 4 MB in the file and would be some 80 MB in memory. The
    // ending closes all brackets, so the refusal can't come from a file cut short.
    EXPECT_EQ(refusalOf(head + "\"documents\":[" + entry + QByteArray("1,").repeated(2'000'000) + "1]}]}"),
              "backupFileDamaged");
}

TEST_F(BadFiles, AreNoneWhenAPatternWasDamagedBefore)
{
    // The backslashes belong to the file: this content is JSON kept as text inside the JSON. Only
    // the inner text breaks while the file itself stays readable, so the backup is accepted and
    // the two patterns are counted.
    replaceFile(m_file, whole().replace(R"({\"0_0\")", R"({\"0_)"));
    EXPECT_EQ(checkBackup(profile.database.file(), m_file).damagedPatterns, 2);
}

TEST_F(BadFiles, TellTheirAgeAndWhatTheyHold)
{
    // A missing or unreadable version counts as old, and "3" is as good as "3.0". The file that
    // begins with a byte order mark says 3.0 but is old all the same: its pattern stands directly
    // in the list, not under "document".
    const struct {
        QByteArray file;
        bool isLegacy;
        int kind;
    } files[]{
        {R"({"type":"qormu_full_backup","version":"3"})", false, CheckedBackup::Full},
        {R"({"type":"qormu_full_backup","version":"2.9"})", true, CheckedBackup::Full},
        {R"({"type":"qormu_full_backup"})", true, CheckedBackup::Full},
        {R"({"type":"qormu_full_backup","version":"new"})", true, CheckedBackup::Full},
        {"\xEF\xBB\xBF" + head + R"("documents":[{"id":"a","name":"cat","width":3,"height":2,"frames":[]}]})", true,
         CheckedBackup::Full},
        {R"({"documents":[],"type":"qormu_backup"})", true, CheckedBackup::Projects},
        {R"({"version":1,"type":"json","data":{"frames":[]}})", true, CheckedBackup::Other},
        {R"({"documents":[{"document":{"id":7}}]})", true, CheckedBackup::Other},
        {"[1,[2]]", true, CheckedBackup::Other},
    };
    for (const auto &[content, isLegacy, kind] : files) {
        replaceFile(m_file, content);
        // Called directly, as none of these files may be refused: a Failure thrown here fails the
        // test.
        const CheckedBackup backup = checkBackup(profile.database.file(), m_file);
        EXPECT_EQ(backup.isLegacy, isLegacy) << content.toStdString();
        EXPECT_EQ(backup.kind, kind) << content.toStdString();
    }
}
