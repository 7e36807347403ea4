#pragma once

#include "api/collections/Collections.h"
#include "community/artworks/ArtworkList.h"
#include "components/pages/ShownRecord.h"

/// A collection with its works.
class ShownCollection : public ShownRecordOf<Collection, Collections> {
    Q_OBJECT
    QML_ELEMENT

    /// It is shown as others see it, even to its owner.
    Q_PROPERTY(bool isPublic MEMBER m_isPublic)
    Q_PROPERTY(PagedList *works READ works CONSTANT)
    /// Only works with these words are shown.
    Q_PROPERTY(QString search READ search WRITE setSearch NOTIFY changed)

public:
    using ShownRecordOf::ShownRecordOf;

    void classBegin() override;
    /// It comes with its works.
    void componentComplete() override { }

    PagedList *works() { return &m_works; }
    const QString &search() const { return m_search; }
    void setSearch(const QString &search);

private:
    Collections::Reader reader() const
    {
        return m_isPublic ? Collections::Reader::visitor : Collections::Reader::owner;
    }
    [[nodiscard]] QCoro::Task<Collection> fetch() override;
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchWorks(int page, int pageSize);

    bool m_isPublic = false;
    QString m_search;
    ArtworkList m_works{[this](int page, int pageSize) { return fetchWorks(page, pageSize); }, this};
};
