#pragma once

#include <QQmlApplicationEngine>

class Application;
class QQuickWindow;

/// The program's window, which shows whatever the start-up has reached.
class ProgramWindow {
public:
    explicit ProgramWindow(Application &application);

    QQuickWindow &window() const;

private:
    QQmlApplicationEngine m_engine;
};
