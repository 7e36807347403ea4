#include "ProjectList.h"

#include "components/texts/LanguageController.h"
#include "core/tasks/RunAlone.h"
#include "store/documents/DocumentLibrary.h"
#include "store/folders/FolderIndex.h"

void ProjectList::classBegin()
{
    PageObject::classBegin();
    connect(this, &ProjectList::wishChanged, this, [this] { runAlone(m_projects.load()); });
    connect(&m_projects, &PagedList::changed, this, &ProjectList::loaded);
    m_projects.follow(shared<DocumentLibrary>());
}

QVariantList ProjectList::foldersForQml() const
{
    const FolderIndex index(m_folders);
    QVariantList shown;
    for (const LibraryFolder &folder : m_folders)
        shown += QVariantMap{{"id", folder.id}, {"icon", folder.icon}, {"path", index.pathText(folder.id)}};
    return shown;
}

void ProjectList::setOrder(const QString &name)
{
    m_order = valueNamed<ProjectOrder>(name).value_or(ProjectOrder::updatedDesc);
    emit wishChanged();
}

void ProjectList::setKind(const QString &name)
{
    m_kind = valueNamed<DocumentKind>(name).value_or(DocumentKind::drawable);
    emit wishChanged();
}

static void sort(QList<DocumentSummary> &documents, ProjectOrder order)
{
    using enum ProjectOrder;
    if (order == nameAsc)
        std::ranges::stable_sort(documents, {},
                                 [](const DocumentSummary &document) { return document.name.toLower(); });
    else if (order == createdDesc)
        std::ranges::stable_sort(documents, std::greater(), &DocumentSummary::createdAt);
    else if (order == updatedAsc)
        std::ranges::stable_sort(documents, std::less(), &DocumentSummary::updatedAt);
    else
        std::ranges::stable_sort(documents, std::greater(), &DocumentSummary::updatedAt);
}

QCoro::Task<QList<DocumentSummary>> ProjectList::find()
{
    const QPointer self(this);
    DocumentLibrary &library = shared<DocumentLibrary>();
    const QList<LibraryFolder> folders = co_await library.folders();
    if (!self)
        co_return {};
    QList<DocumentSummary> found = co_await library.read(openableDocuments, m_kind);
    if (!self)
        co_return {};
    m_folders = folders;
    if (!m_folder.isEmpty()) {
        const QStringList inside = FolderIndex(m_folders).subtree(m_folder);
        found.removeIf([&](const DocumentSummary &document) { return !inside.contains(document.category); });
    }
    const LanguageController &language = shared<LanguageController>();
    found.removeIf([&](const DocumentSummary &document) {
        return !language.patternName(document.name).contains(m_query, Qt::CaseInsensitive);
    });
    sort(found, m_order);
    if (m_finishedFirst)
        std::ranges::stable_sort(
            found, {}, [](const DocumentSummary &document) { return document.designStage == DesignStage::draft; });
    co_return found;
}
