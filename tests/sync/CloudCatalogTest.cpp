/*
 * Tests how pages of the server's document list are read from JSON and kept in a local catalogue,
 * in a memory database that is new for each test. mergeCatalogPage() adds and updates entries and
 * removes those named as deleted. A whole list starts with the mark from beginCatalog(), which
 * goes with its pages, and ends with finishCatalog(); without a mark a page is only a set of
 * changes.
 */
#include "sync/catalog/CloudCatalog.h"
#include "store/schema/Schema.h"
#include "sync/catalog/ManifestPage.h"

#include <QJsonDocument>
#include <gtest/gtest.h>

namespace {

ManifestPage page(const char *json) { return readRecord<ManifestPage>(QJsonDocument::fromJson(json).object()); }

class CloudCatalogTest : public testing::Test {
protected:
    CloudCatalogTest() { createSchema(m_connection); }

    QStringList titles()
    {
        QStringList titles;
        for (const auto &entry :
             m_connection.list<CloudCatalogEntry>("SELECT * FROM sync_cloud_catalog ORDER BY title"))
            titles += entry.title;
        return titles;
    }

    Connection m_connection{":memory:"};
};

} // namespace

TEST_F(CloudCatalogTest, KeepsWhatTheServerTells)
{
    const ManifestPage answer = page(R"({"hasMore": true, "cursor": 9, "deleted": ["gone", ""], "documents": [
        {"syncId": "1", "title": "cat", "width": 20.9, "size": 5, "rev": 2, "cloudRev": 3, "previewUrl": "cat.png",
         "updatedAt": "2024-05-01 10:20:30"},
        {"syncId": "2", "updatedAt": "yesterday"}]})");
    EXPECT_TRUE(answer.isDelta);
    EXPECT_EQ(answer.deleted, QStringList("gone"));

    mergeCatalogPage(m_connection, answer.documents, {});
    const CloudCatalogEntry entry = *catalogEntry(m_connection, "1");
    EXPECT_EQ(entry, answer.documents[0]);
    // Fractions are cut off, not rounded: 20.9 becomes 20.
    EXPECT_EQ(entry.width, 20);
    EXPECT_EQ(entry.sizeBytes, 5);
    EXPECT_EQ(entry.cloudRev, 3);
    EXPECT_EQ(entry.updatedAt, QDateTime({2024, 5, 1}, {10, 20, 30}));
    EXPECT_EQ(catalogEntry(m_connection, "2")->updatedAt, std::nullopt);
}

TEST_F(CloudCatalogTest, MakesTheBestOfOddValues)
{
    const ManifestPage answer = page(R"({"cursor": "9", "deleted": [3, null, "gone"], "hasMore": "yes", "documents": [
        {"syncId": 7, "title": 5, "width": "20", "height": 30, "folderSyncId": 8, "sizeBytes": {}, "rev": 1e30}]})");
    CloudCatalogEntry expected;
    expected.syncId = "7";
    expected.title = "5";
    expected.width = 20;
    expected.height = 30;
    expected.folderSyncId = "8";
    // sizeBytes and rev keep their defaults in the expected entry: an object is no number, and
    // 1e30 fits no integer.
    EXPECT_EQ(answer.documents, QList{expected});
    EXPECT_EQ(answer.deleted, QStringList({"3", "gone"}));
    EXPECT_EQ(answer.cursor, 9);
    EXPECT_FALSE(answer.hasMore);
}

TEST_F(CloudCatalogTest, TakesNothingElseForAnEmptyPage)
{
    EXPECT_TRUE(page(R"({"documents": []})").documents.isEmpty());
    // An answer without a proper list must fail: taken for an empty page of a whole list, it could
    // let finishCatalog() drop entries that still exist. One bad element, such as the 4, spoils
    // the whole page.
    for (const char *other :
         {"{}", R"({"hasMore": false})", R"({"cursor": 3, "documents": null})", R"({"message": "busy"})",
          R"({"cursor": 3, "documents": {}})", R"({"cursor": 3, "documents": [{"syncId": "1"}, 4]})"})
        EXPECT_THROW(page(other), RecordError) << other;
}

TEST_F(CloudCatalogTest, RemembersLocalCopiesThroughEveryRefresh)
{
    const auto cat = page(R"({"documents": [{"syncId": "1", "title": "cat", "previewUrl": "cat.png"}]})").documents;
    const auto tabby = page(R"({"documents": [{"syncId": "1", "title": "tabby"}]})").documents;
    const auto dog = page(R"({"documents": [{"syncId": "2", "title": "dog"}]})").documents;
    mergeCatalogPage(m_connection, cat, {}, beginCatalog(m_connection, "Ann"));
    mergeCatalogPage(m_connection, dog, {});
    EXPECT_EQ(titles(), QStringList({"cat", "dog"}));
    markCatalogDownloaded(m_connection, {{"1", "local cat"}});

    // The new title replaces the old one, while the preview that this page leaves out and the note
    // of the local copy must stay.
    mergeCatalogPage(m_connection, tabby, {"2"});
    EXPECT_EQ(titles(), QStringList("tabby"));
    const CloudCatalogEntry entry = *catalogEntry(m_connection, "1");
    EXPECT_TRUE(entry.downloaded);
    EXPECT_EQ(entry.localDocId, "local cat");
    EXPECT_EQ(entry.previewUrl, "cat.png");
}

TEST_F(CloudCatalogTest, ForgetsOnlyWhatAWholeListLacks)
{
    const auto cat = page(R"({"documents": [{"syncId": "1", "title": "cat"}]})").documents;
    const auto dog = page(R"({"documents": [{"syncId": "2", "title": "dog"}]})").documents;
    mergeCatalogPage(m_connection, cat, {}, beginCatalog(m_connection, "Ann"));
    // A second list begins before the first was finished. The cat was merged only with the old
    // mark, so it stays until finishCatalog() removes what the new list lacks.
    const qint64 mark = beginCatalog(m_connection, "Ann");
    mergeCatalogPage(m_connection, dog, {}, mark);
    EXPECT_EQ(titles(), QStringList({"cat", "dog"})) << "the reading may break off here";
    finishCatalog(m_connection, mark);
    EXPECT_EQ(titles(), QStringList("dog"));
    // Another user must not see the entries of the last one, so beginning for Bob empties the
    // catalogue.
    beginCatalog(m_connection, "Bob");
    EXPECT_EQ(titles(), QStringList());
}

TEST_F(CloudCatalogTest, FollowsTheVersionThatBothSidesHave)
{
    CloudCatalogEntry entry;
    entry.syncId = "1";
    entry.title = "cat";
    entry.cloudRev = 4;
    noteCloudVersion(m_connection, entry);
    entry.title = "of another version";
    entry.cloudRev = 3;
    // Version 3 is older than the noted 4 and must be ignored, whatever order the news arrives in;
    // 5 then counts.
    noteCloudVersion(m_connection, entry);
    EXPECT_EQ(catalogEntry(m_connection, "1")->cloudRev, 4);
    entry.cloudRev = 5;
    noteCloudVersion(m_connection, entry);
    EXPECT_EQ(catalogEntry(m_connection, "1")->cloudRev, 5);
}
