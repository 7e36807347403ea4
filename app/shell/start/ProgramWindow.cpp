#include "ProgramWindow.h"

#include "components/navigation/DoubleClickGuard.h"
#include "components/navigation/ViewAddress.h"
#include "shell/start/Application.h"

#include <QGuiApplication>
#include <QQuickWindow>
#include <QSessionManager>

ProgramWindow::ProgramWindow(Application &application)
    : m_router(application.router)
{
    application.shareWith(m_engine);
    m_engine.load(viewAddress("Tessellane.Shell/MainWindow"));
    if (m_engine.rootObjects().isEmpty())
        qFatal("The program's own views cannot be loaded");
    window().setFramePosition({10, 10});
    new DoubleClickGuard(m_router, window());
    QObject::connect(qGuiApp, &QGuiApplication::commitDataRequest, &window(), [this](QSessionManager &session) {
        if (!letSessionEnd())
            session.cancel();
    });
}

bool ProgramWindow::letSessionEnd() const
{
    if (!m_router.holdsUnsavedWork())
        return true;
    window().close();
    return false;
}

QQuickWindow &ProgramWindow::window() const { return *qobject_cast<QQuickWindow *>(m_engine.rootObjects().first()); }
