/*
 * Counts tasks per pattern from the oldest on and hands each count out as a number.
 */
#include "TaskNumbers.h"

QHash<QString, int> taskNumbers(QList<BeadTaskSummary> tasks)
{
    std::ranges::stable_sort(tasks, {}, &BeadTaskSummary::createdAt);
    QHash<QString, int> made;
    QHash<QString, int> numbers;
    for (const BeadTaskSummary &task : tasks) {
        // The prefix below keeps a name from sharing a counter with an equal id.
        const QString source = task.sourceArtworkDocId.value_or(QString());
        if (task.status != BeadTaskStatus::cancelled)
            numbers.insert(task.id, ++made[source.isEmpty() ? "name:" + task.sourceArtworkName : source]);
    }
    return numbers;
}
