/*
 * Checks that bead tasks get the artwork id of the document they were made from. The migrations
 * run twice: first on an empty profile, so that the tables exist, then over the rows that were put
 * in between, which is the run under test.
 */
#include "store/migrations/StartupMigrations.h"
#include "support/Await.h"

#include <QTemporaryDir>
#include <gtest/gtest.h>

TEST(StartupMigrations, LinkBeadTasksToTheArtworksOfTheirDocuments)
{
    const QTemporaryDir profile;
    Database database(profile.path());
    await(runStartupMigrations(database));
    await(database.run([](Connection &connection) {
        for (const QVariantMap &document :
             {QVariantMap{{"id", "published"}, {"artwork_id", 42}, {"source_artwork_id", 7}},
              {{"id", "copied"}, {"source_artwork_id", 7}},
              {{"id", "own"}}}) {
            QVariantMap row{{"name", ""}, {"width", 1}, {"height", 1}, {"created_at", 0}, {"updated_at", 0}};
            // Adds the document's own columns to the values that are the same for all three.
            row.insert(document);
            connection.store("documents", row);
        }
        // Task 3 has an artwork already and has to keep it; the document of task 5 does not exist.
        for (const auto &[id, source, artwork] : {std::tuple("1", "published", QVariant()),
                                                  {"2", "copied", {}},
                                                  {"3", "copied", 5},
                                                  {"4", "own", {}},
                                                  {"5", "deleted", {}}})
            connection.store("bead_tasks",
                             {{"id", id},
                              {"source_artwork_doc_id", source},
                              {"source_artwork_cloud_id", artwork},
                              {"source_snapshot_at", 0},
                              {"width", 1},
                              {"height", 1},
                              {"created_at", 0},
                              {"updated_at", 0}});
    }));

    await(runStartupMigrations(database));
    EXPECT_EQ(await(database.run([](Connection &connection) {
                  // group_concat leaves out NULL, so tasks without an artwork are shown as a dash.
                  // Task 1 gets the document's own 42 rather than its source 7, and task 2 gets 7
                  // for want of an own one.
                  return connection.value("SELECT group_concat(ifnull(source_artwork_cloud_id, '-')) FROM bead_tasks")
                      .toString();
              })),
              "42,7,5,-,-");
}
