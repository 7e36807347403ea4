#include "OpenDocument.h"

#include "beads/adaptation/BrandAdaptation.h"
#include "beads/adaptation/OtherBeads.h"
#include "beads/inventory/InventoryController.h"
#include "canvas/layers/StoredLayers.h"
#include "canvas/tools/ToolBox.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"
#include "editor/document/NewDocument.h"
#include "patterns/colors/HexColor.h"
#include "patterns/document/DocumentIds.h"
#include "store/database/DatabaseError.h"
#include "store/documents/DocumentLibrary.h"

#include <QPromise>
#include <QScopeGuard>

using namespace std::chrono_literals;

OpenDocument::OpenDocument(QObject *parent)
    : PageObject(parent)
{
    connect(&m_drawing, &Drawing::sizeChanged, this, &OpenDocument::changed);
    connect(&m_drawing, &Drawing::changeRefused, this, [this](const QString &textKey) {
        shared<Layers>().showToast(shared<LanguageController>().translate(textKey), {{"duration", 4000}});
    });
    m_autosave.setInterval(30s);
    connect(&m_autosave, &QTimer::timeout, this, [this] { runAlone(autosave()); });
}

void OpenDocument::classBegin()
{
    PageObject::classBegin();
    connect(&shared<InventoryController>(), &InventoryController::changed, this, &OpenDocument::changed);
}

QString OpenDocument::title() const
{
    const QString size = QString("%1x%2").arg(m_drawing.size().width()).arg(m_drawing.size().height());
    return m_document.name.isEmpty() ? "规格 " + size : m_document.name + " (" + size + ")";
}

QString OpenDocument::statusText() const
{
    const DocumentWorkflowStage stage = workflowStageOf(m_document.publishState, m_document.designStage);
    return shared<LanguageController>().translate(
        m_document.publishState == PublishState::reviewing
            ? "publishResultReviewing"
            : workflowTextKey(stage, m_document.revision, m_document.publishedRevision));
}

bool OpenDocument::hasOtherBeads() const
{
    const std::optional<BeadBrand> &brand = shared<InventoryController>().state().brand;
    return m_state == Ready && brand && ::hasOtherBeads(m_document, brand->key);
}

void OpenDocument::open(const QString &docId, bool wasFetched)
{
    joinPage();
    runAlone(load(docId, wasFetched));
}

void OpenDocument::openNew(const QVariant &document)
{
    joinPage();
    const PatternDocument ready = readyToDraw(document.value<PatternDocument>(), shared<LanguageController>());
    show(ready, editorLayersOf(ready.frames.first(), ready.colors));
    // What nobody has stored yet would get lost, even if it came with the document.
    for (EditorLayer &layer : m_saved.layers)
        layer.pixels.clear();
    m_recoveryCopy = std::make_unique<RecoveryCopy>(shared<RecoveryCopies>(), m_drawing, m_document);
    if (hasUnsavedWork())
        m_recoveryCopy->update();
}

QCoro::Task<> OpenDocument::load(QString id, bool wasFetched)
{
    const QPointer self(this);
    const int page = shared<Router>().pages()->topId();
    LanguageController &language = shared<LanguageController>();
    QString failure = "Document not found";
    try {
        if (const auto stored = co_await shared<DocumentLibrary>().load(id)) {
            if (!stored->isPossibleSide(stored->width) || !stored->isPossibleSide(stored->height))
                throw Failure(QString("it cannot be %1 x %2 cells large").arg(stored->width).arg(stored->height));
            if (self)
                co_await begin(readyToDraw(*stored, language), wasFetched, page);
            co_return;
        }
    } catch (const Failure &error) {
        qWarning("Document %s cannot be opened: %s", qPrintable(id), error.what());
        failure = language.translate(error.textKey());
    }
    if (!self)
        co_return;
    m_failure = failure;
    m_state = Missing;
    emit stateChanged();
}

QCoro::Task<> OpenDocument::begin(PatternDocument document, bool wasFetched, int page)
{
    const QPointer self(this);
    Router &router = shared<Router>();
    const std::optional<qint64> adaptedAt = document.paletteAdaptedAt;
    if (router.pages()->topId() == page) { // else nobody would see the question
        const auto occasion = wasFetched ? BrandAdaptation::Download : BrandAdaptation::Opening;
        const auto adapted = co_await shared<BrandAdaptation>().adaptWhenNeeded(document, occasion);
        if (!adapted && self && router.pages()->topId() == page)
            leave();
        if (!adapted || !self)
            co_return;
        document = *adapted;
    }
    const auto convert = [document] { return editorLayersOf(document.frames.first(), document.colors); };
    const QList<EditorLayer> layers = co_await inBackground(convert);
    if (!self)
        co_return;
    m_isStored = true;
    show(document, layers);
    m_autosave.start();
    if (document.paletteAdaptedAt != adaptedAt) {
        m_saved = {}; // the library has the old colours still
        co_await saveChanges();
    }
}

