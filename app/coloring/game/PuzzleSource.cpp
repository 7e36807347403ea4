/*
 * Builds a fresh game for a published work. newGame fetches the work, checks that it may be
 * coloured and gets its project from the work itself, from a challenge that it begins, or through
 * the import. The project then becomes a puzzle in the background. Since the object may vanish
 * during a wait, its members are used again only after a look at the guarded pointer.
 */
#include "PuzzleSource.h"

#include "account/signin/LoginPrompt.h"
#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"
#include "coloring/game/Challenges.h"
#include "coloring/records/WorkRecord.h"
#include "community/artworks/ArtworkImport.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"

#include <QPointer>

PuzzleSource::PuzzleSource(Artworks &artworks, ArtworkImport &import, Challenges &challenges, AuthNotifier &auth,
                           LoginPrompt &loginPrompt, LanguageController &language)
    : m_artworks(artworks)
    , m_import(import)
    , m_challenges(challenges)
    , m_auth(auth)
    , m_loginPrompt(loginPrompt)
    , m_language(language)
{
}

// Writes the challenge into the game's record and its player into user, then returns where the
// project is to be had. Both references must outlive the waits; newGame keeps them among its own
// locals.
QCoro::Task<QString> PuzzleSource::beginChallenge(SavedGame &game, QString &user)
{
    const QPointer self(this);
    const bool isSignedIn =
        co_await m_loginPrompt.loginPrompt(m_language.translate("loginPromptMessage"), LoginPrompt::GuestsToo);
    if (!self || !isSignedIn || !m_auth.state().user)
        throw Failure("nobody is signed in", "loginPromptMessage");
    // Read only after the prompt, which may have signed somebody in, and copied before the wait
    // for the server.
    user = m_auth.state().user->userUuid;
    const ChallengeStart start = co_await m_challenges.start(game.record.artworkId);
    game.record.challengeId = start.challengeId;
    game.record.attemptNo = start.attemptNo;
    co_return start.fileUrl;
}

/// Off the UI thread, as the picture may be large.
static QCoro::Task<ColoringPuzzle> readProject(QByteArray project, QSize knownSize)
{
    // The lambda holds copies, because it runs apart from this call.
    return inBackground([=] { return puzzleOf(decodeProjectFile(project, knownSize)); });
}

QCoro::Task<SavedGame> PuzzleSource::newGame(qint64 artworkId)
{
    const QPointer self(this);
    // Throwing ends the whole coroutine before it touches a member of an object that is gone.
    const auto checkIsWanted = [&] {
        if (!self)
            throw Failure("nobody waits for the puzzle any more");
    };
    const Artwork artwork = co_await m_artworks.fetchArtwork(artworkId);
    checkIsWanted();
    if (!artwork.allowColoring && !m_artworks.isOwn(artwork))
        throw Failure("the author does not let others colour the work", "coloringForbidden");

    SavedGame game{recordOf(artwork), {}, {}};
    QString user;
    QString project = artwork.projectJson.value_or(QString()).trimmed();
    // The player's own work begins no challenge. As an empty answer throws below, a project that
    // is still empty afterwards belongs to an own work.
    if (project.isEmpty() && !m_artworks.isOwn(artwork)) {
        project = co_await beginChallenge(game, user);
        checkIsWanted();
        if (project.isEmpty())
            throw Failure("the work has no project", "artworkImportNoFile");
    }
    // An opening brace marks the project itself; other text is handed on for download. The
    // trimming above keeps leading blanks from hiding the brace.
    if (project.startsWith('{')) {
        game.puzzle = co_await readProject(project.toUtf8(), sizeOf(artwork));
    } else {
        const PatternDocument document = project.isEmpty()
            ? co_await m_import.fetchProject(artworkId, sizeOf(artwork))
            : co_await m_import.downloadProject(project, sizeOf(artwork));
        game.puzzle = co_await inBackground([=] { return puzzleOf(document); });
    }
    // Can be set only now, since the game has no puzzle until the project is read.
    if (game.record.challengeId)
        game.puzzle->challengeUser = user;
    co_return game;
}
