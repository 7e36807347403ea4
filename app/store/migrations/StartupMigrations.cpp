#include "StartupMigrations.h"

#include "store/database/DatabaseError.h"

/// Older versions did not note in a bead task which published artwork its document belongs to.
static void linkTasksToArtworks(Connection &connection)
{
    connection.execute("UPDATE bead_tasks SET source_artwork_cloud_id ="
                       " (SELECT ifnull(artwork_id, source_artwork_id) FROM documents WHERE id = source_artwork_doc_id)"
                       " WHERE source_artwork_cloud_id IS NULL AND"
                       " (SELECT ifnull(artwork_id, source_artwork_id) FROM documents WHERE id = source_artwork_doc_id)"
                       " IS NOT NULL");
}

QCoro::Task<> runStartupMigrations(Database &database)
{
    // Both are asked for at once, as the database may be gone after the first wait.
    const auto opening = database.initialize();
    const auto linking = database.run(linkTasksToArtworks);
    co_await opening;
    try {
        co_await linking;
    } catch (const DatabaseError &error) {
        qWarning("Bead tasks stay without their artworks: %s", error.what());
    }
}
