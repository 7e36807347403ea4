#pragma once

#include "coloring/game/ColoringPuzzle.h"
#include "coloring/records/ColoringRecord.h"

class Connection;

/// A game between its visits.
struct SavedGame {
    /// Without a createdAt for a game that is not in the library yet.
    ColoringRecord record;
    /// Nothing when the work is only noted, or when older programs have left cells without their puzzle.
    std::optional<ColoringPuzzle> puzzle;
    QList<qsizetype> filledCells;
};

std::optional<SavedGame> savedGame(Connection &connection, qint64 artworkId);

/// What a visit brings to a game.
struct GameStep {
    ColoringRecord record;
    ColoringPuzzle puzzle;
    /// Played since the last step.
    qint64 seconds = 0;
    /// Without one, a game that was deleted meanwhile does not come back.
    bool hasNewBeads = true;
    /// When the finished picture was begun that this game is to replace.
    std::optional<QDateTime> replaced = {};
};

/// Joins the step with what another program has played of this game meanwhile, and answers how it stands now. When
/// the work was started anew elsewhere, this writes nothing and answers that game, which has another createdAt.
SavedGame saveGame(Connection &connection, const GameStep &step);

/// The times of a user for a work that the server does not know: of its finished picture and of those before.
QList<ColoringResult> waitingResults(Connection &connection, qint64 artworkId, const QString &userUuid);
/// The server knows the result, or the player does not want to tell it.
void endChallenge(Connection &connection, const ColoringResult &result);
