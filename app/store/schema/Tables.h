#pragma once

// The tables as they are today. Times are milliseconds since 1970, but seconds in the columns create_time and
// update_time. Columns that end in _json, and color_group, pixels and progress_data, hold JSON.

// How far the user is with colouring a published picture.
static constexpr const char *coloringProgress = R"(CREATE TABLE IF NOT EXISTS coloring_progress (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    artwork_id INTEGER NOT NULL UNIQUE,
    title TEXT NOT NULL,
    coloring_preview_url TEXT,
    preview_url TEXT,
    grid_cols INTEGER NOT NULL DEFAULT 0,
    grid_rows INTEGER NOT NULL DEFAULT 0,
    color_count INTEGER NOT NULL DEFAULT 0,
    difficulty INTEGER NOT NULL DEFAULT 0,
    total_cells INTEGER NOT NULL DEFAULT 0,
    filled_cells INTEGER NOT NULL DEFAULT 0,
    progress_data TEXT NOT NULL DEFAULT '{}',
    thumbnail_base64 TEXT,
    started_at INTEGER,
    duration_seconds INTEGER NOT NULL DEFAULT 0,
    challenge_id INTEGER,
    attempt_no INTEGER,
    last_played_at INTEGER NOT NULL,
    created_at INTEGER NOT NULL,
    updated_at INTEGER NOT NULL))";

