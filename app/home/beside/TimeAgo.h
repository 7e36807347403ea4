#pragma once

#include "components/pages/PageObject.h"

#include <QBasicTimer>
#include <QDateTime>

class LanguageController;

/// Tells how long ago something was, and goes on telling it while it is seen.
class TimeAgo : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QDateTime time MEMBER m_time NOTIFY changed)
    Q_PROPERTY(QString text READ text NOTIFY changed)

public:
    using PageObject::PageObject;

    static QString label(const QDateTime &time, const QDateTime &now, const LanguageController &language);

    QString text() const;

    void classBegin() override;

signals:
    void changed();

protected:
    void timerEvent(QTimerEvent *) override { emit changed(); }

private:
    QDateTime m_time;
    QBasicTimer m_minutes;
};
