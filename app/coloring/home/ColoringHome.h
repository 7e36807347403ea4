#pragma once

#include "coloring/records/ColoringRecord.h"
#include "community/artworks/ArtworkList.h"
#include "components/pages/PageObject.h"

/// The works that can be coloured, and those that the user colours himself.
class ColoringHome : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *works READ works CONSTANT)
    /// Only works that are so difficult are shown; 0 for all.
    Q_PROPERTY(int difficulty READ difficulty WRITE setDifficulty NOTIFY changed)
    /// The user's own, of which only one part is shown: "pending" or "completed".
    Q_PROPERTY(PagedList *records READ records CONSTANT)
    Q_PROPERTY(QString part READ part WRITE setPart NOTIFY changed)
    /// How many each part has. Undefined until that is known.
    Q_PROPERTY(QVariant counts MEMBER m_counts NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;
    void componentComplete() override;

    PagedList *works() { return &m_works; }
    int difficulty() const { return m_difficulty; }
    void setDifficulty(int difficulty);
    PagedList *records() { return &m_records; }
    const QString &part() const { return m_part; }
    void setPart(const QString &part);

    /// The game of a work, or its finished picture.
    Q_INVOKABLE void open(const ArtworkSummary &work);
    /// Keeps a work among the user's own, to be coloured later.
    Q_INVOKABLE void keep(const ArtworkSummary &work);
    Q_INVOKABLE void remove(const ColoringRecord &record);

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetch(int page, int pageSize) const;
    /// Whoever signs in sees what he has finished elsewhere, and stays where he is in the list.
    [[nodiscard]] QCoro::Task<> findCompleted();
    [[nodiscard]] QCoro::Task<QList<ColoringRecord>> findRecords();

    PageAction *const m_opening = new PageAction(this);
    PageAction *const m_keeping = new PageAction(this);
    PageAction *const m_removing = new PageAction(this);
    int m_difficulty = 0;
    QString m_part = "pending";
    QVariant m_counts;
    ArtworkList m_works{[this](int page, int pageSize) { return fetch(page, pageSize); }, this};
    PagedListOf<ColoringRecord, &ColoringRecord::artworkId> m_records{[this] { return findRecords(); }, this};
};
