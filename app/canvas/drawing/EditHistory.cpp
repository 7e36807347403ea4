/*
 * Keeps the steps of undo and redo in two lists, each with its newest step at the end. A new step
 * empties the redo list and may push the oldest ones out, while undo and redo carry the last entry
 * over from one list to the other.
 */
#include "EditHistory.h"

/// What some layers alone keep of their pictures once others have taken their place, in bytes.
static qsizetype memoryOnlyIn(const QList<EditorLayer> &before, const QList<EditorLayer> &after)
{
    qsizetype memory = 0;
    for (const EditorLayer &old : before) {
        const auto now = std::ranges::find(after, old.id, &EditorLayer::id);
        // A layer that is gone is compared with an empty picture, so its tiles count as old ones.
        const LayerPixels pixels = now == after.end() ? LayerPixels() : now->pixels;
        memory += old.pixels.memoryOf(LayerPixels::tilesThatDiffer(old.pixels, pixels));
    }
    return memory;
}

static qsizetype memoryOf(const QList<HistoryEntry> &entries)
{
    qsizetype memory = 0;
    for (const HistoryEntry &entry : entries)
        memory += entry.memory;
    return memory;
}

void EditHistory::push(const DrawingMoment &before, const DrawingMoment &after)
{
    m_redo.clear();
    m_undo.append(
        {before, after,
         memoryOnlyIn(before.layers.layers, after.layers.layers) + before.selection.memoryBeside(after.selection)});
    // The newest step stays even if it takes more than mostMemory by itself.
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