void OpenDocument::show(const PatternDocument &document, const QList<EditorLayer> &layers)
{
    m_document = document;
    m_document.frames.first().layers.clear(); // they are in the drawing now
    m_drawing.setColors(document.colors);
    m_drawing.open({document.width, document.height}, layers);
    m_saved = DrawnState::of(m_drawing);
    m_savedSettings = DocumentSettings::of(m_document);
    takeColor();
    m_state = Ready;
    emit stateChanged();
    emit changed();
}

void OpenDocument::takeColor()
{
    const QRgb color = shared<DocumentLibrary>().lastColor(m_document.id);
    const QList<PixelColor> &palette = m_document.colors;
    const auto rgbaOf = [](const PixelColor &entry) { return hexToRgba(entry.color).value_or(neutralColor); };
    const auto last = std::ranges::find(palette, color, rgbaOf);
    if (palette.isEmpty()) {
        shared<ToolBox>().setPaint(color);
    } else {
        const PixelColor &entry = last == palette.end() ? palette.first() : *last;
        shared<ToolBox>().setPaint({entry.code, rgbaOf(entry)});
    }
}

bool OpenDocument::hasUnsavedWork() const
{
    return m_state == Ready
        && (DrawnState::of(m_drawing) != m_saved || DocumentSettings::of(m_document) != m_savedSettings);
}

void OpenDocument::leave() { shared<Router>().back(); }

void OpenDocument::joinPage()
{
    shared<Router>().askBeforeClosing(
        this, [this] { return mayClose(); }, [this] { return hasUnsavedWork(); });
}

QCoro::Task<bool> OpenDocument::mayClose()
{
    const QPointer self(this);
    DocumentLibrary &library = shared<DocumentLibrary>();
    while (self && m_saving.isRunning()) // it may fail
        co_await m_saving;
    if (!self)
        co_return true;
    m_leftUnsaved = DrawnState::of(m_drawing);
    const bool mayLeave = !hasUnsavedWork() || co_await settleUnsavedWork();
    if (!self)
        co_return true;
    if (!mayLeave) {
        m_leftUnsaved = {};
        co_return false;
    }
    if (m_isStored)
        library.rememberColor(m_document.id, shared<ToolBox>().color().rgba());
    if (m_recoveryCopy)
        m_recoveryCopy->remove();
    co_return true;
}

QCoro::Task<bool> OpenDocument::settleUnsavedWork()
{
    const QPointer self(this);
    if (m_savesWhenLeft && co_await saveEverything())
        co_return true;
    if (!self)
        co_return false;
    const QVariantMap question{{"savedAt", m_isStored ? m_document.updatedAt : QVariant()}};
    const QVariant answer = co_await shared<Layers>().ask("Tessellane.Editor/ExitDialog", question);
    if (answer != "save")
        co_return answer == "discard";
    co_return !self || co_await saveEverything();
}

QCoro::Task<bool> OpenDocument::saveEverything()
{
    const QPointer self(this);
    while (self && hasUnsavedWork()) {
        if (!co_await saveInFolder())
            co_return false;
    }
    co_return true;
}

void OpenDocument::save() { runAlone(saveAndTell()); }

QCoro::Task<> OpenDocument::saveAndTell()
{
    const QPointer self(this);
    if (co_await saveInFolder() && self)
        tellSaved();
}

void OpenDocument::tellSaved()
{
    shared<Layers>().showToast(shared<LanguageController>().translate("editorSaved"),
                               {{"duration", 1000}, {"position", "center"}});
}

QCoro::Task<> OpenDocument::saveWithSettings()
{
    const QPointer self(this);
    DocumentLibrary &library = shared<DocumentLibrary>();
    const QVariantMap question{{"name", m_document.name},
                               {"folder", folderToOffer()},
                               {"isDone", m_document.designStage == DesignStage::done},
                               {"publishedAs", m_document.publishState == PublishState::local ? "" : statusText()}};
    const QVariant answer = co_await shared<Layers>().ask("Tessellane.Editor/SaveSettingsDialog", question);
    if (!self || !answer.isValid())
        co_return;
    const QVariantMap settings = answer.toMap();
    const DesignStage stage = settings["isDone"].toBool() ? DesignStage::done : DesignStage::draft;
    DocumentSettings{settings["name"].toString(), settings["folder"].toString(), stage}.applyTo(m_document);
    library.rememberFolder(m_document.category);
    emit changed();
    if (co_await saveChanges() && self)
        tellSaved();
}

QCoro::Task<> OpenDocument::autosave()
{
    // One that waits would save what is drawn until then.
    if (!m_saving.isRunning() && hasUnsavedWork() && DrawnState::of(m_drawing) != m_leftUnsaved)
        co_await saveChanges();
}

