/*
 * Keeps guidelines as rows of a list, each found by its id. Moving and painting both go through
 * change, which does nothing for an unknown id.
 */
#include "Guidelines.h"

Guidelines::Guidelines(QObject *parent)
    : ListRows([](const QVariant &line) { return QString::number(line.value<Guideline>().id); }, parent)
{
}

void Guidelines::add(bool isVertical, int position)
{
    Guideline line;
    // Ids start at 1 and go on rising after a clear, so an old id never means a newer line.
    line.id = ++m_lastId;
    line.isVertical = isVertical;
    line.position = position;
    append({QVariant::fromValue(line)});
}

void Guidelines::change(int id, const std::function<void(Guideline &)> &change)
{
    for (int row = 0; row < rowCount(); ++row) {
        // This is a copy of the row, so the changed line has to be put back with replace.
        auto line = at(row).value<Guideline>();
        if (line.id != id)
            continue;
        change(line);
        replace(row, QVariant::fromValue(line));
    }
}

void Guidelines::move(int id, int position)
{
    change(id, [position](Guideline &line) { line.position = position; });
}

void Guidelines::paint(int id, const QString &color)
{
    change(id, [color](Guideline &line) { line.color = color; });
}

void Guidelines::remove(int id)
{
    removeAll([id](const QVariant &line) { return line.value<Guideline>().id == id; });
}

void Guidelines::clear() { showAll({}); }
