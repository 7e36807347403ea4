#pragma once

#include "components/lists/PagedList.h"
#include "library/browser/LibraryQuery.h"
#include "library/browser/LibraryScope.h"

/// The works and folders on this device, as the page of the library shows them: one folder at a time, or whatever a
/// search finds.
class LibraryBrowser : public LibraryScope {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *entries READ entries CONSTANT)
    /// All works on this device.
    Q_PROPERTY(int workCount READ workCount NOTIFY changed)
    /// Some are made with other beads than those that the user works with.
    Q_PROPERTY(bool hasOtherBeads READ hasOtherBeads NOTIFY changed)
    /// The folder that is open, with those above it.
    Q_PROPERTY(QString folder READ folder NOTIFY changed)
    Q_PROPERTY(QVariantList path READ path NOTIFY changed)
    /// What lies in it and below.
    Q_PROPERTY(int workCountHere MEMBER m_workCountHere NOTIFY changed)
    Q_PROPERTY(int folderCount READ folderCount NOTIFY changed)
    /// Those of these works that the filter lets through.
    Q_PROPERTY(StageCounts counts READ counts NOTIFY changed)

    Q_PROPERTY(QString stage READ stage WRITE setStage NOTIFY changed)
    Q_PROPERTY(QString sort READ sort WRITE setSort NOTIFY changed)

    /// The colours to filter by. Those of works that are new here are still being found out.
    Q_PROPERTY(QVariantList commonColors READ commonColors NOTIFY colorsChanged)
    Q_PROPERTY(bool isFindingColors READ isFindingColors NOTIFY colorsChanged)

    /// While several works are being chosen.
    Q_PROPERTY(bool isSelecting READ isSelecting NOTIFY selectionChanged)
    Q_PROPERTY(QStringList selectedIds READ selectedIds NOTIFY selectionChanged)
    Q_PROPERTY(bool isAllSelected READ isAllSelected NOTIFY selectionChanged)

public:
    using LibraryScope::LibraryScope;

    void classBegin() override;

    PagedList *entries() { return &m_entries; }
    int workCount() const { return int(m_library.documents.size()); }
    const QString &folder() const { return m_query.folder; }
    StageCounts counts() const { return m_counts; }

    QString search() const override { return m_query.search; }
    void setSearch(const QString &search) override;
    QString stage() const { return nameOf(m_query.stage); }
    void setStage(const QString &stage);
    QString sort() const { return nameOf(m_query.sort); }
    void setSort(const QString &sort);
    LibraryFilter filter() const override { return m_query.filter; }
    void setFilter(const QJsonObject &filter) override;
    bool isNarrowed() const override { return m_query.isSearch() || m_query.isNarrowed(); }

    /// An empty id opens the top.
    Q_INVOKABLE void openFolder(const QString &id);
    bool stepBack() override;

    bool isSelecting() const { return m_isSelecting; }
    /// In the order of the library.
    QStringList selectedIds() const;
    bool isAllSelected() const;
    Q_INVOKABLE void startSelection(const QString &id);
    Q_INVOKABLE void toggleSelection(const QString &id);
    /// Chooses all that are shown or, if they are chosen already, none of them.
    Q_INVOKABLE void toggleAll();
    Q_INVOKABLE void endSelection();

signals:
    void colorsChanged();
    void selectionChanged();

private:
    bool hasOtherBeads() const;
    QVariantList path() const;
    int folderCount() const;
    QVariantList commonColors() const;
    bool isFindingColors() const { return m_isFindingColors; }

    void show(const LibraryQuery &query);
    /// Goes there, now and at the next start.
    void enter(const QString &folder);
    [[nodiscard]] QCoro::Task<QList<LibraryEntry>> load(int most);
    [[nodiscard]] QCoro::Task<> readLibrary();
    void takeOver(const LibraryContent &library);
    void dropFromSelection(const QList<DocumentSummary> &present);
    [[nodiscard]] QCoro::Task<> findColors();
    QList<DocumentSummary> worksWithUnknownColors(qsizetype most) const;
    void markSelected();

    LibraryContent m_library;
    LibraryQuery::Painted m_painted;
    /// Counts the changes of the library, to know whether this one is that of today.
    int m_changes = 1;
    int m_knownChanges = 0;
    bool m_isFindingColors = false;

    LibraryQuery m_query;
    StageCounts m_counts;
    int m_workCountHere = 0;
    PagedListOf<LibraryEntry> m_entries{[this](int most) { return load(most); }};

    QStringList m_choosable;
    bool m_isSelecting = false;
    QSet<QString> m_selected;
};
