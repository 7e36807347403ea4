#pragma once

#include "canvas/selection/SelectionState.h"

/// The layers at one moment, from the lowest to the highest, and which of them is the active one. Pictures share their
/// unchanged tiles, so keeping many of these costs little.
struct LayersState {
    QList<EditorLayer> layers;
    int activeIndex = 0;

    /// Nothing when no layer is active.
    const EditorLayer *active() const
    {
        return activeIndex >= 0 && activeIndex < layers.size() ? &layers.at(activeIndex) : nullptr;
    }
    QString activeId() const { return active() ? active()->id : QString(); }
};

/// All that undo brings back.
struct DrawingMoment {
    QSize size;
    LayersState layers;
    SelectionState selection;
};

/// What an undo step leads from and to.
struct HistoryEntry {
    DrawingMoment before;
    DrawingMoment after;
    /// What only this step keeps of the old pictures, in bytes.
    qsizetype memory = 0;
};

/// The steps that can be taken back, and those that were. The oldest give way when there are too many, or when they
/// take too much memory.
class EditHistory {
public:
    static constexpr int mostSteps = 200;
    static constexpr qsizetype mostMemory = 256 << 20;

    bool canUndo() const { return !m_undo.isEmpty(); }
    bool canRedo() const { return !m_redo.isEmpty(); }

    /// A new step ends the way forward.
    void push(const DrawingMoment &before, const DrawingMoment &after);
    void clear();

    /// The step to take back or to take again, which moves to the other side.
    std::optional<HistoryEntry> undo() { return move(m_undo, m_redo); }
    std::optional<HistoryEntry> redo() { return move(m_redo, m_undo); }

private:
    static std::optional<HistoryEntry> move(QList<HistoryEntry> &from, QList<HistoryEntry> &to);

    QList<HistoryEntry> m_undo;
    QList<HistoryEntry> m_redo;
};
