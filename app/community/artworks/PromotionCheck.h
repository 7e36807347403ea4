#pragma once

#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QObject>

struct ComponentObjects;
class Credits;
class LoginPrompt;
class Preferences;

/// Stands before the promotion kit, whose texts an AI writes for credits.
class PromotionCheck : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    PromotionCheck(const Preferences &preferences, Credits &credits, LoginPrompt &loginPrompt,
                   ComponentObjects &components);

    /// Whether the kit of a work may open: at once when its texts are there, else if the user wants to pay for them.
    /// Throws a Failure when nobody knows what he has.
    [[nodiscard]] QCoro::Task<bool> mayOpen(qint64 artworkId);

private:
    const Preferences &m_preferences;
    Credits &m_credits;
    LoginPrompt &m_loginPrompt;
    ComponentObjects &m_components;
};
