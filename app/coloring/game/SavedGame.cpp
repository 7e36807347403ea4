/*
 * Reads games from the library, merges steps of play into them and keeps the results of challenges
 * until they are settled. saveGame compares a step with the stored row, joins beads, time and
 * challenge, and writes the outcome. A challenge is open as long as the puzzle in progress_data
 * names its user. When a picture is finished, the one set aside before is deleted, and its open
 * result moves to coloring_results, where waitingResults finds it and endChallenge removes it.
 */
#include "SavedGame.h"

#include "coloring/records/ColoringRecords.h"

static SavedGame read(const StoredColoring &row)
{
    const QByteArray data = row.progressData.toUtf8();
    SavedGame game{row, readPuzzle(data), {}};
    if (!game.puzzle)
        game.filledCells = filledCells(data);
    return game;
}

std::optional<SavedGame> savedGame(Connection &connection, qint64 artworkId)
{
    const auto row = storedColoring(connection, artworkId);
    return row ? std::optional(read(*row)) : std::nullopt;
}

/// Of two programs that play for the same user, the first one to save has the challenge.
static void joinChallenges(SavedGame &game, const SavedGame &stored)
{
    const QString &own = game.puzzle->challengeUser;
    const QString other = stored.puzzle ? stored.puzzle->challengeUser : QString();
    // Another program has told the result, or its player kept it to himself.
    const bool hasEnded = other.isEmpty() && game.record.challengeId == stored.record.challengeId;
    // The game keeps its own challenge only if it has one, the stored user is another or none, and
    // the stored row does not show the same challenge as ended. If both belong to one user and the
    // row has challenge 9 where this game has 7, it goes on with 9. If the row has 7 without a
    // user, the user is cleared here too.
    if (!own.isEmpty() && own != other && !hasEnded)
        return;
    game.puzzle->challengeUser = other;
    game.record.challengeId = stored.record.challengeId;
    game.record.attemptNo = stored.record.attemptNo;
}

static void write(Connection &connection, const SavedGame &game, bool isNew)
{
    QVariantMap row = writeRow(game.record);
    row["progress_data"] = writePuzzle(*game.puzzle);
    if (isNew)
        connection.add("coloring_progress", row);
    else
        connection.update("coloring_progress", row, "artwork_id = ?", {game.record.artworkId});
}

// There is a result only if the row has a challenge and its puzzle still names the user; the time
// comes from the row.
static std::optional<ColoringResult> waitingResult(const std::optional<StoredColoring> &picture)
{
    if (!picture || !picture->challengeId)
        return {};
    const std::optional<ColoringPuzzle> puzzle = readPuzzle(picture->progressData.toUtf8());
    if (!puzzle || puzzle->challengeUser.isEmpty())
        return {};
    return ColoringResult{*picture->challengeId, picture->artworkId, puzzle->challengeUser, picture->durationSeconds};
}

/// The new picture of a work takes the place of the one that stayed aside, of which only an untold time is left.
static void replaceFinished(Connection &connection, qint64 artworkId)
{
    // Read before the row is deleted, as its progress data is the only source for the user of the
    // result.
    const auto picture =
        connection.first<StoredColoring>("SELECT * FROM coloring_finished WHERE artwork_id = ?", {artworkId});
    if (const auto result = waitingResult(picture))
        connection.add("coloring_results", *result);
    connection.execute("DELETE FROM coloring_finished WHERE artwork_id = ?", {artworkId});
}

/// Whether nobody has changed the game since this program has saved it.
static bool isLatest(Connection &connection, const ColoringRecord &record)
{
    // A game that was never saved has no valid creation time and is never the latest, so the
    // stored row is then read. Otherwise both times must match to the millisecond, which is why
    // each change of a row has to move updated_at.
    return record.createdAt.isValid()
        && connection
               .value("SELECT 1 FROM coloring_progress WHERE artwork_id = ? AND created_at = ? AND updated_at = ?",
                      {record.artworkId, record.createdAt.toMSecsSinceEpoch(), record.updatedAt.toMSecsSinceEpoch()})
               .isValid();
}

