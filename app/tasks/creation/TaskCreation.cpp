/*
 * Leads the user from a chosen pattern to new tasks, and turns old building stages into tasks. The
 * dialogues are coroutines that can outlive the page or this object, so they check after waiting
 * whether to go on. Questions and messages go through m_layers, changes of page through m_router,
 * and work on the stored tasks through m_tasks.
 */
#include "TaskCreation.h"

#include "beads/systems/BeadBrand.h"
#include "beads/systems/ColorSystems.h"
#include "components/layers/Confirmation.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/navigation/StillHere.h"
#include "components/texts/LanguageController.h"
#include "library/actions/LibraryActions.h"
#include "store/documents/DocumentList.h"
#include "tasks/creation/OldTasks.h"
#include "tasks/records/BeadTasks.h"

TaskCreation::TaskCreation(BeadTasks &tasks, LibraryActions &library, Router &router, Layers &layers,
                           const ColorSystems &systems)
    : m_tasks(tasks)
    , m_library(library)
    , m_router(router)
    , m_layers(layers)
    , m_systems(systems)
{
}

void TaskCreation::createFromLibrary() { runTelling(m_layers, choosePattern()); }

QCoro::Task<> TaskCreation::choosePattern()
{
    // Asked again after the waits below: a user who has left meanwhile must not be pulled to
    // another page.
    const StillHere isAwaited(m_router, this);
    const QList<DocumentSummary> documents = co_await m_tasks.read(openableDocuments, DocumentKind::buildable);
    if (!isAwaited())
        co_return;
    if (documents.isEmpty()) {
        const bool makesOne = co_await confirm(
            m_layers, "beadTaskFromArtwork", m_layers.language().translate("beadTaskNoArtworks"), "createCanvasTitle");
        if (makesOne && isAwaited())
            m_router.push("createCanvas");
        co_return;
    }
    const QVariantMap question{{"titleKey", "beadTaskSelectArtwork"}, {"finishedFirst", true}};
    const QVariant chosen = co_await m_layers.ask("Tessellane.Tasks/DocumentPickerSheet", question);
    if (!chosen.isValid() || !isAwaited())
        co_return;
    if (co_await m_library.haveContent({chosen.toString()}) && isAwaited())
        m_router.push("beadTaskCreate", {{"docId", chosen.toString()}});
}

void TaskCreation::offerStart(const QStringList &taskIds)
{
    // Goes out before the question, so that a list that listens can bring the new task into view
    // while the user decides.
    emit created(taskIds);
    if (taskIds.size() == 1)
        runAlone(askWhetherToStart(taskIds.first()));
    else
        m_layers.tell("beadTaskCreatedToast", {{"count", taskIds.size()}});
}

// Takes the id by value, since a reference into the caller's list could dangle once the coroutine
// is suspended.
QCoro::Task<> TaskCreation::askWhetherToStart(QString taskId)
{
    const QPointer self(this);
    const bool isWanted = co_await confirm(m_layers, "beadTaskCreated",
                                           m_layers.language().translate("beadTaskStartNowPrompt"), "beadTaskStart");
    if (!self)
        co_return;
    if (isWanted)
        m_router.push("toolBeads", {{"taskId", taskId}});
    else
        m_layers.tell("beadTaskCreated");
}

QCoro::Task<> TaskCreation::takeOverOldTasks()
{
    const QPointer self(this);
    const QStringList ids = co_await m_tasks.read(documentsWithOldTasks);
    if (!self || ids.isEmpty())
        co_return;
    OldTaskNames names{m_layers.language().patternName({}), {}};
    // Both loops map a brand's key to its name. A key that is in neither source later serves as
    // the name itself.
    for (const ColorSystemManifestEntry &system : m_systems.loadColorSystemManifest())
        names.brands.insert(system.id, system.name);
    for (const CustomColorSystem &system : m_systems.customSystems().systems())
        names.brands.insert(customBrand(system.id, system.name).key, system.name);
    for (const QString &id : ids) { // one by one, as the user has things to look up meanwhile
        // The change below suspends, and this object may be gone when the loop resumes.
        if (!self)
            co_return;
        // Caught for each document, so that one that cannot be converted, such as one with
        // impossible sides, does not keep the others from their turn.
        try {
            co_await m_tasks.change(takeOverOldTask, id, names);
        } catch (const Failure &failure) {
            qWarning("An old bead task stays as it was: %s", failure.what());
        }
    }
}