static constexpr const char *tables[] = {
    // The user's pictures.
    R"(CREATE TABLE IF NOT EXISTS documents (
        id TEXT PRIMARY KEY,
        name TEXT NOT NULL,
        width INTEGER NOT NULL,
        height INTEGER NOT NULL,
        color_group TEXT NOT NULL DEFAULT '[]',
        created_at INTEGER NOT NULL,
        updated_at INTEGER NOT NULL,
        thumbnail TEXT,
        cloud_sync_id TEXT,
        cloud_color_count INTEGER,
        cloud_content_hash TEXT,
        category TEXT NOT NULL DEFAULT '',
        doc_type TEXT NOT NULL DEFAULT 'local',
        artwork_id INTEGER,
        bead_brand_key TEXT,
        palette_adapted_at INTEGER,
        design_stage TEXT NOT NULL DEFAULT 'draft',
        craft_stage TEXT NOT NULL DEFAULT 'none',
        publish_state TEXT NOT NULL DEFAULT 'local',
        source_type TEXT NOT NULL DEFAULT 'original',
        source_artwork_id INTEGER,
        forked_from_id TEXT,
        revision INTEGER NOT NULL DEFAULT 1,
        published_revision INTEGER,
        active_craft_session_id TEXT,
        allow_repost INTEGER NOT NULL DEFAULT 1,
        published_picture TEXT))",

    // References are declared but not enforced: whoever deletes a picture deletes its frames and their layers.
    R"(CREATE TABLE IF NOT EXISTS animation_frames (
        id TEXT PRIMARY KEY,
        doc_id TEXT NOT NULL,
        name TEXT NOT NULL,
        order_index INTEGER NOT NULL DEFAULT 0,
        delay_ms INTEGER NOT NULL DEFAULT 100,
        thumbnail TEXT,
        created_at INTEGER NOT NULL,
        FOREIGN KEY (doc_id) REFERENCES documents (id) ON DELETE CASCADE))",

    R"(CREATE TABLE IF NOT EXISTS layers (
        id TEXT PRIMARY KEY,
        frame_id TEXT NOT NULL,
        name TEXT NOT NULL,
        z_index INTEGER NOT NULL DEFAULT 0,
        is_visible INTEGER NOT NULL DEFAULT 1,
        is_locked INTEGER NOT NULL DEFAULT 0,
        opacity REAL NOT NULL DEFAULT 1.0,
        offset_x INTEGER NOT NULL DEFAULT 0,
        offset_y INTEGER NOT NULL DEFAULT 0,
        pixels TEXT NOT NULL DEFAULT '{}',
        order_index INTEGER NOT NULL DEFAULT 0,
        FOREIGN KEY (frame_id) REFERENCES animation_frames (id) ON DELETE CASCADE))",

    // The folders of the library.
    R"(CREATE TABLE IF NOT EXISTS categories (
        id TEXT PRIMARY KEY,
        name TEXT NOT NULL,
        icon TEXT NOT NULL DEFAULT 'label',
        sort_order INTEGER NOT NULL DEFAULT 0,
        parent_id TEXT))",

    R"(CREATE TABLE IF NOT EXISTS material_categories (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        name TEXT NOT NULL UNIQUE,
        sort INTEGER DEFAULT 0,
        create_time INTEGER DEFAULT (strftime('%s','now'))))",

    R"(CREATE TABLE IF NOT EXISTS pixel_materials (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        name TEXT NOT NULL,
        width INTEGER NOT NULL,
        height INTEGER NOT NULL,
        preview_base64 TEXT NOT NULL,
        pixel_data TEXT NOT NULL,
        category_id INTEGER,
        is_deleted INTEGER DEFAULT 0,
        create_time INTEGER DEFAULT (strftime('%s','now')),
        update_time INTEGER DEFAULT (strftime('%s','now'))))",

    coloringProgress,

    // The beads that the user has, and every change of their number.
    R"(CREATE TABLE IF NOT EXISTS bead_items (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        group_key TEXT NOT NULL DEFAULT '',
        group_name TEXT NOT NULL DEFAULT '',
        code TEXT NOT NULL,
        name TEXT NOT NULL DEFAULT '',
        hex TEXT NOT NULL,
        series TEXT NOT NULL DEFAULT '',
        quantity INTEGER NOT NULL DEFAULT 0,
        pending_quantity INTEGER NOT NULL DEFAULT 0,
        warn_threshold INTEGER NOT NULL DEFAULT 0,
        note TEXT NOT NULL DEFAULT '',
        sort INTEGER NOT NULL DEFAULT 0,
        is_deleted INTEGER NOT NULL DEFAULT 0,
        create_time INTEGER NOT NULL DEFAULT (strftime('%s','now')),
        update_time INTEGER NOT NULL DEFAULT (strftime('%s','now'))))",

    R"(CREATE TABLE IF NOT EXISTS bead_stock_logs (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        bead_id INTEGER NOT NULL,
        bead_code TEXT NOT NULL DEFAULT '',
        change INTEGER NOT NULL DEFAULT 0,
        type TEXT NOT NULL DEFAULT 'adjust',
        remark TEXT NOT NULL DEFAULT '',
        ref_type TEXT NOT NULL DEFAULT '',
        ref_id TEXT NOT NULL DEFAULT '',
        create_time INTEGER NOT NULL DEFAULT (strftime('%s','now'))))",

    // Pictures being made of real beads, each with a copy of the picture and a line per colour.
    R"(CREATE TABLE IF NOT EXISTS bead_task_groups (
        id TEXT PRIMARY KEY,
        name TEXT NOT NULL,
        note TEXT NOT NULL DEFAULT '',
        sort_order INTEGER NOT NULL DEFAULT 0,
        created_at INTEGER NOT NULL,
        updated_at INTEGER NOT NULL))",

    R"(CREATE TABLE IF NOT EXISTS bead_tasks (
        id TEXT PRIMARY KEY,
        source_artwork_doc_id TEXT,
        source_artwork_name TEXT NOT NULL DEFAULT '',
        source_artwork_cloud_id INTEGER,
        source_snapshot_at INTEGER NOT NULL,
        brand_key TEXT NOT NULL DEFAULT '',
        brand_name TEXT NOT NULL DEFAULT '',
        title TEXT NOT NULL DEFAULT '',
        note TEXT NOT NULL DEFAULT '',
        status TEXT NOT NULL DEFAULT 'todo',
        planned_at INTEGER,
        group_id TEXT,
        width INTEGER NOT NULL,
        height INTEGER NOT NULL,
        pixels_json TEXT NOT NULL DEFAULT '{}',
        color_group_json TEXT NOT NULL DEFAULT '[]',
        thumbnail_base64 TEXT,
        total_colors INTEGER NOT NULL DEFAULT 0,
        completed_colors INTEGER NOT NULL DEFAULT 0,
        total_beads INTEGER NOT NULL DEFAULT 0,
        completed_beads INTEGER NOT NULL DEFAULT 0,
        started_at INTEGER,
        completed_at INTEGER,
        work_seconds INTEGER NOT NULL DEFAULT 0,
        timer_started_at INTEGER,
        created_at INTEGER NOT NULL,
        updated_at INTEGER NOT NULL))",

    R"(CREATE TABLE IF NOT EXISTS bead_task_colors (
        id TEXT PRIMARY KEY,
        task_id TEXT NOT NULL,
        color_code TEXT NOT NULL,
        color_hex TEXT NOT NULL DEFAULT '',
        required_count INTEGER NOT NULL DEFAULT 0,
        done_count INTEGER NOT NULL DEFAULT 0,
        is_completed INTEGER NOT NULL DEFAULT 0,
        completed_at INTEGER,
        sort_order INTEGER NOT NULL DEFAULT 0,
        bead_item_id INTEGER,
        stock_deducted INTEGER NOT NULL DEFAULT 0,
        shortage INTEGER NOT NULL DEFAULT 0,
        stock_log_id INTEGER,
        UNIQUE (task_id, color_code)))",

    // The beads to buy.
    R"(CREATE TABLE IF NOT EXISTS restock_items (
        id INTEGER PRIMARY KEY AUTOINCREMENT,
        brand_key TEXT NOT NULL DEFAULT '',
        brand_name TEXT NOT NULL DEFAULT '',
        code TEXT NOT NULL,
        hex TEXT NOT NULL DEFAULT '',
        pack_size INTEGER NOT NULL DEFAULT 1000,
        packs INTEGER NOT NULL DEFAULT 1,
        quantity INTEGER NOT NULL DEFAULT 0,
        note TEXT NOT NULL DEFAULT '',
        create_time INTEGER NOT NULL DEFAULT (strftime('%s','now')),
        update_time INTEGER NOT NULL DEFAULT (strftime('%s','now'))))",

    // What the server knows of pictures and folders, and what it still has to be told.
    R"(CREATE TABLE IF NOT EXISTS sync_entity_state (
        entity_type TEXT NOT NULL,
        entity_id TEXT NOT NULL,
        sync_id TEXT NOT NULL,
        cloud_rev INTEGER NOT NULL DEFAULT 0,
        local_rev INTEGER NOT NULL DEFAULT 0,
        synced_rev INTEGER NOT NULL DEFAULT 0,
        base_hash TEXT,
        state TEXT NOT NULL DEFAULT 'local',
        last_error TEXT,
        synced_at INTEGER,
        updated_at INTEGER NOT NULL,
        PRIMARY KEY (entity_type, entity_id)))",

    R"(CREATE TABLE IF NOT EXISTS sync_tombstone (
        entity_type TEXT NOT NULL,
        sync_id TEXT NOT NULL,
        local_id TEXT,
        deleted_at INTEGER NOT NULL,
        cloud_rev INTEGER NOT NULL DEFAULT 0,
        pushed INTEGER NOT NULL DEFAULT 0,
        PRIMARY KEY (entity_type, sync_id)))",

    R"(CREATE TABLE IF NOT EXISTS sync_meta (
        key TEXT PRIMARY KEY,
        value TEXT))",

    R"(CREATE TABLE IF NOT EXISTS sync_cloud_catalog (
        sync_id TEXT PRIMARY KEY,
        title TEXT NOT NULL DEFAULT '',
        width INTEGER NOT NULL DEFAULT 0,
        height INTEGER NOT NULL DEFAULT 0,
        color_count INTEGER NOT NULL DEFAULT 0,
        size_bytes INTEGER NOT NULL DEFAULT 0,
        content_hash TEXT NOT NULL DEFAULT '',
        cloud_rev INTEGER NOT NULL DEFAULT 0,
        folder_sync_id TEXT,
        preview_url TEXT,
        updated_at INTEGER NOT NULL DEFAULT 0,
        deleted INTEGER NOT NULL DEFAULT 0,
        downloaded INTEGER NOT NULL DEFAULT 0,
        local_doc_id TEXT,
        cached_at INTEGER NOT NULL))",
};

