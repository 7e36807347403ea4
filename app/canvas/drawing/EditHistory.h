#pragma once

#include "canvas/layers/EditorLayer.h"

#include <optional>

/// What an undo step changes in a layer. Pictures share their unchanged tiles, so keeping both costs little.
struct LayerChange {
    struct State {
        LayerPixels pixels;
        int offsetX = 0;
        int offsetY = 0;
    };

    QString layerId;
    State before;
    State after;
    /// What only this step keeps of the old picture, in bytes.
    qsizetype memory = 0;
};

using HistoryEntry = QList<LayerChange>;

/// The steps that can be taken back, and those that were. The oldest give way when there are too many, or when they
/// take too much memory.
class EditHistory {
public:
    static constexpr int mostSteps = 200;
    static constexpr qsizetype mostMemory = 256 << 20;

    bool canUndo() const { return !m_undo.isEmpty(); }
    bool canRedo() const { return !m_redo.isEmpty(); }

    /// A new step ends the way forward.
    void push(const HistoryEntry &entry);
    void clear();

    /// The step to take back or to take again, which moves to the other side.
    std::optional<HistoryEntry> undo() { return move(m_undo, m_redo); }
    std::optional<HistoryEntry> redo() { return move(m_redo, m_undo); }

private:
    static std::optional<HistoryEntry> move(QList<HistoryEntry> &from, QList<HistoryEntry> &to);

    QList<HistoryEntry> m_undo;
    QList<HistoryEntry> m_redo;
};
