#include "ProgramWindow.h"

#include "components/navigation/DoubleClickGuard.h"
#include "components/navigation/ViewAddress.h"
#include "shell/start/Application.h"

#include <QGuiApplication>
#include <QQuickWindow>
#include <QScreen>
#include <QSessionManager>

/// Puts the window near the corner of the screen, and makes it smaller where it would not fit.
static void giveFirstPlace(QWindow &window)
{
    window.create(); // the system now knows its frame
    const QRect free = window.screen()->availableGeometry().adjusted(10, 10, -10, -10);
    const QMargins frame = window.frameMargins();
    window.resize(window.size().boundedTo(free.size().shrunkBy(frame)));
    window.setFramePosition(free.topLeft());
}

ProgramWindow::ProgramWindow(Application &application)
    : m_router(application.router)
{
    application.shareWith(m_engine);
    m_engine.load(viewAddress("Tessellane.Shell/MainWindow"));
    if (m_engine.rootObjects().isEmpty())
        qFatal("The program's own views cannot be loaded");
    new DoubleClickGuard(m_router, window());
    application.bossKey.setWindow(window());
    QObject::connect(qGuiApp, &QGuiApplication::commitDataRequest, &window(), [this](QSessionManager &session) {
        if (!letSessionEnd())
            session.cancel();
    });
    giveFirstPlace(window());
    window().show();
}

bool ProgramWindow::letSessionEnd() const
{
    if (!m_router.holdsUnsavedWork())
        return true;
    window().close();
    return false;
}

QQuickWindow &ProgramWindow::window() const { return *qobject_cast<QQuickWindow *>(m_engine.rootObjects().first()); }
