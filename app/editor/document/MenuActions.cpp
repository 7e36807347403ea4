/*
 * Maps the ids of the menu to actions on the open document and ignores them until it is ready.
 * Those that wait for the user, a save or background work are coroutines; after the wait they
 * check that the document or its page is still there before they go on.
 */
#include "OpenDocument.h"

#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/layers/LoadingOverlay.h"
#include "components/navigation/StillHere.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"
#include "editor/document/ProjectFiles.h"

// What the menu of the document does.

void OpenDocument::runMenuAction(const QString &id)
{
    if (m_state != Ready)
        return;
    if (id == "save")
        save();
    else if (id == "save_settings")
        runAlone(saveWithSettings());
    else if (id == "export_pxa")
        shared<ProjectFiles>().save(m_document, m_drawing);
    else if (id == "export_image" || id == "export_animation" || id == "export_blueprint")
        runAlone(openExport(id.section('_', 1)));
    else if (id == "open_pxa")
        shared<ProjectFiles>().choose();
    else if (id == "clear")
        runAlone(clearCanvas());
    else if (id == "mark_finalized")
        runAlone(markFinalized());
    else if (id == "save_publish")
        runAlone(saveAndPublish());
    else if (id == "exit")
        leave();
}

QCoro::Task<> OpenDocument::clearCanvas()
{
    const QPointer self(this);
    const LanguageController &language = shared<LanguageController>();
    const QString message = language.translate("editorClearCanvasConfirm");
    const bool isSure =
        co_await confirm(shared<Layers>(), "editorClearCanvas", message, "editorClear", Confirmation::Destructive);
    if (!self || !isSure)
        co_return;
    // One step around all layers and the selection, so that clearing counts as a single change of
    // the drawing.
    m_drawing.beginStep();
    // Goes through a copy of the list, since changeLayer alters the layers during the loop.
    for (const EditorLayer &layer : QList(m_drawing.layers()))
        m_drawing.changeLayer(layer.id, [](EditorLayer &cleared) { cleared.pixels.clear(); });
    m_drawing.selection().show({});
    m_drawing.endStep();
}

// The group is taken by value: the caller passes a temporary, and a reference would dangle after
// the first co_await.
QCoro::Task<> OpenDocument::openExport(QString group)
{
    const StillHere isAwaited(shared<Router>(), this);
    const LoadingOverlay overlay(shared<Layers>(), LoadingOverlay::MustWait, "exportDialogExporting");
    // Composes from the drawing as it is now, so unsaved work is exported too; the captured copies
    // let it run on another thread.
    const auto compose = [document = m_document, drawn = DrawnState::of(m_drawing)] {
        return drawn.storedIn(document);
    };
    const PatternDocument document = co_await inBackground(compose);
    if (isAwaited())
        shared<Router>().push("export", {{"group", group}}, QVariant::fromValue(document));
}

QCoro::Task<> OpenDocument::markFinalized()
{
    const QPointer self(this);
    const QPointer layers(&shared<Layers>());
    // The order matters: markDone needs a stored document, and self is checked before m_keeper is
    // used. A failed or declined step ends the chain without the message.
    if (co_await saveInFolder() && self && co_await m_keeper->markDone() && layers)
        layers->tell("workflowStatusUpdated");
}

QCoro::Task<> OpenDocument::saveAndPublish()
{
    const StillHere isAwaited(shared<Router>(), this);
    if (co_await saveEverything() && isAwaited())
        shared<Router>().push("publish", {{"docId", m_document.id}});
}
