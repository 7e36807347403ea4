/*
 * Prepares a pattern for making bead tasks and then creates them. open() starts prepare(), which
 * ends in the stage Ready, OtherBeads or Refused and fills the pattern, picture and brand that
 * belong to it. create() builds the tasks from these members, stores them together with the
 * document, and finish() reports them and offers to start.
 */
#include "NewTasks.h"

#include "api/telemetry/BehaviorLog.h"
#include "api/telemetry/RewardEvents.h"
#include "beads/inventory/InventoryController.h"
#include "beads/palette/EditorPalette.h"
#include "components/texts/LanguageController.h"
#include "core/pictures/Thumbnail.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"
#include "patterns/colors/ColorUsage.h"
#include "store/documents/DocumentLibrary.h"
#include "tasks/creation/TaskCreation.h"
#include "tasks/creation/TaskPattern.h"
#include "tasks/records/BeadTasks.h"

static constexpr int mostAtOnce = 99;
static constexpr int mostCodesNamed = 5;

void NewTasks::classBegin()
{
    PageObject::classBegin();
    m_groups.follow(shared<BeadTasks>());
}

QCoro::Task<QList<BeadTaskGroup>> NewTasks::loadGroups() { return shared<BeadTasks>().read(beadTaskGroups); }

void NewTasks::open(const QString &docId, const QVariant &document)
{
    m_document = document.value<PatternDocument>();
    // A document that is handed over wins: the id is dropped and nothing is loaded from the
    // library.
    runAlone(start(document.isValid() ? QString() : docId));
}

QCoro::Task<> NewTasks::start(QString docId)
{
    const QPointer self(this);
    try {
        co_await prepare(docId);
    } catch (const Failure &failure) {
        if (!self)
            co_return;
        qInfo("No bead task can be made: %s", failure.what());
        // Every Failure from prepare() ends here, so the page shows a reason instead of staying
        // without a stage.
        m_stage = Refused;
        m_refusal = failure.textKey();
    }
    if (self)
        emit changed();
}

/// The codes of the colours that a colour system lacks.
static QStringList codesNotIn(const QList<PixelColor> &system, const QList<PixelColor> &colors)
{
    QSet<QString> known;
    // Both sides are normalised, so that different spellings of one code count as the same.
    for (const PixelColor &color : system)
        known += normalizeColorKey(color.code);
    QStringList unknown;
    for (const PixelColor &color : colors) {
        if (!known.contains(normalizeColorKey(color.code)))
            unknown += color.code;
    }
    return unknown;
}

QCoro::Task<> NewTasks::prepare(QString docId)
{
    const QPointer self(this);
    if (!docId.isEmpty()) {
        const auto document = co_await shared<DocumentLibrary>().load(docId);
        if (!self)
            co_return;
        if (!document)
            throw Failure("no document " + docId, "libraryWorkGone");
        m_document = *document;
    }
    if (m_document.frames.size() > 1)
        throw Failure("it is an animation", "beadTaskNotStatic");
    m_document.name = shared<LanguageController>().patternName(m_document.name);
    // Works on a copy of the document, so the background task does not depend on this page staying
    // alive.
    const BeadTaskPattern pattern = co_await inBackground([document = m_document] { return taskPatternOf(document); });
    const QImage picture = co_await decodeThumbnail(pattern.thumbnail);
    if (self)
        co_await m_groups.load();
    if (!self)
        co_return;
    if (pattern.colors.isEmpty())
        throw Failure("it is empty", "beadTaskEmptyArtwork");
    // Set only after the last co_await and all checks, so a refused or abandoned preparation
    // leaves no half-filled pattern.
    m_pattern = pattern;
    m_picture = picture;
    m_brand = shared<InventoryController>().activeBrand();

    const QList<PixelColor> beads = shared<ColorSystems>().systemPalette(m_brand.key);
    const QStringList unknown = codesNotIn(beads, pattern.colors);
    const bool hasBrand = m_document.beadBrandKey == m_brand.key;
    // The codes are named only if the document was made for the active brand. Of 7 unknown codes
    // the first 5 are listed.
    if (hasBrand)
        m_unknownCodes = unknown.mid(0, mostCodesNamed).join(", ");
    // There are two ways to be Ready: the document has the active brand and all its codes are
    // known, or belongsToSystem() accepts its colours whatever the brand. Otherwise the stage is
    // OtherBeads.
    m_stage = (hasBrand && unknown.isEmpty()) || belongsToSystem(pattern.colors, beads) ? Ready : OtherBeads;
}

