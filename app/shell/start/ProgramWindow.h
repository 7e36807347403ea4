#pragma once

#include <QQmlApplicationEngine>
#include <QQmlComponent>

class Application;
class QQuickWindow;
class Router;

/// The program's window, which shows whatever the start-up has reached.
class ProgramWindow {
public:
    explicit ProgramWindow(Application &application);

    QQuickWindow &window() const;

    /// Answers whether the session of the system may end now. If work would get lost, the user is asked about it.
    bool letSessionEnd() const;

private:
    Router &m_router;
    QQmlApplicationEngine m_engine;
    QQmlComponent m_firstPage{&m_engine};
};
