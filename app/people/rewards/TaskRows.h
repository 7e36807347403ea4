#pragma once

#include "components/lists/ListRows.h"

#include <QQmlEngine>

/// Tasks in the order in which they are shown. Each row has its `task`, and the `group` that begins with it, if any.
class TaskRows : public ListRows {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Order order READ order WRITE setOrder NOTIFY changed)
    /// RewardTasks.
    Q_PROPERTY(QVariantList tasks READ tasks WRITE setTasks NOTIFY changed)

public:
    enum Order {
        AsSent,
        /// Those that can be claimed come first, and the claimed ones last. But whoever claims one sees it stay.
        ClaimableFirst,
        ByGroup,
    };
    Q_ENUM(Order)

    explicit TaskRows(QObject *parent = nullptr);

    Order order() const { return m_order; }
    void setOrder(Order order);
    const QVariantList &tasks() const { return m_tasks; }
    void setTasks(const QVariantList &tasks);

signals:
    void changed();

private:
    void arrange();

    Order m_order = AsSent;
    QVariantList m_tasks;
    /// The codes of all that could be claimed since the view is there.
    QSet<QString> m_claimable;
};
