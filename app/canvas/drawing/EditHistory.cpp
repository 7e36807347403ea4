#include "EditHistory.h"

void EditHistory::push(const HistoryEntry &entry)
{
    m_undo.append(entry);
    if (m_undo.size() > mostSteps)
        m_undo.removeFirst();
    m_redo.clear();
}

void EditHistory::clear()
{
    m_undo.clear();
    m_redo.clear();
}

std::optional<HistoryEntry> EditHistory::move(QList<HistoryEntry> &from, QList<HistoryEntry> &to)
{
    if (from.isEmpty())
        return std::nullopt;
    to.append(from.takeLast());
    return to.last();
}
