#include "OpenDocument.h"

#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/layers/LoadingOverlay.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"
#include "editor/document/ProjectFiles.h"
#include "store/documents/DocumentLibrary.h"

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
    else if (id == "exit")
        leave();
}

QCoro::Task<> OpenDocument::clearCanvas()
{
    const QPointer self(this);
    const LanguageController &language = shared<LanguageController>();
    const QVariantMap question{{"title", language.translate("editorClearCanvas")},
                               {"message", language.translate("editorClearCanvasConfirm")},
                               {"confirmLabel", language.translate("editorConfirm")},
                               {"destructive", true}};
    const QVariant sure = co_await shared<Layers>().ask("Tessellane.Components/ConfirmDialog", question);
    if (!self || !sure.toBool())
        co_return;
    m_drawing.beginStep();
    for (const EditorLayer &layer : m_drawing.layers())
        m_drawing.changeLayer(layer.id, [](EditorLayer &cleared) { cleared.pixels.clear(); });
    m_drawing.selection().show({});
    m_drawing.endStep();
}

QCoro::Task<> OpenDocument::openExport(QString group)
{
    const QPointer self(this);
    const int page = shared<Router>().pages()->topId();
    const LoadingOverlay overlay(shared<Layers>());
    const auto compose = [document = m_document, drawn = DrawnState::of(m_drawing)] { return drawn.storedIn(document); };
    const PatternDocument document = co_await inBackground(compose);
    if (self && shared<Router>().pages()->topId() == page)
        shared<Router>().push("export", {{"group", group}}, QVariant::fromValue(document));
}

QCoro::Task<> OpenDocument::markFinalized()
{
    const QPointer self(this);
    DocumentLibrary &library = shared<DocumentLibrary>();
    Layers &layers = shared<Layers>();
    const LanguageController &language = shared<LanguageController>();
    if (!co_await saveInFolder() || !self)
        co_return;
    // At once, or a save that starts meanwhile would store the old one again.
    const DesignStage before = std::exchange(m_document.designStage, DesignStage::done);
    try {
        DocumentWorkflow workflow;
        workflow.designStage = DesignStage::done;
        co_await library.changeWorkflow(m_document.id, workflow);
        if (self)
            m_savedSettings.designStage = DesignStage::done;
        layers.showToast(language.translate("workflowStatusUpdated"));
    } catch (const Failure &error) {
        qWarning("The design stage cannot be stored: %s", error.what());
        tellFailure(layers, language, "artworkSaveLocalFailed");
        if (self)
            m_document.designStage = before;
    }
    if (self)
        emit changed();
}
