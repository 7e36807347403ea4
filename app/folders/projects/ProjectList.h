#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "store/documents/DocumentList.h"
#include "store/folders/LibraryFolder.h"

ENUMERATION(ProjectOrder, updatedDesc, updatedAsc, nameAsc, createdDesc)

/// The documents that the project drawer offers: those of a folder whose name contains what the user searches.
class ProjectList : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *projects READ projects CONSTANT)
    Q_PROPERTY(int count READ count NOTIFY loaded)
    /// Each is {id, icon, path}.
    Q_PROPERTY(QVariantList folders READ foldersForQml NOTIFY loaded)
    /// The id of the folder to look in, and in those that it holds. Empty for everywhere.
    Q_PROPERTY(QString folder MEMBER m_folder NOTIFY wishChanged)
    Q_PROPERTY(QString query MEMBER m_query NOTIFY wishChanged)
    /// The name of a ProjectOrder.
    Q_PROPERTY(QString order READ order WRITE setOrder NOTIFY wishChanged)
    /// The name of a DocumentKind.
    Q_PROPERTY(QString kind READ kind WRITE setKind NOTIFY wishChanged)
    /// Drafts come below those whose design is done, whatever the order.
    Q_PROPERTY(bool finishedFirst MEMBER m_finishedFirst NOTIFY wishChanged)

public:
    using PageObject::PageObject;

    void classBegin() override;

    PagedList *projects() { return &m_projects; }
    int count() const { return int(m_projects.rowCount()); }
    QVariantList foldersForQml() const;
    QString order() const { return nameOf(m_order); }
    void setOrder(const QString &name);
    QString kind() const { return nameOf(m_kind); }
    void setKind(const QString &name);

signals:
    void loaded();
    void wishChanged();

private:
    [[nodiscard]] QCoro::Task<QList<DocumentSummary>> find();

    QList<LibraryFolder> m_folders;
    QString m_folder;
    QString m_query;
    ProjectOrder m_order = ProjectOrder::updatedDesc;
    DocumentKind m_kind = DocumentKind::drawable;
    bool m_finishedFirst = false;
    PagedListOf<DocumentSummary> m_projects{[this] { return find(); }};
};
