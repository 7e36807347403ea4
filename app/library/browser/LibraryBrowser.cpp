#include "LibraryBrowser.h"

#include "beads/adaptation/OtherBeads.h"
#include "beads/inventory/InventoryController.h"
#include "components/texts/LanguageController.h"
#include "core/settings/Preferences.h"
#include "core/tasks/RunAlone.h"
#include "library/actions/LibraryActions.h"
#include "store/database/Database.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentList.h"
#include "store/folders/LibraryFolders.h"

#include <QElapsedTimer>
#include <QScopeGuard>

static const QString sortKey = QStringLiteral("library_sort_mode");
static const QString folderKey = QStringLiteral("library_last_folder_id");

void LibraryBrowser::classBegin()
{
    LibraryScope::classBegin();
    const Preferences &preferences = shared<Preferences>();
    m_query.sort = valueNamed<LibrarySort>(preferences.text(sortKey).value_or(QString())).value_or(LibrarySort{});
    m_query.folder = preferences.text(folderKey).value_or(QString());
    const auto &documents = shared<DocumentLibrary>();
    connect(&documents, &DocumentLibrary::changed, this, [this] { ++m_changes; });
    m_entries.follow(documents);
    const auto &actions = shared<LibraryActions>();
    connect(&actions, &LibraryActions::finished, this, [this](const QStringList &docIds) {
        if (QSet(docIds.begin(), docIds.end()).contains(m_selected)) // the choice has served
            endSelection();
    });
    connect(&actions, &LibraryActions::madeFolder, this, [this](const QString &parentId) {
        if (m_query.isSearch()) // which would hide the new folder
            openFolder(parentId);
    });
    InventoryController &inventory = shared<InventoryController>();
    connect(&inventory, &InventoryController::changed, this, &LibraryBrowser::changed);
    runAlone(inventory.restoreActiveBrand());
    runAlone(m_entries.load()); // while the page is still being built
}

bool LibraryBrowser::hasOtherBeads() const
{
    const QString brandKey = shared<InventoryController>().brandKey();
    return std::ranges::any_of(m_library.documents,
                               [&](const DocumentSummary &document) { return ::hasOtherBeads(document, brandKey); });
}

QCoro::Task<QList<LibraryEntry>> LibraryBrowser::load(int most)
{
    const QPointer self(this);
    if (m_knownChanges != m_changes)
        co_await readLibrary();
    if (!self)
        co_return {};
    m_query.unnamed = shared<LanguageController>().patternName({});
    LibraryQuery::Answer answer = m_query.answer(m_library, m_painted, most);
    for (LibraryEntry &entry : answer.entries)
        entry.isSelected = m_selected.contains(entry.id);
    m_counts = answer.counts;
    m_workCountHere = answer.workCount;
    m_choosable = answer.choosable;
    emit changed();
    co_return answer.entries;
}

QCoro::Task<> LibraryBrowser::readLibrary()
{
    const QPointer self(this);
    const int changes = m_changes;
    auto &library = shared<DocumentLibrary>();
    const LibraryContent content = co_await library.read([](Connection &connection) {
        return LibraryContent{FolderIndex(libraryFolders(connection)), documentSummaries(connection)};
    });
    if (!self || m_knownChanges >= changes)
        co_return;
    takeOver(content);
    m_knownChanges = changes;
    runAlone(findColors());
}

void LibraryBrowser::takeOver(const LibraryContent &library)
{
    if (m_isSelecting)
        dropFromSelection(library.documents);
    // Whoever deletes the folder that is open, or one above it, goes on beside it.
    QString folder = m_query.folder;
    while (!folder.isEmpty() && !library.folders.has(folder))
        folder = m_library.folders.parentOf(folder);
    m_library = library;
    if (folder != m_query.folder)
        enter(folder);
    emit colorsChanged();
}

/// Nobody shall change what he does not see: works that were deleted or lie elsewhere now.
void LibraryBrowser::dropFromSelection(const QList<DocumentSummary> &present)
{
    QHash<QString, QString> places;
    for (const DocumentSummary &document : m_library.documents) {
        if (m_selected.contains(document.id))
            places.insert(document.id, document.category);
    }
    QSet<QString> staying;
    for (const DocumentSummary &document : present) {
        if (places.contains(document.id) && places[document.id] == document.category)
            staying += document.id;
    }
    if (staying.size() == m_selected.size())
        return;
    if (staying.isEmpty())
        endSelection();
    m_selected = staying;
    emit selectionChanged();
}

QList<DocumentSummary> LibraryBrowser::worksWithUnknownColors(qsizetype most) const
{
    QList<DocumentSummary> unknown;
    for (const DocumentSummary &document : m_library.documents) {
        if (document.docType != "cloud" && !m_painted.value(document.id).areOf(document))
            unknown += document;
        if (unknown.size() == most)
            break;
    }
    return unknown;
}

