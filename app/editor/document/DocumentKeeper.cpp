/*
 * Compares the drawing and the document's settings with what was last saved, and saves on demand
 * or by a timer. beginStored or beginNew sets the point of comparison. Saves run one after
 * another, each working on a snapshot, and one that meets a foreign change in the library stores a
 * copy instead. Since the keeper or the library may go during a co_await, the coroutines check
 * QPointers before they use them again.
 */
#include "DocumentKeeper.h"

#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/sharing/FollowChanges.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"
#include "patterns/document/DocumentIds.h"
#include "store/database/DatabaseError.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"
#include "store/documents/DocumentPublication.h"

#include <QPromise>

using namespace std::chrono_literals;

DocumentKeeper::DocumentKeeper(PatternDocument &document, const Drawing &drawing, DocumentLibrary &library,
                               RecoveryCopies &copies, Layers &layers, QObject *parent)
    : QObject(parent)
    , m_document(document)
    , m_drawing(drawing)
    , m_library(library)
    , m_layers(layers)
    , m_recoveryCopy(copies, drawing, document, [this] { return hasUnsavedWork(); })
{
    connect(&m_recoveryCopy, &RecoveryCopy::failed, this, [this, &copies] {
        if (!m_isStored) // else the next save by itself tells it, if that fails, too
            copies.tellNotWritten();
    });
    // Only beginStored and a successful save start the timer, so a new document is not saved by
    // itself before its first save.
    m_autosave.setInterval(30s);
    connect(&m_autosave, &QTimer::timeout, this, [this] { runAlone(autosave()); });
    followChanges(m_library, this, [this] { return followPublication(); });
}

void DocumentKeeper::beginStored(const DocumentVersion &version)
{
    m_isStored = true;
    m_savedVersion = version;
    m_saved = DrawnState::of(m_drawing);
    m_savedSettings = DocumentSettings::of(m_document);
    m_autosave.start();
    runAlone(followPublication()); // the user may have looked at other colours for long
}

void DocumentKeeper::beginNew(bool isInFile)
{
    m_savedVersion.revision = m_document.revision;
    m_saved = DrawnState::of(m_drawing);
    m_savedSettings = DocumentSettings::of(m_document);
    // What nobody has stored yet would get lost, even if it came with the document.
    if (!isInFile) {
        // Layers without their cells differ from the drawing as soon as it has any, so a filled
        // new document counts as unsaved while a blank one does not.
        for (EditorLayer &layer : m_saved.layers)
            layer.pixels.clear();
    }
    m_recoveryCopy.update();
}

void DocumentKeeper::noteNewColors()
{
    // An empty state differs from the drawing, so hasUnsavedWork holds until the next save, even
    // if nobody draws.
    m_saved = {}; // the library has the old ones still
    m_recoveryCopy.update();
}

bool DocumentKeeper::hasUnsavedWork() const
{
    return DrawnState::of(m_drawing) != m_saved || DocumentSettings::of(m_document) != m_savedSettings;
}

QCoro::Task<> DocumentKeeper::pause()
{
    const QPointer self(this);
    // Asks again after each wait, as another waiting save may have started first.
    while (self && m_saving.isRunning()) // it may fail
        co_await m_saving;
    // autosave skips exactly this state; one more changed cell makes it save again.
    if (self)
        m_leftUnsaved = DrawnState::of(m_drawing);
}

QCoro::Task<> DocumentKeeper::autosave()
{
    // One that waits would save what is drawn until then.
    if (!m_saving.isRunning() && hasUnsavedWork() && DrawnState::of(m_drawing) != m_leftUnsaved)
        co_await save();
}

QCoro::Task<> DocumentKeeper::followPublication()
{
    const QPointer self(this);
    const QString id = m_document.id;
    const QList<DocumentSummary> stored = co_await m_library.read(summariesOf, QStringList(id));
    // The id changes when a save ends as a copy, and the answer would then belong to the other
    // document.
    if (!self || stored.isEmpty() || id != m_document.id)
        co_return;
    const auto publication = DocumentPublication::of(stored.first());
    // Stops here when nothing differs, so that changed is not emitted for nothing.
    if (publication == DocumentPublication::of(m_document))
        co_return;
    publication.applyTo(m_document);
    emit changed();
}

/// Tells that nothing was stored, and why if the user can do something about it.
static void tellNotSaved(Layers &layers, const std::exception &error)
{
    const auto *failure = dynamic_cast<const DatabaseError *>(&error);
    // A general database failure gets the plain message, as do errors of other types.
    if (failure && failure->textKey() != "databaseFailed")
        tellFailure(layers, *failure, "editorSaveFailed");
    else
        tellFailure(layers, "artworkSaveLocalFailed");
}

