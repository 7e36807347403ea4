#pragma once

#include "canvas/layers/CellColor.h"

#include <QHash>

/// Counts cells by what they hold.
class CellTally {
public:
    void add(CellColor cell)
    {
        if (std::exchange(m_last, cell) != cell) // neighbours mostly have the same colour
            m_count = &m_counts[cell];
        ++*m_count;
    }

    const QHash<CellColor, int> &counts() const { return m_counts; }

private:
    QHash<CellColor, int> m_counts;
    CellColor m_last;
    int *m_count = nullptr;
};