SavedGame saveGame(Connection &connection, const GameStep &step)
{
    const qint64 artworkId = step.record.artworkId;
    const bool isNewHere = !step.record.createdAt.isValid();
    const QDateTime now = QDateTime::currentDateTimeUtc();
    SavedGame game{step.record, step.puzzle, {}};

    // To read a large board takes longer than to write it.
    std::optional<SavedGame> stored =
        isLatest(connection, step.record) ? SavedGame{step.record, step.puzzle, {}} : savedGame(connection, artworkId);
    // Only the very picture that the player chose to replace is set aside, and only if it is
    // complete. After the reset, the rest of the method treats the work as one without a row.
    if (stored && step.replaced == stored->record.createdAt && stored->record.isCompleted()) {
        setFinishedColoringAside(connection, artworkId);
        stored.reset();
    }
    // Without a row and without new beads nothing is written, and the game goes back as it came.
    if (!stored && !step.hasNewBeads)
        return game;
    // Another creation time means that the row holds another game. A game not saved before may
    // join it if the boards are equal, which also lets the fills be merged cell by cell. Otherwise
    // the stored game is returned unchanged, and the beads and seconds of this step are not
    // written.
    if (stored && stored->puzzle && stored->record.createdAt != step.record.createdAt) {
        if (!isNewHere || !stored->puzzle->hasBoardOf(step.puzzle))
            return *stored;
    }

    if (stored) {
        if (stored->puzzle)
            game.puzzle->addFillsOf(*stored->puzzle);
        joinChallenges(game, *stored);
        game.record.title = stored->record.title;
        game.record.previewUrl = stored->record.previewUrl;
        game.record.coloringPreviewUrl = stored->record.coloringPreviewUrl;
        game.record.createdAt = stored->record.createdAt;
        game.record.startedAt = stored->record.startedAt ? stored->record.startedAt : step.record.startedAt;
        // The stored time is the base, and the step adds only its own seconds: 120 stored and 15
        // in the step give 135, whatever total the record brought along.
        game.record.durationSeconds = stored->record.durationSeconds;
    } else if (isNewHere) {
        // A game that was saved before but whose row is gone keeps its creation time and is added
        // again.
        game.record.createdAt = now;
    }
    if (!stored || !stored->record.isCompleted()) // another program may have brought it to its end
        game.record.durationSeconds += step.seconds;
    game.record.gridCols = step.puzzle.size.width();
    game.record.gridRows = step.puzzle.size.height();
    game.record.colorCount = int(step.puzzle.palette.size());
    // Counted after the merge, so that beads from the stored row are included.
    game.record.totalCells = game.puzzle->total();
    game.record.filledCells = game.puzzle->filledCount();
    game.record.lastPlayedAt = now;
    // Always later than the stored time, even if the clock went back: with 1000 stored and 990
    // now, it becomes 1001. Another program with the old state then sees in isLatest that it must
    // read the row.
    game.record.updatedAt = stored ? std::max(now, stored->record.updatedAt.addMSecs(1)) : now;
    write(connection, game, !stored);
    if (game.record.isCompleted())
        replaceFinished(connection, artworkId);
    return game;
}

QList<ColoringResult> waitingResults(Connection &connection, qint64 artworkId, const QString &userUuid)
{
    auto results = connection.list<ColoringResult>(
        "SELECT * FROM coloring_results WHERE artwork_id = ? AND user_uuid = ?", {artworkId, userUuid});
    // The latest finished picture still carries its result in its own row, so it is added to those
    // in coloring_results.
    const auto latest = waitingResult(finishedColoring(connection, artworkId));
    if (latest && latest->userUuid == userUuid)
        results += *latest;
    return results;
}

void endChallenge(Connection &connection, const ColoringResult &result)
{
    // Raising updated_at makes isLatest fail for a program that still holds the challenge. Its
    // next save reads the row, and joinChallenges finds the same challenge without a user and
    // drops it there too.
    for (const QString table : {"coloring_progress", "coloring_finished"})
        connection.execute("UPDATE " + table
                               + " SET progress_data = json_remove(progress_data, '$.challengeUser'),"
                                 " updated_at = updated_at + 1 WHERE artwork_id = ? AND challenge_id = ?",
                           {result.artworkId, result.challengeId});
    connection.execute("DELETE FROM coloring_results WHERE challenge_id = ?", {result.challengeId});
}
