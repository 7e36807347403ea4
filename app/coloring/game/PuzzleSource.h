#pragma once

#include "coloring/game/SavedGame.h"

#include <QCoro/QCoroTask>

class ArtworkImport;
class Artworks;
class AuthNotifier;
class Challenges;
class LanguageController;
class LoginPrompt;

/// Makes puzzles of published works. To colour a work of somebody else costs nothing, so this never asks for what he
/// sells.
class PuzzleSource : public QObject {
    Q_OBJECT

public:
    PuzzleSource(Artworks &artworks, ArtworkImport &import, Challenges &challenges, AuthNotifier &auth,
                 LoginPrompt &loginPrompt, LanguageController &language);

    /// A game that nobody has begun. Throws a Failure.
    [[nodiscard]] QCoro::Task<SavedGame> newGame(qint64 artworkId);

private:
    /// The project of a work that does not tell it comes with a challenge.
    [[nodiscard]] QCoro::Task<QString> beginChallenge(SavedGame &game, QString &user);

    Artworks &m_artworks;
    ArtworkImport &m_import;
    Challenges &m_challenges;
    AuthNotifier &m_auth;
    LoginPrompt &m_loginPrompt;
    LanguageController &m_language;
};
