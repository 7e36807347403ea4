#pragma once

#include "api/session/AuthState.h"

#include <QCoro/QCoroTask>
#include <QObject>

class Application;

/// What the server has to tell the user at any page: that he has to sign in again, that there is a newer version, and
/// its announcements. One thing at a time, the latter two once for each run.
class RootPrompts : public QObject {
    Q_OBJECT

public:
    explicit RootPrompts(Application &application);

private:
    [[nodiscard]] QCoro::Task<> promptAll();
    /// Each answers whether there was something to tell.
    [[nodiscard]] QCoro::Task<bool> askToSignInAgain();
    [[nodiscard]] QCoro::Task<bool> offerUpdate();
    [[nodiscard]] QCoro::Task<bool> showAnnouncements();

    Application &m_application;
    bool m_isPrompting = false;
    bool m_hasOfferedUpdate = false;
    bool m_hasShownAnnouncements = false;
};
