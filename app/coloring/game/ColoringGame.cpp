/*
 * Runs one game from loading to its end. Opening goes through load and findGame to show, which
 * sets record, puzzle and counts; beads come in through fill and are counted by setFilled. Then
 * save sends a step to the records, and takeOver joins what comes back with what was done in the
 * meantime. Beads, the start of a challenge and a save can overlap, so the coroutines take copies
 * before they wait and look afterwards whether the game still exists.
 */
#include "ColoringGame.h"

#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"
#include "coloring/game/Challenges.h"
#include "coloring/game/ColoringResults.h"
#include "coloring/game/PuzzleSource.h"
#include "coloring/records/ColoringRecords.h"
#include "core/tasks/Attempt.h"
#include "core/tasks/Logged.h"
#include "patterns/colors/HexColor.h"

using namespace std::chrono_literals;

ColoringGame::ColoringGame()
{
    m_savingPause.setSingleShot(true);
    m_savingPause.callOnTimeout([this] { runAlone(save()); });
    connect(this, &ColoringGame::seenChanged, this, &ColoringGame::runClock);
}

ColoringGame::~ColoringGame()
{
    if (!m_isPlaying)
        return;
    // A destructor cannot wait. The step holds copies, so the change can end without this object.
    // An active pause means that something is still unsaved; otherwise only played seconds are
    // worth a change.
    const GameStep step = takeStep();
    if (m_savingPause.isActive() || step.seconds > 0)
        runAlone(attempt(shared<ColoringRecords>().change(saveGame, step)));
}

// Loading ------------------------------------------------------------------------------------------------------------

void ColoringGame::open(qint64 artworkId, bool again) { runAlone(load(artworkId, again)); }

void ColoringGame::setState(State state, const QString &failure)
{
    m_state = state;
    m_failure = failure;
    emit changed();
}

/// Without any bead.
static SavedGame begunAnew(const SavedGame &finished)
{
    SavedGame game = finished;
    // An invalid time marks a game that has none yet: takeOver then does not take the stored one,
    // with its own time, for another game.
    game.record.createdAt = {};
    game.record.startedAt.reset();
    game.record.durationSeconds = 0;
    game.record.challengeId.reset();
    game.record.attemptNo.reset();
    // Otherwise beginChallenge would find the user already in a challenge and start none.
    game.puzzle->challengeUser.clear();
    game.puzzle->filled.fill(0);
    return game;
}

QCoro::Task<SavedGame> ColoringGame::findGame(qint64 artworkId, bool again)
{
    // The order is: a finished game coloured again, a saved one with its board, then a new one
    // that gets what is left of a saved one. As there is no game to return once the object is
    // gone, it throws; load then stops at its own look at self.
    const QPointer self(this);
    const std::optional<SavedGame> saved = co_await shared<ColoringRecords>().read(savedGame, artworkId);
    if (!self)
        throw Failure("nobody waits for the game any more");
    if (again && saved && saved->record.isCompleted()) {
        // From here on takeStep puts this time into each step, so the records hear which finished
        // game the new one replaces.
        m_replaced = saved->record.createdAt;
        try {
            co_return co_await shared<PuzzleSource>().newGame(artworkId); // its author may have changed the work
        } catch (const Failure &failure) {
            // The old board can stand in for the new one only if it was saved.
            if (!saved->puzzle)
                throw;
            qInfo("A work is coloured again as it was: %s", failure.what());
        }
        co_return begunAnew(*saved);
    }
    if (saved && saved->puzzle) {
        runAlone(attempt(shared<Artworks>().fetchArtwork(artworkId))); // it may have another title and cover
        co_return *saved;
    }
    SavedGame game = co_await shared<PuzzleSource>().newGame(artworkId);
    if (saved) {
        // The saved game has no board, only the numbers of its filled cells, so these are filled
        // again on a fresh one. That may be smaller: on a board of 100 cells, number 100 is left
        // out.
        for (const qsizetype cell : saved->filledCells) {
            if (cell >= 0 && cell < game.puzzle->filled.size())
                game.puzzle->fill(cell);
        }
        game.record.totalCells = saved->record.totalCells;
        game.record.filledCells = saved->record.filledCells;
        game.record.createdAt = saved->record.createdAt;
        game.record.startedAt = saved->record.startedAt;
        game.record.durationSeconds = saved->record.durationSeconds;
    }
    co_return game;
}

QCoro::Task<> ColoringGame::load(qint64 artworkId, bool again)
{
    const QPointer self(this);
    setState(Loading);
    SavedGame game;
    QString failure;
    try {
        game = co_await findGame(artworkId, again);
    } catch (const Failure &error) {
        logFailure("[ColoringWorkspace] 加载失败:", error);
        // Kept until after the look at self, since setState needs the object.
        failure = error.textKey();
    }
    if (!self)
        co_return;
    if (!failure.isEmpty()) {
        setState(Failed, failure);
        co_return;
    }
    show(game);
    // The flag is shared with takeOver. So one game tells its end once, as wasFinished if it was
    // loaded complete or as finished if it was completed in play.
    if (isComplete() && !std::exchange(m_hasToldEnd, true))
        emit wasFinished();
}

