#pragma once

#include "canvas/view/CellLines.h"
#include "tasks/viewer/board/BoardPattern.h"
#include "tasks/viewer/settings/ViewerSettings.h"

#include <QSet>

/// What the user sees of a pattern: all colours, or one of them with the others stepping back.
struct BoardLook {
    const BoardPattern &pattern;
    const ViewerSettings &settings;
    /// The place of the colour that stands out; -1 for none.
    int selected = -1;
    /// The places of the colours that are done, and fade.
    QSet<int> done = {};

    /// What the cells of a colour are filled with; -1 stands for the cells without beads.
    QRgb fillOf(int place) const;
};

/// The board with a pixel for each cell. Those that stand out are transparent, as outlinedCells wants it.
QImage boardPicture(const BoardLook &look);
/// What lies below them.
QList<ViewPicture> standingOut(const BoardLook &look, const ViewPlace &place, QSizeF view, double pixelRatio);
/// The lines between all cells.
QList<ViewPicture> boardLines(const BoardLook &look, const ViewPlace &place, QSizeF view, double pixelRatio);
