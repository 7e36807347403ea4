/*
 * Offers one call that opens the tip dialog and returns without waiting for its end.
 */
#pragma once

#include "api/artworks/ArtworkSummary.h"

#include <QCoro/QCoroTask>
#include <QObject>

class LanguageController;
class Layers;
class LoginPrompt;
class Router;

/// Lets people give a tip, also those who sign in first.
class TipDialogs : public QObject {
    Q_OBJECT

public:
    TipDialogs(LoginPrompt &loginPrompt, Router &router, Layers &layers, const LanguageController &language);

    void open(const ArtworkSummary &artwork);

private:
    // Takes the work by value, as the coroutine goes on after the caller's reference may have
    // ended.
    [[nodiscard]] QCoro::Task<> letGive(ArtworkSummary artwork);

    LoginPrompt &m_loginPrompt;
    Router &m_router;
    Layers &m_layers;
    const LanguageController &m_language;
};
