#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "core/sharing/LoadedValue.h"
#include "tasks/groups/TaskGroups.h"
#include "tasks/records/BeadTaskSummary.h"

#include <QTimer>

/// A task to choose.
struct CalculatedTask {
    Q_GADGET
    FIELD(QString, id)
    FIELD(BeadTaskSummary, task)
    /// Tells it from others of the same pattern.
    FIELD(int, number)

    bool operator==(const CalculatedTask &) const = default;
};

/// Adds up what the open tasks that the user chooses still need.
class RequirementCalculator : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Those that the user looks for.
    Q_PROPERTY(PagedList *tasks READ tasks CONSTANT)
    Q_PROPERTY(QString search MEMBER m_search NOTIFY wished)
    /// The name of a BeadTaskStatus; empty for all that are open.
    Q_PROPERTY(QString status MEMBER m_status NOTIFY wished)
    /// The id of a group; empty for all tasks, and `ungrouped` for those in none.
    Q_PROPERTY(QString group MEMBER m_group NOTIFY wished)
    Q_PROPERTY(QString ungrouped READ ungrouped CONSTANT)
    Q_PROPERTY(QVariantList groups READ groups NOTIFY changed)
    /// How many tasks of the group each status would show, by its name.
    Q_PROPERTY(QVariantMap counts MEMBER m_counts NOTIFY changed)

    /// The ids of the chosen tasks.
    Q_PROPERTY(QStringList chosen READ chosen NOTIFY changed)
    Q_PROPERTY(qint64 chosenBeads READ chosenBeads NOTIFY changed)

    /// Whether the result stands beside the tasks. That of a few tasks then follows every choice.
    Q_PROPERTY(bool isWide READ isWide WRITE setWide NOTIFY changed)
    Q_PROPERTY(Stage stage READ stage NOTIFY changed)
    /// So many tasks are chosen that the user has to say when he is ready.
    Q_PROPERTY(bool hasMany READ hasMany NOTIFY changed)
    /// Only to be looked at in the stage Shown, as it is computed at the first look.
    Q_PROPERTY(LoadedValue *requirement READ requirement CONSTANT)

public:
    enum Stage { NothingChosen, Waiting, Shown };
    Q_ENUM(Stage)

    explicit RequirementCalculator(QObject *parent = nullptr);

    void classBegin() override;

    PagedList *tasks() { return &m_tasks; }
    QString ungrouped() const { return ungroupedTasks; }
    QVariantList groups() const { return FieldForm<QList<BeadTaskGroup>>::show(m_groups).toList(); }
    QStringList chosen() const;
    qint64 chosenBeads() const;
    bool isWide() const { return m_isWide; }
    void setWide(bool isWide);
    Stage stage() const;
    bool hasMany() const { return chosen().size() > mostAtOnce; }
    LoadedValue *requirement() { return &m_requirement; }

    Q_INVOKABLE void choose(const QString &taskId);
    Q_INVOKABLE void toggle(const QString &taskId);
    /// As many as may be chosen.
    Q_INVOKABLE void chooseAllShown();
    Q_INVOKABLE void clear();
    Q_INVOKABLE void calculate();

signals:
    void wished();
    void changed();

private:
    static constexpr int mostTasks = 100;
    static constexpr int mostAtOnce = 20;

    [[nodiscard]] QCoro::Task<QList<CalculatedTask>> load();
    void followTasks();
    void followChoice();

    QString m_search;
    QString m_status;
    QString m_group;
    QList<BeadTaskGroup> m_groups;
    QVariantMap m_counts;

    QList<BeadTaskSummary> m_openTasks;
    /// May hold tasks that are not open any more, which count for nothing.
    QSet<QString> m_choice;
    bool m_isWide = false;
    bool m_isShown = false;
    QTimer m_pause;

    PagedListOf<CalculatedTask> m_tasks{[this] { return load(); }};
    LoadedValue m_requirement;
};
