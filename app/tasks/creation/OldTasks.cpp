/*
 * Turns the building stage that a document noted itself into a bead task. One function lists the
 * candidates; another takes over a single one in its own transaction and marks it in
 * old_bead_tasks, which the listing leaves out. The task gets an id derived from the document's,
 * and start and end times as its stage demands.
 */
#include "OldTasks.h"

#include "store/documents/StoredDocuments.h"
#include "tasks/creation/TaskPattern.h"

QStringList documentsWithOldTasks(Connection &connection)
{
    return connection.list("SELECT id FROM documents WHERE craft_stage IN ('todo', 'doing', 'done')"
                           " AND doc_type IS NOT 'cloud' AND id NOT IN (SELECT document_id FROM old_bead_tasks)"
                           " AND (SELECT count(*) FROM animation_frames WHERE doc_id = documents.id) < 2"
                           " ORDER BY updated_at DESC",
                           {}, readId);
}

static BeadTaskStatus statusOf(CraftStage stage)
{
    return stage == CraftStage::done ? BeadTaskStatus::done
        : stage == CraftStage::doing ? BeadTaskStatus::doing
                                     : BeadTaskStatus::todo;
}

static void addOldTask(Connection &connection, PatternDocument document, const OldTaskNames &names)
{
    const BeadTaskPattern pattern = taskPatternOf(document);
    if (pattern.colors.isEmpty())
        return;
    if (document.name.isEmpty())
        document.name = names.unnamed;
    BeadTaskSummary task = newTaskOf(document);
    task.id = "task_legacy_" + document.id;
    // The suffix has the form that the task list splits off again: "Cat · 1" is shown with the
    // name "Cat" and the number 1, because sourceArtworkName keeps the plain name.
    task.title += " · 1";
    task.status = statusOf(document.craftStage);
    if (task.status != BeadTaskStatus::todo)
        task.startedAt = task.createdAt;
    if (task.status == BeadTaskStatus::done)
        task.completedAt = task.createdAt;
    if (const QString brand = document.beadBrandKey.value_or(QString()); !brand.startsWith("__skip__")) {
        task.brandKey = brand;
        task.brandName = names.brands.value(brand, brand);
    }
    addBeadTasks(connection, {task}, pattern);
}

void takeOverOldTask(Connection &connection, const QString &documentId, const OldTaskNames &names)
{
    connection.transaction([&] {
        const bool hasTask =
            connection.value("SELECT 1 FROM bead_tasks WHERE source_artwork_doc_id = ?", {documentId}).isValid();
        const auto document = hasTask ? std::nullopt : loadDocument(connection, documentId);
        if (document)
            addOldTask(connection, *document, names);
        // Marks the document even if it has no beads, has a task already or is gone, so that it is
        // not listed again. A Failure from addOldTask skips this line, and the document remains a
        // candidate.
        connection.store("old_bead_tasks", {{"document_id", documentId}});
    });
}
