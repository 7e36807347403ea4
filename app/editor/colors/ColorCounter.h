#pragma once

#include "canvas/drawing/Drawing.h"

#include <QCoro/QCoroTask>
#include <QPointer>
#include <QTimer>

/// A number of cells for a small place: "999", "1.5k" and "12k".
QString shortCount(int count);

/// Counts the painted cells of all layers by their colours, hidden ones, too. Counts again whenever the user pauses.
class ColorCounter : public QObject {
    Q_OBJECT

public:
    explicit ColorCounter(const Drawing &drawing, QObject *parent = nullptr);

    /// Nothing until the first count is done.
    const std::optional<QHash<CellColor, int>> &counts() const { return m_counts; }

signals:
    void counted();

private:
    [[nodiscard]] QCoro::Task<> count();

    QPointer<const Drawing> m_drawing;
    QTimer m_pause;
    /// Tells the last count from those that it made useless.
    int m_started = 0;
    std::optional<QHash<CellColor, int>> m_counts;
};
