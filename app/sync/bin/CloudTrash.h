#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "sync/bin/TrashPage.h"

/// The works in the cloud's recycle bin.
class CloudTrash : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *items READ items CONSTANT)
    /// How many there are, or undefined while nobody has told.
    Q_PROPERTY(QVariant total READ total NOTIFY changed)
    /// How long they stay there.
    Q_PROPERTY(int retentionDays MEMBER m_retentionDays NOTIFY changed)
    Q_PROPERTY(PageAction *restoring MEMBER restoring CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const restoring = new PageAction(this);

    PagedList *items() { return &m_items; }
    QVariant total() const { return m_total ? QVariant(*m_total) : QVariant(); }

    /// How many days a work has left, at least one.
    Q_INVOKABLE int daysLeft(const TrashItem &item) const;
    Q_INVOKABLE void restore(const TrashItem &item);

signals:
    void changed();

private:
    static constexpr int pageSize = 100;

    [[nodiscard]] QCoro::Task<ListPage<TrashItem>> load(int page);
    [[nodiscard]] QCoro::Task<> restoreWork(TrashItem restored);

    std::optional<int> m_total;
    int m_retentionDays = 30;
    PagedListOf<TrashItem, &TrashItem::syncId> m_items{[this](int page, int) { return load(page); }, nullptr, pageSize};
};
