#pragma once

#include "api/artworks/Artworks.h"
#include "components/lists/PagedList.h"
#include "library/browser/LibraryScope.h"
#include "library/published/PublishedWork.h"

/// The works that the user has published, as the page of the library shows them. The server cannot filter them, so
/// those that fit are picked here, from as many of its pages as it takes.
class PublishedWorks : public LibraryScope {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *works READ works CONSTANT)
    /// "all", "public" or "private"
    Q_PROPERTY(QString visibility READ visibility WRITE setVisibility NOTIFY changed)

public:
    using LibraryScope::LibraryScope;

    void classBegin() override;

    PagedList *works() { return &m_works; }

    QString visibility() const { return nameOf(m_visibility); }
    void setVisibility(const QString &visibility);
    QString search() const override { return m_search; }
    void setSearch(const QString &search) override;
    LibraryFilter filter() const override { return m_filter; }
    void setFilter(const QJsonObject &filter) override;
    bool isNarrowed() const override { return !m_search.trimmed().isEmpty() || m_filter.limitCount() > 0; }
    bool stepBack() override;

private:
    static constexpr int pageSize = 24;

    void followArtworks();
    bool fits(const ArtworkSummary &artwork) const;
    PublishedWork shown(const ArtworkSummary &artwork) const;
    /// After something beside the works has changed.
    void showAnew();
    /// After the user asked for other ones of the same works.
    void pickAnew();
    /// Asks the server for everything again.
    void startOver();
    void forget();

    [[nodiscard]] QCoro::Task<ListPage<PublishedWork>> pick(int page);
    [[nodiscard]] QCoro::Task<> fetchMore();
    void take(ListPage<ArtworkSummary> page, qsizetype timesTold);
    /// Also tells them what became of the latest works that the server has told. Of others, nothing new is known.
    [[nodiscard]] QCoro::Task<> findDocuments(QList<ArtworkSummary> latest);

    ArtworkVisibility m_visibility{};
    QString m_search;
    LibraryFilter m_filter;

    /// What the server has told so far.
    QList<ArtworkSummary> m_known;
    int m_pages = 0;
    /// As many as can be while nobody has counted them.
    int m_total = 0;
    bool m_hasMore = true;
    int m_timesForgotten = 0;
    /// A page on its way may still hold them.
    QSet<qint64> m_deleted;
    /// How many of them the list has had its pick of, since it last started.
    qsizetype m_picked = 0;
    int m_start = 0;

    /// The works of which a document lies here.
    QSet<qint64> m_here;

    PagedListOf<PublishedWork> m_works{[this](int page, int) { return pick(page); }, nullptr, pageSize};
};