QCoro::Task<bool> DocumentKeeper::save()
{
    const QPointer self(this);
    DocumentLibrary &library = m_library;
    const QPointer there(&library);
    Layers &layers = m_layers;
    while (self && m_saving.isRunning()) // one at a time
        co_await m_saving;
    if (!self)
        co_return false;

    // The promise is a local of the coroutine, so every way out, failures included, ends the
    // future and lets the next save go on.
    QPromise<void> saving;
    m_saving = saving.future();
    // No co_await may come between the loop above and this line, or two saves could start at once.
    saving.start();
    // The user may draw on meanwhile.
    const DrawnState drawn = DrawnState::of(m_drawing);
    PatternDocument document = m_document;
    document.updatedAt = QDateTime::currentDateTime();
    // A stored document at revision 7 is written as 8, while a new one keeps the revision it has.
    if (m_isStored)
        ++document.revision;
    // Copied before the next co_await, because the members may be gone after it.
    const DocumentVersion drawnIn = m_savedVersion;
    const DocumentSettings known = m_savedSettings;
    std::optional<DocumentSettings> saved;
    try {
        // Another program may have deleted it.
        const bool isSaved = drawn == m_saved && DocumentSettings::of(document) == m_savedSettings;
        // Nothing to write if the state is the saved one and the library still has the document;
        // if it was deleted there, it is written again.
        if (m_isStored && isSaved && co_await library.has(document.id))
            co_return true;
        const auto compose = [drawn, document] { return drawn.storedIn(document); };
        PatternDocument composed = co_await inBackground(compose);
        if (there)
            saved = co_await library.saveChanged(composed, drawnIn, known);
        // Has to come before the test of saved, which is also empty when the library is gone and
        // would look like a conflict.
        if (!there) // the program has ended
            co_return false;
        if (!saved) {
            // Another program has changed it. Neither version may get lost.
            const QString name = layers.language().translate("layerCopySuffix", {{"name", document.name}});
            document = copyOfDocument(document, newId(), name);
            // Both get the same new id: composed is what the library stores, document is what the
            // open one becomes below.
            composed = copyOfDocument(composed, document.id, name);
            co_await library.save(composed);
            if (!there)
                co_return true;
            saved = DocumentSettings::of(document);
            layers.tell("editorSavedAsCopy", {{"name", name}}, {{"duration", 6000}});
        }
    } catch (const std::exception &error) {
        qWarning("Failed to save document: %s", error.what());
        if (there)
            tellNotSaved(layers, error);
        co_return false;
    }
    if (self) {
        // Only a copy has another id, and then the whole document is taken over. Otherwise just
        // the settings, the time and the revision change.
        if (m_document.id != document.id)
            m_document = document;
        // The library shows the document as well, where it can get another name or folder.
        DocumentSettings::of(m_document).mergedWith(*saved, DocumentSettings::of(document)).applyTo(m_document);
        m_document.updatedAt = document.updatedAt;
        m_document.revision = document.revision;
        m_savedVersion = DocumentVersion::of(document);
        // The snapshot, not the present drawing: cells drawn during the save must still count as
        // unsaved.
        m_saved = drawn;
        m_savedSettings = *saved;
        m_isStored = true;
        m_recoveryCopy.remove();
        // The recovery copy just removed is needed again if the user drew on meanwhile.
        if (hasUnsavedWork())
            m_recoveryCopy.update();
        // Starting a running timer again makes the next autosave come 30 seconds after this save.
        m_autosave.start();
        emit changed();
    }
    co_return true;
}

QCoro::Task<bool> DocumentKeeper::markDone()
{
    const QPointer self(this);
    const QPointer layers(&m_layers);
    // At once, or a save that starts meanwhile would store the old one again.
    const DesignStage before = std::exchange(m_document.designStage, DesignStage::done);
    bool isStored = true;
    try {
        DocumentWorkflow workflow;
        workflow.designStage = DesignStage::done;
        co_await m_library.changeWorkflow(m_document.id, workflow);
    } catch (const Failure &error) {
        qWarning("The design stage cannot be stored: %s", error.what());
        if (layers)
            tellFailure(*layers, "artworkSaveLocalFailed");
        isStored = false;
    }
    if (!self)
        co_return isStored;
    // The library has the stage now, so it must not count as unsaved work; after a failure the old
    // stage returns instead.
    if (isStored)
        m_savedSettings.designStage = DesignStage::done;
    else
        m_document.designStage = before;
    emit changed();
    co_return isStored;
}