static BeadTaskGroup groupNamed(Connection &connection, const QString &name, const QString &note)
{
    for (const BeadTaskGroup &group : beadTaskGroups(connection)) {
        // Case and outer spaces do not count, so " Gifts " finds a group "gifts". That group is
        // returned as it is, and the new note is not used.
        if (group.name.compare(name.trimmed(), Qt::CaseInsensitive) == 0)
            return group;
    }
    return addTaskGroup(connection, name, note);
}

void NewTasks::addGroup(const QString &name, const QString &note)
{
    m_addingGroup.run([=, this] { return shared<BeadTasks>().change(groupNamed, name, note); },
                      [this](const BeadTaskGroup &group) { emit addedGroup(group.id); });
}

/// Their times tell copies apart, and in which order they were made.
static QList<BeadTaskSummary> copiesOf(const BeadTaskSummary &task, int count)
{
    const qint64 first = task.createdAt.toMSecsSinceEpoch();
    QList<BeadTaskSummary> copies;
    for (int i = 0; i < count; ++i) {
        BeadTaskSummary copy = task;
        // With a first time of 1700000000000 ms, the copy with i = 2 gets the id
        // "task_1700000000002000_2" and a time 2 ms after the first.
        copy.id = QString("task_%1_%2").arg((first + i) * 1000).arg(i);
        copy.createdAt = copy.updatedAt = task.createdAt.addMSecs(i);
        copies += copy;
    }
    return copies;
}

/// Whoever makes it of beads has finished its design.
static void addWithDocument(Connection &connection, const PatternDocument &document,
                            const QList<BeadTaskSummary> &tasks, const BeadTaskPattern &pattern)
{
    // A document already in the library is not written again. A new one has to be saved before it
    // is finalized and tasks are added for it.
    if (!hasDocument(connection, document.id))
        saveDocument(connection, document);
    finalizeDocuments(connection, {document.id});
    addBeadTasks(connection, tasks, pattern);
}

void NewTasks::create(int count, const QString &title, const QString &note, const QDateTime &plannedAt,
                      const QString &groupId)
{
    BeadTaskSummary task = newTaskOf(m_document);
    // An empty title, an invalid date or an empty group id leaves what newTaskOf() has set.
    if (const QString trimmed = title.trimmed(); !trimmed.isEmpty())
        task.title = trimmed;
    task.note = note.trimmed();
    if (plannedAt.isValid())
        task.plannedAt = plannedAt;
    if (!groupId.isEmpty())
        task.groupId = groupId;
    task.brandKey = m_brand.key;
    task.brandName = m_brand.name;
    // A count of 0 still makes one task, and 150 makes 99.
    const QList<BeadTaskSummary> tasks = copiesOf(task, std::clamp(count, 1, mostAtOnce));
    creating->run([=, this] { return shared<BeadTasks>().change(addWithDocument, m_document, tasks, m_pattern); },
                  [=, this] { finish(tasks); });
}

void NewTasks::finish(const QList<BeadTaskSummary> &tasks)
{
    QStringList ids;
    QStringList titles;
    for (const BeadTaskSummary &task : tasks) {
        ids += task.id;
        titles += QString("%1 (%2x%3)").arg(task.title).arg(task.width).arg(task.height);
    }
    shared<RewardEvents>().reportTaskEvent("beginner_create_task");
    shared<BehaviorLog>().logUserBehavior("创建拼豆任务", titles.join("、"));
    // Fetched before the signal that closes the page; after it only this reference and the local
    // ids are used.
    auto &creation = shared<TaskCreation>();
    emit created(ids); // closes the page
    creation.offerStart(ids);
}
