#pragma once

#include "components/lists/ListRows.h"
#include "core/record/Record.h"

#include <QColor>
#include <QQmlEngine>

/// A line across the canvas, along the left or the upper edge of cells.
struct Guideline {
    Q_GADGET
    FIELD(int, id)
    FIELD(bool, isVertical)
    /// The column or the row that begins there.
    FIELD(int, position)
    FIELD(QString, color, "#00BFFF")

    bool operator==(const Guideline &) const = default;
};

/// The guidelines of an editor, as a list for its views. They may lie anywhere, also outside the canvas, and go with
/// the editor.
class Guidelines : public ListRows {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit Guidelines(QObject *parent = nullptr);

    Q_INVOKABLE void add(bool isVertical, int position);
    // Those that are gone meanwhile stay so.
    Q_INVOKABLE void move(int id, int position);
    Q_INVOKABLE void paint(int id, const QString &color);
    Q_INVOKABLE void remove(int id);
    Q_INVOKABLE void clear();

private:
    void change(int id, const std::function<void(Guideline &)> &change);

    int m_lastId = 0;
};
