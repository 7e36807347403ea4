#include "Schema.h"

#include "store/database/DatabaseError.h"
#include "store/schema/Tables.h"

/// Columns that tables of older files may lack.
static constexpr struct {
    const char *table;
    const char *column;
    const char *definition;
} laterColumns[] = {
    {"documents", "category", "TEXT NOT NULL DEFAULT ''"},
    {"documents", "doc_type", "TEXT NOT NULL DEFAULT 'local'"},
    {"documents", "artwork_id", "INTEGER"},
    {"documents", "bead_brand_key", "TEXT"},
    {"documents", "palette_adapted_at", "INTEGER"},
    // Pictures from before there were drafts count as finished.
    {"documents", "design_stage", "TEXT NOT NULL DEFAULT 'done'"},
    {"documents", "craft_stage", "TEXT NOT NULL DEFAULT 'none'"},
    {"documents", "publish_state", "TEXT NOT NULL DEFAULT 'local'"},
    {"documents", "source_type", "TEXT NOT NULL DEFAULT 'original'"},
    {"documents", "source_artwork_id", "INTEGER"},
    {"documents", "forked_from_id", "TEXT"},
    {"documents", "revision", "INTEGER NOT NULL DEFAULT 1"},
    {"documents", "published_revision", "INTEGER"},
    {"documents", "active_craft_session_id", "TEXT"},
    {"documents", "allow_repost", "INTEGER NOT NULL DEFAULT 1"},
    {"documents", "cloud_sync_id", "TEXT"},
    {"documents", "cloud_color_count", "INTEGER"},
    {"documents", "cloud_content_hash", "TEXT"},
    {"categories", "parent_id", "TEXT"},
    {"bead_stock_logs", "ref_type", "TEXT NOT NULL DEFAULT ''"},
    {"bead_stock_logs", "ref_id", "TEXT NOT NULL DEFAULT ''"},
    {"sync_cloud_catalog", "color_count", "INTEGER NOT NULL DEFAULT 0"},
};

static QStringList columnsOf(Connection &connection, const QString &table)
{
    return connection.list("PRAGMA table_info(" + table + ")", {},
                           [](const Row &row) { return row["name"].toString(); });
}

/// The first restock lists did not say which brand's beads to buy, so the present one cannot take over their lines.
/// They stay in the file under another name.
static void setAsideRestockListWithoutBrands(Connection &connection)
{
    const QStringList columns = columnsOf(connection, "restock_items");
    if (!columns.isEmpty() && !columns.contains("brand_key"))
        connection.execute("ALTER TABLE restock_items RENAME TO restock_items_without_brands");
}

static void createListIndexes(Connection &connection)
{
    for (const char *statement : listIndexes) {
        try {
            connection.execute(statement);
        } catch (const DatabaseError &error) {
            qWarning("A list will load slowly: %s", error.what());
        }
    }
}

/// Finished pictures of works that the user colours once more. The table is no part of the version.
static void createColoringFinished(Connection &connection)
{
    connection.execute(QString(coloringProgress).replace("coloring_progress", "coloring_finished"));
}

static void createExchangeTables(Connection &connection)
{
    for (const char *statement : exchangeTables)
        connection.execute(statement);
    // Other programs neither make nor miss this column.
    for (const char *table : {"documents", "sync_versions"})
        addColumnIfMissing(connection, table, "published_picture", "TEXT");
}

void prepareSchema(Connection &connection)
{
    // Asking for the right to write also tells at once when the file does not allow it.
    connection.transaction([&] {
        const int storedVersion = connection.value("PRAGMA user_version").toInt();
        // A newer program's tables serve as they are. Under this number it looks after them when it comes back.
        if (storedVersion < presentVersion)
            upgradeSchema(connection, storedVersion);
        connection.execute(colorSystems);
        connection.execute(documentColors);
        connection.execute(oldBeadTasks);
        createColoringFinished(connection);
        connection.execute(coloringResults);
        createExchangeTables(connection);
        if (storedVersion <= presentVersion)
            createListIndexes(connection);
        if (storedVersion != presentVersion)
            connection.execute("PRAGMA user_version = " + QString::number(presentVersion));
    });
}

void createSchema(Connection &connection)
{
    for (const char *statement : tables)
        connection.execute(statement);
    createExchangeTables(connection);
    for (const char *statement : indexes)
        connection.execute(statement);
}

void upgradeSchema(Connection &connection, int storedVersion)
{
    for (const auto &[table, column, definition] : laterColumns)
        addColumnIfMissing(connection, table, column, definition);
    setAsideRestockListWithoutBrands(connection);
    createSchema(connection);

    if (storedVersion < 11)
        connection.execute("UPDATE documents SET publish_state = 'published' WHERE artwork_id IS NOT NULL");
    if (storedVersion < 19 && columnsOf(connection, "bead_items").contains("pending_quantity")) {
        connection.execute("UPDATE bead_items SET quantity = quantity + pending_quantity WHERE pending_quantity > 0");
        connection.execute("UPDATE bead_items SET pending_quantity = 0");
    }
}

void addColumnIfMissing(Connection &connection, const QString &table, const QString &column, const QString &definition)
{
    const QStringList columns = columnsOf(connection, table);
    if (!columns.isEmpty() && !columns.contains(column))
        connection.execute("ALTER TABLE " + table + " ADD COLUMN " + column + ' ' + definition);
}
