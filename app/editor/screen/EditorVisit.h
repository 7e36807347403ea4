#pragma once

#include "api/telemetry/BehaviorLog.h"
#include "components/pages/PageObject.h"

#include <QElapsedTimer>
#include <QPointer>

/// Lets the server know how long the user has drawn, once the editor closes.
class EditorVisit : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// What is drawn; empty until it is open.
    Q_PROPERTY(QString title MEMBER m_title)

public:
    using PageObject::PageObject;
    ~EditorVisit() override
    {
        if (m_log)
            m_log->logUserBehavior("画布创作", m_title.isEmpty() ? "自由绘制" : m_title, int(m_start.elapsed() / 1000));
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
    QString m_title;
};
