#pragma once

#include "components/pages/PageObject.h"
#include "core/tasks/RunAlone.h"
#include "tasks/records/BeadTask.h"

class TaskClock;

/// The bead task that the user works on: what of it is placed, and for how long he has worked.
class TaskInHand : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Empty for none.
    Q_PROPERTY(QString taskId MEMBER m_taskId WRITE setTaskId NOTIFY changed)
    /// Whether he has it before him now.
    Q_PROPERTY(bool isSeen MEMBER m_isSeen WRITE setSeen NOTIFY changed)
    /// A BeadTaskSummary; undefined while it is not known.
    Q_PROPERTY(QVariant task READ task NOTIFY changed)
    /// Whether it is planned or under way, so that something can be done with it.
    Q_PROPERTY(bool isOpen READ isOpen NOTIFY changed)
    /// The keys of the colours that are placed.
    Q_PROPERTY(QStringList doneKeys READ doneKeys NOTIFY changed)
    /// The keys of all its colours.
    Q_PROPERTY(QStringList keys READ keys NOTIFY changed)
    Q_PROPERTY(bool canFinish READ canFinish NOTIFY changed)
    Q_PROPERTY(PageAction *finishing MEMBER finishing CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    void setTaskId(const QString &id);
    void setSeen(bool isSeen);

    QVariant task() const { return m_task ? QVariant::fromValue(*m_task) : QVariant(); }
    bool isOpen() const { return m_task && m_task->isOpen(); }
    QStringList doneKeys() const;
    QStringList keys() const;
    bool canFinish() const { return isOpen() && !m_colors.isEmpty() && doneKeys().size() == m_colors.size(); }

    /// Takes the beads of a colour out of the stock, or gives them back. However often and fast somebody presses, this
    /// happens in the order of his wishes, and each time once. Nothing for a task that has ended.
    Q_INVOKABLE void setDone(const QString &key, bool isDone);

    Q_INVOKABLE void toggleTimer();

    PageAction *const finishing = new PageAction(this);
    Q_INVOKABLE void finish();

signals:
    void changed();
    void finished();

private:
    [[nodiscard]] QCoro::Task<> load();
    [[nodiscard]] QCoro::Task<> markColor(BeadTaskColor color, bool isDone);
    /// For a task without one, as its beads leave the stock. Whoever keeps none is not asked. Answers whether to go on.
    [[nodiscard]] QCoro::Task<bool> chooseBrand();
    /// Nothing when the task lacks it.
    const BeadTaskColor *colorOf(const QString &key) const;

    QString m_taskId;
    bool m_isSeen = false;
    std::optional<BeadTaskSummary> m_task;
    QList<BeadTaskColor> m_colors;
    TaskClock *m_clock = nullptr;
    PageAction *const m_marking = new PageAction(this);
    bool m_isChoosing = false;
};
