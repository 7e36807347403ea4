#pragma once

#include "canvas/view/CanvasLines.h"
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

/// The board with a pixel for each cell. Those that stand out are transparent: below them lies what outlinedCells
/// draws, so that thousands of outlines cost no more than one.
QImage boardPicture(const BoardLook &look);
/// The cells of the board that are in sight, all filled as those that stand out, with an outline in each.
QList<ViewPicture> outlinedCells(const BoardLook &look, const ViewPlace &place, QSizeF view, double pixelRatio);
/// The lines between all cells.
QList<ViewPicture> boardLines(const BoardLook &look, const ViewPlace &place, QSizeF view, double pixelRatio);