// The colour systems that the user made. The table is no part of the version: other programs neither make nor miss it.
static constexpr const char *colorSystems = R"(CREATE TABLE IF NOT EXISTS color_systems (
    id TEXT PRIMARY KEY,
    name TEXT NOT NULL,
    description TEXT,
    shared_at INTEGER,
    colors TEXT NOT NULL,
    created_at INTEGER NOT NULL))";

// How long the user took for pictures, as long as the server does not know it and he has coloured them anew since. It
// is no part of the version either.
static constexpr const char *coloringResults = R"(CREATE TABLE IF NOT EXISTS coloring_results (
    challenge_id INTEGER PRIMARY KEY,
    artwork_id INTEGER NOT NULL,
    user_uuid TEXT NOT NULL,
    duration_seconds INTEGER NOT NULL))";

// What is painted in each document, found out when somebody asked. It is no part of the version either.
static constexpr const char *documentColors = R"(CREATE TABLE IF NOT EXISTS document_colors (
    document_id TEXT PRIMARY KEY,
    revision INTEGER NOT NULL,
    updated_at INTEGER NOT NULL,
    code_count INTEGER NOT NULL,
    colors TEXT NOT NULL))";

// The documents that noted how far they are built, as before there were bead tasks, and have been made tasks of. It is
// no part of the version either.
static constexpr const char *oldBeadTasks = R"(CREATE TABLE IF NOT EXISTS old_bead_tasks (
    document_id TEXT PRIMARY KEY))";