QCoro::Task<bool> OpenDocument::saveInFolder()
{
    const QPointer self(this);
    if (m_state != Ready || (!m_isStored && !co_await chooseFolder()) || !self)
        co_return false;
    co_return co_await saveChanges();
}

QString OpenDocument::folderToOffer() const
{
    // What the library keeps outside of its folders is meant to be there.
    const bool isChosen = m_isStored || !m_document.category.isEmpty();
    return isChosen ? m_document.category : shared<DocumentLibrary>().lastFolder();
}

/// False when they cannot be read: that is no reason not to save.
static QCoro::Task<bool> hasFolders(DocumentLibrary &library)
{
    try {
        co_return !(co_await library.folders()).isEmpty();
    } catch (const Failure &error) {
        qWarning("The folders cannot be read: %s", error.what());
        co_return false;
    }
}

QCoro::Task<bool> OpenDocument::chooseFolder()
{
    const QPointer self(this);
    DocumentLibrary &library = shared<DocumentLibrary>();
    Layers &layers = shared<Layers>();
    if (std::exchange(m_isChoosingFolder, true))
        co_return false;
    const auto chosen = qScopeGuard([self] {
        if (self)
            self->m_isChoosingFolder = false;
    });

    const bool hasChoice = co_await hasFolders(library);
    if (!self)
        co_return false;
    if (!hasChoice)
        co_return true;

    const LanguageController &language = shared<LanguageController>();
    const QVariantMap question{{"title", language.translate("librarySaveToFolderTitle")},
                               {"subtitle", language.translate("librarySaveToFolderSubtitle")},
                               {"confirmLabel", language.translate("librarySaveHere")},
                               {"current", folderToOffer()}};
    const QVariant answer = co_await layers.ask("Tessellane.Editor/FolderPickerSheet", question);
    if (!self || !answer.isValid())
        co_return false;
    m_document.category = answer.toString();
    library.rememberFolder(m_document.category);
    co_return true;
}

/// Tells that nothing was stored, and why if the user can do something about it.
static void tellNotSaved(Layers &layers, const LanguageController &language, const std::exception &error)
{
    const auto *failure = dynamic_cast<const DatabaseError *>(&error);
    if (failure && failure->textKey() != "databaseFailed")
        tellFailure(layers, language, *failure, "editorSaveFailed");
    else
        tellFailure(layers, language, "artworkSaveLocalFailed");
}

QCoro::Task<bool> OpenDocument::saveChanges()
{
    const QPointer self(this);
    DocumentLibrary &library = shared<DocumentLibrary>();
    Layers &layers = shared<Layers>();
    const LanguageController &language = shared<LanguageController>();
    while (self && m_saving.isRunning()) // one at a time
        co_await m_saving;
    if (!self)
        co_return false;

    QPromise<void> saving;
    m_saving = saving.future();
    saving.start();
    // The user may draw on meanwhile.
    const DrawnState drawn = DrawnState::of(m_drawing);
    PatternDocument document = m_document;
    document.updatedAt = QDateTime::currentDateTime();
    const int changedRevision = m_isStored ? document.revision++ : document.revision;
    const DocumentSettings known = m_savedSettings;
    std::optional<DocumentSettings> saved;
    try {
        // Another program may have deleted it.
        const bool isSaved = drawn == m_saved && DocumentSettings::of(document) == m_savedSettings;
        if (m_isStored && isSaved && co_await library.has(document.id))
            co_return true;
        const auto compose = [drawn, document] { return drawn.storedIn(document); };
        PatternDocument composed = co_await inBackground(compose);
        saved = co_await library.saveChanged(composed, changedRevision, known);
        if (!saved) {
            // Another program has changed it. Neither version may get lost.
            const QString name = language.translate("layerCopySuffix", {{"name", document.name}});
            document = copyOfDocument(document, newId(), name);
            composed = copyOfDocument(composed, document.id, name);
            co_await library.save(composed);
            saved = DocumentSettings::of(document);
            layers.showToast(language.translate("editorSavedAsCopy", {{"name", name}}), {{"duration", 6000}});
        }
    } catch (const std::exception &error) {
        qWarning("Failed to save document: %s", error.what());
        tellNotSaved(layers, language, error);
        co_return false;
    }
    if (self) {
        if (m_document.id != document.id)
            m_document = document;
        // The library shows the document as well, where it can get another name or folder.
        DocumentSettings::of(m_document).mergedWith(*saved, DocumentSettings::of(document)).applyTo(m_document);
        m_document.updatedAt = document.updatedAt;
        m_document.revision = document.revision;
        m_saved = drawn;
        m_savedSettings = *saved;
        m_isStored = true;
        if (m_recoveryCopy)
            m_recoveryCopy->remove();
        m_recoveryCopy.reset();
        m_autosave.start();
        emit changed();
    }
    co_return true;
}
