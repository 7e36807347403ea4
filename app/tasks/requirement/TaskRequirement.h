/*
 * Loads the requirement of the given tasks through BeadTasks and offers it as a LoadedValue, which
 * follows both the tasks and the stock.
 */
#pragma once

#include "beads/stock/BeadStock.h"
#include "components/pages/PageObject.h"
#include "core/sharing/LoadedValue.h"
#include "tasks/records/BeadTasks.h"
#include "tasks/requirement/Requirement.h"

/// What some tasks still need, for as long as a view shows it.
class TaskRequirement : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QStringList taskIds MEMBER m_taskIds)
    Q_PROPERTY(LoadedValue *value READ value CONSTANT)

public:
    // The reader looks up m_taskIds whenever it runs, so it sees ids that are set after
    // construction.
    explicit TaskRequirement(QObject *parent = nullptr)
        : PageObject(parent)
        , m_value([this] { return shared<BeadTasks>().read(loadRequirement, m_taskIds); })
    {
    }

    void classBegin() override
    {
        PageObject::classBegin();
        m_value.follow(shared<BeadTasks>());
        // A requirement also tells stock and shortage, which do not depend on the tasks alone.
        m_value.follow(shared<BeadStock>());
    }

    LoadedValue *value() { return &m_value; }

private:
    QStringList m_taskIds;
    LoadedValue m_value;
};