void ColoringGame::show(const SavedGame &game)
{
    m_record = game.record;
    m_puzzle = *game.puzzle;
    // Before the signals, whose listeners may ask for the counts.
    count();
    setState(Ready);
    emit progressed();
    int first = 0;
    // Takes the first colour that still has empty cells: with fills of 4, 2, 0 and totals of 4, 5,
    // 3 this is place 1. It stops at the last place even if that is full, and stays at 0 for an
    // empty palette.
    while (first < m_totals.size() - 1 && m_fills[first] == m_totals[first])
        ++first;
    m_selectedPlace = first;
    emit selectedChanged();
}

void ColoringGame::count()
{
    m_totals.fill(0, m_puzzle.palette.size());
    m_fills = m_totals;
    for (qsizetype cell = 0; cell < m_puzzle.wanted.size(); ++cell) {
        if (const int place = m_puzzle.wanted[cell]; place != ColoringPuzzle::nothing) {
            ++m_totals[place];
            // The mark of a cell is added as a number, so it has to be 0 or 1.
            m_fills[place] += m_puzzle.filled[cell];
        }
    }
    m_total = std::accumulate(m_totals.cbegin(), m_totals.cend(), 0);
    m_filledCount = std::accumulate(m_fills.cbegin(), m_fills.cend(), 0);
}

// Playing ------------------------------------------------------------------------------------------------------------

QVariantList ColoringGame::colors() const
{
    QVariantList colors;
    for (const PixelColor &color : m_puzzle.palette)
        colors += QColor::fromRgb(colorOf(color));
    return colors;
}

void ColoringGame::setSelectedPlace(int place)
{
    // A place outside the palette is ignored, and the same one again sends no signal.
    if (place >= 0 && place < m_puzzle.palette.size() && std::exchange(m_selectedPlace, place) != place)
        emit selectedChanged();
}

bool ColoringGame::hasChallenge() const { return shared<AuthNotifier>().isMe(m_puzzle.challengeUser); }

void ColoringGame::endChallenge(bool isTold)
{
    if (!hasChallenge())
        return;
    const ColoringResult result{m_record.challengeId.value_or(0), m_record.artworkId, m_puzzle.challengeUser,
                                m_record.durationSeconds};
    m_reporting->run([=, this] {
        auto &results = shared<ColoringResults>();
        return isTold ? results.send(result) : results.skip(result);
    });
}

bool ColoringGame::takesColor(QPoint cell) const
{
    // Without the first test a negative place in hand could match a cell that wants nothing.
    return m_selectedPlace >= 0 && m_puzzle.wantedAt(cell) == m_selectedPlace && !m_puzzle.isFilled(cell);
}

bool ColoringGame::isWrong(QPoint cell) const
{
    return m_puzzle.contains(cell) && !m_puzzle.isFilled(cell) && !takesColor(cell);
}

// Each cell must want a colour, be empty and come only once, or the counts would drift away from
// the board. Both callers see to this. Listeners hear of it when board and counts agree again.
void ColoringGame::setFilled(const QList<QPoint> &cells)
{
    for (const QPoint cell : cells) {
        m_puzzle.fill(m_puzzle.numberOf(cell));
        ++m_fills[m_puzzle.wantedAt(cell)];
    }
    m_filledCount += int(cells.size());
    emit filled(cells);
    emit progressed();
}

void ColoringGame::fill(const QList<QPoint> &cells)
{
    QList<QPoint> right;
    for (const QPoint cell : cells) {
        // The board does not change in this loop, so takesColor would accept a cell twice. A
        // stroke with (3, 4) in it two times counts one bead.
        if (takesColor(cell) && !right.contains(cell))
            right += cell;
    }
    if (right.isEmpty())
        return;
    setFilled(right);
    if (!m_record.startedAt)
        m_record.startedAt = QDateTime::currentDateTimeUtc();
    // The first flag lasts until the next step takes it. The second stays set, and without it the
    // destructor saves nothing.
    m_hasNewBeads = m_isPlaying = true;
    runClock();
    runAlone(beginChallenge());
    // The last bead does not wait for the pause, because finished is told only when the completed
    // record has come back.
    if (isComplete())
        runAlone(save());
    else
        saveSoon();
}

