#pragma once

#include "conversion/ImageConvertResult.h"
#include "conversion/extractor/BeadPalette.h"

#include <QStringList>

// Small patterns as text: each letter is the code of a bead, "." an empty cell, "/" ends a row. A capital letter is the
// same bead on a detail of the picture.

inline IndexGrid beadsOf(const QString &drawing, const PreparedPalette &palette)
{
    const QStringList rows = drawing.toLower().split('/');
    IndexGrid grid(int(rows[0].size()), int(rows.size()), -1);
    int place = 0;
    for (const QChar letter : rows.join(QString())) {
        for (int bead = 0; bead < int(palette.entries().size()); ++bead) {
            if (palette[bead].code == letter)
                grid[place] = bead;
        }
        ++place;
    }
    return grid;
}

/// The cells of the picture below the beads, in exactly their colours.
inline CellGrid cellsOf(const QString &drawing, const PreparedPalette &palette)
{
    const IndexGrid beads = beadsOf(drawing, palette);
    const QString letters = QString(drawing).remove('/');
    CellGrid cells(beads.columns, beads.rows);
    for (int place = 0; place < cells.count(); ++place) {
        if (beads[place] >= 0)
            cells[place] = {.color = palette[beads[place]].color,
                            .look = palette[beads[place]].look,
                            .empty = false,
                            .isDetail = letters[place].isUpper()};
    }
    return cells;
}

inline std::string drawingOf(const IndexGrid &grid, const PreparedPalette &palette)
{
    QString drawing;
    for (int place = 0; place < grid.count(); ++place) {
        if (place > 0 && place % grid.columns == 0)
            drawing += '/';
        drawing += grid[place] < 0 ? "." : palette[grid[place]].code;
    }
    return drawing.toStdString();
}

inline std::string drawingOf(const ImageConvertResult &art)
{
    QString drawing;
    for (int place = 0; place < art.cells.size(); ++place) {
        if (place > 0 && place % art.width == 0)
            drawing += '/';
        drawing += art.cells[place] < 0 ? "." : art.palette[art.cells[place]].code;
    }
    return drawing.toStdString();
}
