#pragma once

#include "beads/adaptation/AdaptationTarget.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "store/documents/DocumentSummary.h"

/// The patterns of the library whose beads are others than those that the user works with.
class BatchAdaptation : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *pending READ pending CONSTANT)
    Q_PROPERTY(int count READ count NOTIFY changed)
    /// The brand, the set and the number of its colours. Empty until they are known.
    Q_PROPERTY(QString target READ target NOTIFY changed)
    Q_PROPERTY(bool isPossible READ isPossible NOTIFY changed)
    Q_PROPERTY(PageAction *adapting MEMBER adapting CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    PagedList *pending() { return &m_pending; }
    int count() const { return int(m_pending.rowCount()); }
    QString target() const;
    bool isPossible() const { return count() > 0 && m_target && !m_target->colors.isEmpty(); }

    PageAction *const adapting = new PageAction(this);
    /// Gives all of them the nearest colours of the user's beads, one after the other, and tells how it went.
    Q_INVOKABLE void adaptAll();

signals:
    void changed();
    /// Nothing is left to do or to read here.
    void finished();

private:
    [[nodiscard]] QCoro::Task<QList<DocumentSummary>> load();
    [[nodiscard]] QCoro::Task<> adaptPending();
    /// False for one that is gone.
    [[nodiscard]] QCoro::Task<bool> adapt(QString id);

    std::optional<AdaptationTarget> m_target;
    bool m_hasFoundDamaged = false;
    PagedListOf<DocumentSummary> m_pending{[this] { return load(); }};
};
