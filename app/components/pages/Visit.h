#pragma once

#include "api/telemetry/BehaviorLog.h"
#include "components/pages/PageObject.h"

#include <QElapsedTimer>
#include <QPointer>

/// Lets the server know how long the user was on a page, once that closes.
class Visit : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// What he did there, in the server's own words.
    Q_PROPERTY(QString action MEMBER m_action REQUIRED)
    /// What he did it with.
    Q_PROPERTY(QString target MEMBER m_target)

public:
    using PageObject::PageObject;
    ~Visit() override
    {
        if (m_log)
            m_log->logUserBehavior(m_action, m_target, int(m_start.elapsed() / 1000));
    }

    void classBegin() override
    {
        PageObject::classBegin();
        m_log = &shared<BehaviorLog>();
        m_start.start();
    }

private:
    QPointer<BehaviorLog> m_log;
    QElapsedTimer m_start;
    QString m_action;
    QString m_target;
};
