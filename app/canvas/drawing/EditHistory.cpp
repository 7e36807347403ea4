#include "EditHistory.h"

static qsizetype memoryOf(const QList<HistoryEntry> &entries)
{
    qsizetype memory = 0;
    for (const HistoryEntry &entry : entries) {
        for (const LayerChange &change : entry)
            memory += change.memory;
    }
    return memory;
}

void EditHistory::push(const HistoryEntry &entry)
{
    m_redo.clear();
    m_undo.append(entry);
    while (m_undo.size() > mostSteps || (m_undo.size() > 1 && memoryOf(m_undo) > mostMemory))
        m_undo.removeFirst();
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