QCoro::Task<> LibraryBrowser::findColors()
{
    const QPointer self(this);
    constexpr qsizetype atOnce = 16; // so that pictures need not wait long
    auto &database = shared<Database>();
    if (std::exchange(m_isFindingColors, true))
        co_return;
    const auto ended = qScopeGuard([self] {
        if (self)
            self->m_isFindingColors = false;
    });
    if (m_painted.isEmpty()) {
        auto kept = co_await database.run(keptDocumentColors);
        if (!self)
            co_return;
        m_painted = std::move(kept);
    }
    QElapsedTimer sinceShown;
    sinceShown.start();
    for (auto works = worksWithUnknownColors(atOnce); !works.isEmpty(); works = worksWithUnknownColors(atOnce)) {
        const auto found = co_await database.run(findDocumentColors, works);
        if (!self)
            co_return;
        m_painted.insert(found);
        if (m_query.filter.needsColors() && sinceShown.hasExpired(500)) {
            runAlone(m_entries.load()); // whoever filters by colours sees works as soon as they are known to fit
            sinceShown.restart();
        }
    }
    m_isFindingColors = false;
    emit colorsChanged();
    if (m_query.filter.needsColors())
        runAlone(m_entries.load());
}

void LibraryBrowser::show(const LibraryQuery &query)
{
    m_query = query;
    emit changed();
    runAlone(m_entries.load());
    emit restarted();
}

void LibraryBrowser::setSearch(const QString &search)
{
    if (search == m_query.search)
        return;
    LibraryQuery query = m_query;
    query.search = search;
    show(query);
}

void LibraryBrowser::setStage(const QString &stage)
{
    LibraryQuery query = m_query;
    query.stage = valueNamed<LibraryStage>(stage).value_or(LibraryStage::all);
    show(query);
}

void LibraryBrowser::setSort(const QString &sort)
{
    LibraryQuery query = m_query;
    query.sort = valueNamed<LibrarySort>(sort).value_or(m_query.sort);
    if (query.sort == m_query.sort)
        return;
    shared<Preferences>().store(sortKey, nameOf(query.sort));
    show(query);
}

void LibraryBrowser::setFilter(const QJsonObject &filter)
{
    LibraryQuery query = m_query;
    query.filter = readRecord<LibraryFilter>(filter);
    show(query);
}

void LibraryBrowser::openFolder(const QString &id)
{
    endSelection();
    enter(id);
    LibraryQuery query = m_query;
    query.search.clear();
    show(query);
}

void LibraryBrowser::enter(const QString &folder)
{
    m_query.folder = folder;
    if (folder.isEmpty())
        shared<Preferences>().remove(folderKey);
    else
        shared<Preferences>().store(folderKey, folder);
}

bool LibraryBrowser::stepBack()
{
    if (m_isSelecting)
        endSelection();
    else if (!m_query.search.isEmpty())
        setSearch({});
    else if (!m_query.folder.isEmpty())
        openFolder(m_library.folders.parentOf(m_query.folder));
    else
        return false;
    return true;
}

QVariantList LibraryBrowser::path() const
{
    QVariantList path;
    for (const LibraryFolder &folder : m_library.folders.path(m_query.folder))
        path += QVariant::fromValue(folder);
    return path;
}

int LibraryBrowser::folderCount() const { return int(m_library.folders.subtree(m_query.folder).size()) - 1; }

QVariantList LibraryBrowser::commonColors() const
{
    QVariantList colors;
    for (const ColorShare &share : m_query.commonColors(m_library, m_painted))
        colors += QVariant::fromValue(share);
    return colors;
}

QStringList LibraryBrowser::selectedIds() const
{
    QStringList ids;
    if (m_selected.isEmpty())
        return ids;
    for (const DocumentSummary &document : m_library.documents) {
        if (m_selected.contains(document.id))
            ids += document.id;
    }
    return ids;
}

bool LibraryBrowser::isAllSelected() const
{
    return !m_choosable.isEmpty()
        && std::ranges::all_of(m_choosable, [this](const QString &id) { return m_selected.contains(id); });
}

void LibraryBrowser::markSelected()
{
    m_entries.updateItems(
        [this](const LibraryEntry &entry) { return entry.isSelected != m_selected.contains(entry.id); },
        [](LibraryEntry &entry) { entry.isSelected = !entry.isSelected; });
    emit selectionChanged();
}

void LibraryBrowser::startSelection(const QString &id)
{
    m_isSelecting = true;
    m_selected = {id};
    markSelected();
}

void LibraryBrowser::toggleSelection(const QString &id)
{
    if (!m_selected.remove(id))
        m_selected.insert(id);
    markSelected();
}

void LibraryBrowser::toggleAll()
{
    const QSet<QString> all(m_choosable.begin(), m_choosable.end());
    if (isAllSelected())
        m_selected -= all;
    else
        m_selected += all;
    markSelected();
}

void LibraryBrowser::endSelection()
{
    if (!std::exchange(m_isSelecting, false))
        return;
    m_selected.clear();
    markSelected();
}
