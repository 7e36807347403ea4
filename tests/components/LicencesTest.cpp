/*
 * Compares the bundled licence texts with the table beside them in both directions, so a text
 * without an entry fails just as an entry without its text does.
 */
#include <QDir>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include <QSet>
#include <gtest/gtest.h>

TEST(Licences, AreListedWithTheirTexts)
{
    const QDir folder(":/assets/licences");
    QFile table(folder.filePath("licences.json"));
    ASSERT_TRUE(table.open(QFile::ReadOnly));
    QSet<QString> files;
    for (const QJsonValue entry : QJsonDocument::fromJson(table.readAll()).array())
        files.insert(entry["file"].toString());
    const QStringList texts = folder.entryList({"*.txt"});
    // Two empty sets would be equal, so an empty folder has to fail by itself.
    EXPECT_FALSE(texts.isEmpty());
    EXPECT_EQ(files, QSet(texts.begin(), texts.end()));
}
