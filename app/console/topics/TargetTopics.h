#pragma once

#include "console/list/ConsoleList.h"
#include "console/list/KeptPages.h"
#include "console/topics/ReviewedTopic.h"

/// The published topics that a work can move to.
class TargetTopics : public ConsoleListOf<ReviewedTopic> {
    Q_OBJECT
    QML_ELEMENT

    /// The one that it lies in.
    Q_PROPERTY(qint64 from MEMBER m_from)

public:
    explicit TargetTopics(QObject *parent = nullptr);

    void classBegin() override;

protected:
    QCoro::Task<ListPage<ReviewedTopic>> fetch(int page, int pageSize) override;

private:
    qint64 m_from = 0;
    KeptPages<ReviewedTopic> m_kept;
    /// What the server was asked for. What is typed after that only filters its answer.
    QString m_asked;
    bool m_isAsking = false;
};
