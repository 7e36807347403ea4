#pragma once

#include "canvas/view/BoardSight.h"

class Preferences;

/// Where the user was on a board.
struct PlaceOnBoard {
    Q_GADGET
    /// Names the pattern and where it comes from.
    FIELD(QString, board)
    FIELD(BoardSight, sight)
    /// Of the crosshair; -1 for none.
    FIELD(int, column, -1)
    FIELD(int, row, -1)
};

/// By default the user has not been there, or it is long ago.
PlaceOnBoard placeOnBoard(const Preferences &preferences, const QString &board);
void rememberPlace(Preferences &preferences, const PlaceOnBoard &place);
