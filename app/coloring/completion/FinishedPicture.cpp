/*
 * Brings a finished work to its page, saves its picture and settles its waiting results. Loading
 * starts when the component is complete: find asks the records on this device first and the server
 * only if they have none, then gives the board to m_replay, from which saveFile takes the PNG. A
 * record may come without a board; the page then still gets the record.
 */
#include "FinishedPicture.h"

#include "api/artworks/Artworks.h"
#include "coloring/game/PuzzleSource.h"
#include "coloring/records/ColoringRecords.h"
#include "coloring/records/WorkRecord.h"
#include "components/files/PlatformFileIo.h"
#include "components/layers/Layers.h"
#include "components/layers/dialogs/BackupLocation.h"
#include "core/files/FileNames.h"
#include "core/tasks/Attempt.h"
#include "core/tasks/Logged.h"

void FinishedPicture::classBegin()
{
    PageObject::classBegin();
    m_results.follow(shared<ColoringResults>());
}

void FinishedPicture::componentComplete()
{
    PageObject::componentComplete();
    load();
}

void FinishedPicture::load()
{
    loading->run([this] { return logged("[CompletionScreen] 深链接加载失败:", find()); });
}

namespace {

struct StoredPicture {
    std::optional<ColoringRecord> record;
    std::optional<ColoringPuzzle> board;
};

} // namespace

static StoredPicture storedPicture(Connection &connection, qint64 artworkId)
{
    const std::optional<StoredColoring> picture = finishedColoring(connection, artworkId);
    if (!picture)
        return {};
    return {*picture, readPuzzle(picture->progressData.toUtf8())};
}

QCoro::Task<> FinishedPicture::find()
{
    // The page may be closed during any wait below. After each of them the pointer is looked at
    // before a member is touched.
    const QPointer self(this);
    StoredPicture stored = co_await shared<ColoringRecords>().read(storedPicture, m_artworkId);
    if (!self)
        co_return;
    if (stored.record) {
        // Not waited for, so the stored picture is shown without the server.
        runAlone(attempt(shared<Artworks>().fetchArtwork(m_artworkId))); // it may have another title and cover
    } else {
        const Artwork artwork = co_await shared<Artworks>().fetchArtwork(m_artworkId);
        if (!self)
            co_return;
        if (artwork.hasCompletedChallenge) { // on another device
            stored.record = recordOf(artwork);
            // Without a known best time the duration is 0.
            stored.record->durationSeconds = artwork.challengeBestDuration.value_or(0);
            stored.board = co_await findBoard(artwork);
            if (!self)
                co_return;
        }
    }
    if (!stored.record) {
        emit isUnfinished();
        co_return;
    }
    m_record = stored.record;
    // Otherwise the replay has no cells, but the record is told all the same.
    if (stored.board)
        m_replay.setPicture(*stored.board);
    emit changed();
}

// A failure to get the board ends here with nothing, so that find can still show the record. The
// artwork is taken by value because a coroutine does not keep alive what a reference parameter
// refers to.
QCoro::Task<std::optional<ColoringPuzzle>> FinishedPicture::findBoard(Artwork artwork) const
{
    // Any other would begin a challenge.
    if (!shared<Artworks>().isOwn(artwork) && artwork.projectJson.value_or(QString()).trimmed().isEmpty())
        co_return std::nullopt;
    try {
        const SavedGame game = co_await shared<PuzzleSource>().newGame(artwork.id);
        // Only the board is kept of the new game. That it has no beads does not matter, for the
        // replay colours cells by what they want.
        co_return game.puzzle;
    } catch (const Failure &failure) {
        logFailure("[CompletionScreen] 从源文件加载失败:", failure); // its preview is shown
    }
    co_return std::nullopt;
}

void FinishedPicture::endChallenge(const ColoringResult &result, bool isTold)
{
    // The result is copied into the action, so it does not depend on the caller's reference.
    m_reporting->runFor(result.challengeId, [=, this] {
        auto &results = shared<ColoringResults>();
        return isTold ? results.send(result) : results.skip(result);
    });
}

QCoro::Task<SaveResult> FinishedPicture::saveFile()
{
    PlatformFileIo &files = shared<PlatformFileIo>();
    // The reference to the files must not be used after the wait if the layers are gone, so these
    // are watched and not the page: the saving goes on without it.
    const QPointer there(&shared<Layers>()); // the files go with them
    const QString name = timestampedFileName("coloring_" + QString::number(m_artworkId));
    const QByteArray png = co_await m_replay.png();
    if (!there)
        co_return {};
    // This is how png tells that writing failed: it throws nothing itself.
    if (png.isEmpty())
        throw Failure("the picture cannot be written as PNG", "fileNotSaved");
    co_return co_await files.saveBytes(png, "png", name);
}

void FinishedPicture::save()
{
    saving->run([this] { return logged("[CompletionScreen] 分享/下载失败:", saveFile()); },
                [this](const SaveResult &result) { showSavedFile(shared<Layers>(), "coloringPictureSaved", result); });
}
