#pragma once

#include "patterns/cells/TileGrid.h"

#include <QStringList>

/// The painted cells of a stored layer. Each holds the code of a colour of the document, or a colour itself as
/// "#RRGGBB". The texts are kept once; a cell only holds the number of its text.
class LayerCells {
public:
    /// The number of a text; 0 stands for an empty cell.
    using Number = quint32;

    bool isEmpty() const { return count() == 0; }
    qsizetype count() const;

    /// Empty for an empty cell.
    QString at(int x, int y) const { return textOf(m_numbers.at(x, y)); }
    /// An empty text empties the cell.
    void set(int x, int y, const QString &code);

    /// Calls visit(x, y, code) for each painted cell, in an order that depends only on the cells.
    template <class Visit> void visit(Visit visit) const
    {
        m_numbers.visit([&](int x, int y, Number number) { visit(x, y, m_texts[number - 1]); });
    }

    // For those who handle many cells: look a text up once, then use its number.

    /// The texts of the numbers 1, 2, … Some may not be in use any more.
    const QStringList &texts() const { return m_texts; }
    QString textOf(Number number) const { return number ? m_texts[number - 1] : QString(); }
    /// Takes a new text in.
    Number numberOf(const QString &code);

    /// How many cells hold each number.
    QList<int> countByNumber() const;

    const TileGrid<Number> &numbers() const { return m_numbers; }
    /// For numbers that numberOf gave.
    TileGrid<Number> &editNumbers() { return m_numbers; }

    /// Compares the codes of the cells, not their numbers.
    bool operator==(const LayerCells &other) const;

private:
    TileGrid<Number> m_numbers;
    QStringList m_texts;
    QHash<QString, Number> m_numberOfText;
};
