#include "ProgramWindow.h"

#include "components/navigation/ViewAddress.h"
#include "shell/start/Application.h"

#include <QQuickWindow>

ProgramWindow::ProgramWindow(Application &application)
{
    application.shareWith(m_engine);
    m_engine.load(viewAddress("Tessellane.Shell/MainWindow"));
    if (m_engine.rootObjects().isEmpty())
        qFatal("The program's own views cannot be loaded");
    window().setFramePosition({10, 10});
}

QQuickWindow &ProgramWindow::window() const { return *qobject_cast<QQuickWindow *>(m_engine.rootObjects().first()); }
