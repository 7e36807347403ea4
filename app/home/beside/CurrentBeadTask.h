#pragma once

#include "components/pages/PageObject.h"
#include "tasks/records/BeadTaskSummary.h"

#include <QCoro/QCoroTask>

/// The bead picture that the user goes on with: the one that changed last.
class CurrentBeadTask : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Whether it is known yet what there is.
    Q_PROPERTY(bool isLoaded MEMBER m_isLoaded NOTIFY changed)
    /// A BeadTaskSummary; undefined while there is none.
    Q_PROPERTY(QVariant task READ task NOTIFY changed)

public:
    using PageObject::PageObject;

    QVariant task() const { return m_task ? QVariant::fromValue(*m_task) : QVariant(); }

    void classBegin() override;

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<> load();

    bool m_isLoaded = false;
    std::optional<BeadTaskSummary> m_task;
};