// What the exchange with the cloud keeps besides: no part of the version either.
static constexpr const char *exchangeTables[] = {
    // The versions sent to which no answer has come: the server may have them.
    R"(CREATE TABLE IF NOT EXISTS sync_sent (
        sync_id TEXT NOT NULL,
        local_rev INTEGER NOT NULL,
        hash TEXT NOT NULL,
        fingerprint TEXT NOT NULL,
        PRIMARY KEY (sync_id, local_rev)))",

    // What the versions of a document say that both sides had last, or that the cloud has instead.
    R"(CREATE TABLE IF NOT EXISTS sync_versions (
        sync_id TEXT NOT NULL,
        hash TEXT NOT NULL,
        name TEXT NOT NULL,
        folder_sync_id TEXT NOT NULL,
        design_stage TEXT NOT NULL,
        drawing TEXT NOT NULL,
        publish_state TEXT NOT NULL,
        artwork_id INTEGER,
        published_revision INTEGER,
        published_picture TEXT,
        is_common INTEGER NOT NULL DEFAULT 0,
        PRIMARY KEY (sync_id, hash)))",

    // The fingerprints of what is drawn in the documents here, found out when somebody asked.
    R"(CREATE TABLE IF NOT EXISTS sync_drawings (
        document_id TEXT PRIMARY KEY,
        revision INTEGER NOT NULL,
        updated_at INTEGER NOT NULL,
        drawing TEXT NOT NULL))",

    // The rows of sync_entity_state and sync_tombstone that belong to the clouds of other users of this library.
    R"(CREATE TABLE IF NOT EXISTS sync_states_aside (
        user_uuid TEXT NOT NULL,
        entity_type TEXT NOT NULL,
        entity_id TEXT NOT NULL,
        sync_id TEXT NOT NULL,
        cloud_rev INTEGER NOT NULL,
        local_rev INTEGER NOT NULL,
        synced_rev INTEGER NOT NULL,
        base_hash TEXT,
        state TEXT NOT NULL,
        last_error TEXT,
        synced_at INTEGER,
        updated_at INTEGER NOT NULL,
        PRIMARY KEY (entity_type, entity_id, user_uuid)))",

    R"(CREATE TABLE IF NOT EXISTS sync_tombstones_aside (
        user_uuid TEXT NOT NULL,
        entity_type TEXT NOT NULL,
        sync_id TEXT NOT NULL,
        local_id TEXT,
        deleted_at INTEGER NOT NULL,
        cloud_rev INTEGER NOT NULL,
        pushed INTEGER NOT NULL,
        PRIMARY KEY (user_uuid, entity_type, sync_id)))",
};