QCoro::Task<> ColoringGame::beginChallenge()
{
    const std::optional<UserProfile> user = shared<AuthNotifier>().state().user;
    // Called after every stroke, so it must mostly do nothing: when nobody is signed in, when the
    // challenge is already this user's, or within a minute of the last try.
    if (!user || user->userUuid == m_puzzle.challengeUser || !m_nextChallenge.hasExpired())
        co_return;
    m_nextChallenge.setRemainingTime(1min);
    const QPointer self(this);
    const QPointer records(&shared<ColoringRecords>());
    // Taken before the wait, for the case that the game is gone after it. It claims no seconds and
    // no new beads, as the steps of the game itself bring those.
    GameStep begun{m_record, m_puzzle, 0, false, {}};
    ChallengeStart start;
    try {
        start = co_await shared<Challenges>().start(m_record.artworkId);
    } catch (const Failure &) {
        // a later bead begins it
    }
    if (!start.challengeId)
        co_return;
    const auto join = [&](ColoringRecord &record, ColoringPuzzle &puzzle) {
        record.challengeId = start.challengeId;
        record.attemptNo = start.attemptNo;
        puzzle.challengeUser = user->userUuid;
    };
    if (self) {
        join(m_record, m_puzzle);
        // The challenge has to reach the records even if no further bead follows.
        saveSoon();
    } else if (records) { // the picture may be finished already
        join(begun.record, begun.puzzle);
        co_await attempt(records->change(saveGame, begun));
    }
}

// Saving -------------------------------------------------------------------------------------------------------------

GameStep ColoringGame::takeStep()
{
    // Empties the clock and the flag of new beads. Whoever takes a step must save it or give both
    // back, as save does after a failure.
    return {m_record, m_puzzle, m_clock.takeSeconds(), std::exchange(m_hasNewBeads, false), m_replaced};
}

void ColoringGame::saveSoon()
{
    // A running pause is not started again, or steady colouring would put off the save for ever.
    if (!m_savingPause.isActive())
        m_savingPause.start(m_pause);
}

QCoro::Task<> ColoringGame::save()
{
    // Only one save runs at a time; what is new meanwhile goes into a later step.
    if (m_isSaving) {
        saveSoon();
        co_return;
    }
    m_savingPause.stop();
    m_isSaving = true;
    const QPointer self(this);
    QElapsedTimer time;
    time.start();
    const GameStep step = takeStep();
    std::optional<SavedGame> saved;
    QString failure;
    try {
        saved = co_await shared<ColoringRecords>().change(saveGame, step);
    } catch (const Failure &error) {
        qWarning("A game is not saved: %s", error.what());
        failure = error.textKey();
    }
    if (!self)
        co_return;
    m_isSaving = false;
    // After a save of 80 ms the next pause is 500 ms, after one of 2 s it is 2 s.
    m_pause = std::max(500ms, std::chrono::milliseconds(time.elapsed())); // a huge board would be saved all the time
    if (saved) {
        m_hasToldFailure = false;
        takeOver(*saved, step);
        co_return;
    }
    // Joined and not assigned, since beads may have set the flag again during the wait.
    m_hasNewBeads |= step.hasNewBeads;
    m_clock.giveBack(step.seconds);
    // A row of failures is told once, until a save succeeds.
    if (!std::exchange(m_hasToldFailure, true))
        tell(failure);
    m_savingPause.start(5s);
}

void ColoringGame::takeOver(const SavedGame &saved, const GameStep &step)
{
    const bool isOther = step.record.createdAt.isValid() && step.record.createdAt != saved.record.createdAt;
    if (isOther || !saved.puzzle->hasBoardOf(m_puzzle)) {
        // Beads and replacement belonged to the game that is given up, and must not go into a step
        // of the one shown now.
        m_replaced.reset();
        m_hasNewBeads = false;
        show(saved);
        tell("coloringStartedElsewhere");
    } else {
        // A challenge may have begun while this was being saved.
        const std::optional<qint64> challenge = m_record.challengeId;
        const std::optional<int> attempt = m_record.attemptNo;
        // The step holds what was sent. If the user differs now, beginChallenge has written a new
        // challenge into the game, which the stored record does not know and would overwrite.
        const bool hasNewChallenge = m_puzzle.challengeUser != step.puzzle.challengeUser;
        m_record = saved.record;
        if (hasNewChallenge) {
            m_record.challengeId = challenge;
            m_record.attemptNo = attempt;
        } else {
            m_puzzle.challengeUser = saved.puzzle->challengeUser;
        }
        QList<QPoint> others;
        // If the stored board is the one that was sent, there is nothing to add. Otherwise only
        // beads missing here are: sent 1000, now 1100 and stored 1010 adds the third cell and
        // keeps the second.
        if (saved.puzzle->filled != step.puzzle.filled) {
            for (qsizetype cell = 0; cell < m_puzzle.filled.size(); ++cell) {
                if (saved.puzzle->filled[cell] && !m_puzzle.filled[cell])
                    others += m_puzzle.cellOf(cell);
            }
        }
        if (!others.isEmpty())
            setFilled(others);
    }
    if (!isComplete())
        return;
    runClock();
    // The board can be full while the stored record is not, if the last beads came during the
    // save. Another save follows then, and finished waits for it.
    if (!m_record.isCompleted())
        saveSoon();
    else if (!std::exchange(m_hasToldEnd, true))
        emit finished();
}
