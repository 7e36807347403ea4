#pragma once

#include "api/collections/Collections.h"
#include "community/artworks/ArtworkList.h"
#include "components/pages/PageObject.h"

/// A collection with its works.
class ShownCollection : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 collectionId MEMBER m_id)
    /// It is shown as others see it, even to its owner.
    Q_PROPERTY(bool isPublic MEMBER m_isPublic)
    /// Undefined until the server has told. Later it shows every change.
    Q_PROPERTY(QVariant collection READ collection NOTIFY changed)
    Q_PROPERTY(PagedList *works READ works CONSTANT)
    /// It has been deleted meanwhile, maybe on a page above.
    Q_PROPERTY(bool isGone MEMBER m_isGone NOTIFY changed)
    /// Only works with these words are shown.
    Q_PROPERTY(QString search READ search WRITE setSearch NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;

    QVariant collection() const { return m_collection ? QVariant::fromValue(*m_collection) : QVariant(); }
    PagedList *works() { return &m_works; }
    const QString &search() const { return m_search; }
    void setSearch(const QString &search);

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetchWorks(int page, int pageSize);

    qint64 m_id = 0;
    bool m_isPublic = false;
    bool m_isGone = false;
    std::optional<Collection> m_collection;
    QString m_search;
    ArtworkList m_works{[this](int page, int pageSize) { return fetchWorks(page, pageSize); }, this};
};