static constexpr const char *indexes[] = {
    "CREATE INDEX IF NOT EXISTS idx_documents_category ON documents (category)",
    "CREATE INDEX IF NOT EXISTS idx_animation_frames_doc_id ON animation_frames (doc_id)",
    "CREATE INDEX IF NOT EXISTS idx_layers_frame_id ON layers (frame_id)",
    "CREATE INDEX IF NOT EXISTS idx_categories_parent ON categories (parent_id)",
    "CREATE INDEX IF NOT EXISTS idx_materials_category ON pixel_materials (category_id)",
    "CREATE INDEX IF NOT EXISTS idx_materials_deleted ON pixel_materials (is_deleted)",
    "CREATE INDEX IF NOT EXISTS idx_coloring_progress_last_played ON coloring_progress (last_played_at DESC)",
    "CREATE UNIQUE INDEX IF NOT EXISTS idx_bead_items_group_code ON bead_items (group_key, code)",
    "CREATE INDEX IF NOT EXISTS idx_bead_items_group ON bead_items (group_key)",
    "CREATE INDEX IF NOT EXISTS idx_bead_items_deleted ON bead_items (is_deleted)",
    "CREATE INDEX IF NOT EXISTS idx_bead_stock_logs_bead_id ON bead_stock_logs (bead_id)",
    "CREATE INDEX IF NOT EXISTS idx_bead_tasks_source_artwork ON bead_tasks (source_artwork_doc_id, created_at DESC)",
    "CREATE INDEX IF NOT EXISTS idx_bead_tasks_status ON bead_tasks (status, updated_at DESC)",
    "CREATE INDEX IF NOT EXISTS idx_bead_tasks_group ON bead_tasks (group_id, updated_at DESC)",
    "CREATE INDEX IF NOT EXISTS idx_bead_task_colors_task ON bead_task_colors (task_id, sort_order)",
    "CREATE UNIQUE INDEX IF NOT EXISTS idx_restock_items_brand_code ON restock_items (brand_key, code)",
    "CREATE UNIQUE INDEX IF NOT EXISTS uk_sync_state_sync ON sync_entity_state (entity_type, sync_id)",
    "CREATE INDEX IF NOT EXISTS idx_sync_state_lookup ON sync_entity_state (entity_type, state)",
    "CREATE INDEX IF NOT EXISTS idx_cloud_catalog_folder ON sync_cloud_catalog (folder_sync_id)",
    "CREATE INDEX IF NOT EXISTS idx_cloud_catalog_downloaded ON sync_cloud_catalog (downloaded, deleted)",
};

// They hold all that long lists show or sum up, so that these need not pass over whole rows. They are no part of the
// version: other programs neither make nor miss them.
static constexpr const char *listIndexes[] = {
    "DROP INDEX IF EXISTS idx_documents_list",
    "CREATE INDEX IF NOT EXISTS idx_documents_summaries ON documents (updated_at DESC, id, name, width, height,"
    " created_at, category, doc_type, artwork_id, bead_brand_key, cloud_color_count, design_stage, publish_state,"
    " source_type, revision, published_revision, published_picture, allow_repost)",
    "CREATE INDEX IF NOT EXISTS idx_crafted ON documents (updated_at) WHERE craft_stage IN ('todo', 'doing', 'done')",
    "CREATE INDEX IF NOT EXISTS idx_bead_tasks_list ON bead_tasks (updated_at DESC, id, title, note, group_id,"
    " source_artwork_doc_id, source_artwork_name, source_artwork_cloud_id, brand_key, brand_name, width, height,"
    " total_colors, completed_colors, total_beads, completed_beads, planned_at, started_at, completed_at, work_seconds,"
    " timer_started_at, created_at, status)",
    "CREATE INDEX IF NOT EXISTS idx_bead_stock_logs_sums ON bead_stock_logs (bead_id, type, change)",
    "CREATE INDEX IF NOT EXISTS idx_bead_stock_logs_time ON bead_stock_logs (create_time, id)",
    "CREATE INDEX IF NOT EXISTS idx_coloring_progress_list ON coloring_progress (last_played_at DESC, artwork_id,"
    " title, coloring_preview_url, preview_url, grid_cols, grid_rows, color_count, difficulty, total_cells,"
    " filled_cells, started_at, duration_seconds, challenge_id, attempt_no, created_at, updated_at)",
    "CREATE INDEX IF NOT EXISTS idx_coloring_finished_list ON coloring_finished (last_played_at DESC, artwork_id,"
    " title, coloring_preview_url, preview_url, grid_cols, grid_rows, color_count, difficulty, total_cells,"
    " filled_cells, started_at, duration_seconds, challenge_id, attempt_no, created_at, updated_at)",
};
