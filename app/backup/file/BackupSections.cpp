/*
 * Describes how the tables of the library map to places and keys in a backup. The static list
 * names the sections with their order and the keys that have a fixed position, and columnsOf()
 * completes these from the schema of the open database. A column that is new in a table thus gets
 * into backups without a change here. BackupWriter goes through the list from top to bottom, while
 * the reader uses the places to recognize sections and groups.
 */
#include "BackupSections.h"

// The order is part of the format. Sections with the same group before the slash must be
// neighbours, as the writer opens a group when it meets the first and closes it when another group
// follows. A section without a slash, other than documents and sync, closes the group too.
const QList<BackupSection> &backupSections()
{
    // A key such as "order=sort_order" stands in the file as "order" and in the table as
    // "sort_order". Sync has no order here because its writer sorts by the documents.
    static const QList<BackupSection> sections{
        {"categories", "categories", "sort_order, name, id", "id name icon order=sort_order parentId=parent_id"},
        {BackupPlace::documents, "documents", "updated_at DESC, id",
         "id name width height color_group created_at updated_at thumbnail cloud_sync_id cloud_color_count"
         " cloud_content_hash category doc_type artwork_id bead_brand_key palette_adapted_at design_stage craft_stage"
         " publish_state source_type source_artwork_id forked_from_id revision published_revision"
         " active_craft_session_id allow_repost"},
        // Where two have the same place, the user sees the one that was stored first before the other.
        {BackupPlace::frames, "animation_frames", "order_index, rowid",
         "id doc_id name order_index delay_ms thumbnail created_at"},
        {BackupPlace::layers, "layers", "order_index, rowid",
         "id frame_id name z_index is_visible is_locked opacity offset_x offset_y pixels order_index"},
        {BackupPlace::sync, "sync_entity_state", "",
         "entityType=entity_type entityId=entity_id syncId=sync_id cloudRev=cloud_rev localRev=local_rev"
         " syncedRev=synced_rev baseHash=base_hash state lastError=last_error syncedAt=synced_at updatedAt=updated_at"},
        {"beadTasks/groups", "bead_task_groups", "sort_order, created_at, id",
         "id name note sort_order created_at updated_at", BackupSection::Forgiving},
        {"beadTasks/tasks", "bead_tasks", "updated_at DESC, id",
         "id source_artwork_doc_id source_artwork_name source_artwork_cloud_id source_snapshot_at brand_key brand_name"
         " title note status group_id width height pixels_json color_group_json thumbnail_base64 total_colors"
         " completed_colors total_beads completed_beads planned_at started_at completed_at work_seconds"
         " timer_started_at created_at updated_at",
         BackupSection::Forgiving},
        {"beadTasks/colors", "bead_task_colors", "sort_order, id",
         "id task_id color_code color_hex required_count done_count is_completed completed_at sort_order bead_item_id"
         " stock_deducted shortage stock_log_id",
         BackupSection::Forgiving},
        {"beadInventory/items", "bead_items", "id",
         "id group_key group_name code name hex series quantity warn_threshold note sort is_deleted create_time"
         " update_time"},
        {"beadInventory/stockLogs", "bead_stock_logs", "id",
         "id bead_id bead_code change type remark ref_type ref_id create_time", BackupSection::Forgiving},
        {"restockItems", "restock_items", "brand_key, code, id",
         "id brand_key brand_name code hex pack_size packs quantity note create_time update_time",
         BackupSection::Forgiving},
        {"oldBeadTasks", "old_bead_tasks", "document_id", "document_id", BackupSection::Optional},
        {"colorSystems", "color_systems", "created_at, id", "id", BackupSection::Optional},
        {"coloringProgress", "coloring_progress", "id", "id", BackupSection::Optional},
        {"coloringFinished", "coloring_finished", "id", "id", BackupSection::Optional},
        {"coloringResults", "coloring_results", "challenge_id", "challenge_id", BackupSection::Optional},
        {"materialCategories", "material_categories", "id", "id", BackupSection::Optional},
        {"materials", "pixel_materials", "id", "id", BackupSection::Optional},
    };
    return sections;
}

const BackupSection &backupSection(const QByteArray &place)
{
    // The place must be one from the list, as the result of the search is used as it is.
    return *std::ranges::find(backupSections(), place, &BackupSection::place);
}

QList<BackupColumn> columnsOf(Connection &connection, const BackupSection &section)
{
    QList<BackupColumn> columns;
    // Without a '=' both calls give the whole word, so "id" becomes the key "id" for the column
    // "id".
    for (const QString &key : section.keys.split(' '))
        columns += {key.section('=', 0, 0).toUtf8(), key.section('=', -1)};
    connection.visit("PRAGMA table_info(" + section.table + ")", {}, [&](const Row &row) {
        const QString name = row["name"].toString();
        auto column = std::ranges::find(columns, name, &BackupColumn::name);
        // A column that isn't listed goes to the end, with its name as the key. Inserting can move
        // the list's memory, so the iterator is taken anew.
        if (column == columns.end())
            column = columns.insert(columns.end(), {name.toUtf8(), name});
        column->isText = row["type"].toString() == "TEXT";
        // SQLite gives the position within the primary key here, counted from 1, and 0 for other
        // columns.
        column->isRowNumber = row["pk"].toBool() && !column->isText;
        // SQLite doesn't report a primary key as NOT NULL unless it was declared so, hence the
        // second test.
        column->isRequired = row["notnull"].toBool() || row["pk"].toBool();
        // SQLite numbers a row itself when such a key is left out, which serves as a default
        // although the schema names none.
        column->hasDefault = !row["dflt_value"].isNull() || column->isRowNumber;
    });
    return columns;
}
