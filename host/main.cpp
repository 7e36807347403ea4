#include "components/labels/Fonts.h"
#include "shell/start/Application.h"

#include <QGuiApplication>
#include <QQuickView>
#include <QTimer>

int main(int argc, char **argv)
{
    qputenv("QT_FONT_DPI", "96"); // texts state their size in pixels of the layout
    QGuiApplication toolkit(argc, argv);
    prepareFonts();
    Application application(QDir("/tmp/profile"));
    application.language.initLanguage(systemLocaleTag());
    QQuickView view;
    application.shareWith(*view.engine());
    view.setSource(QUrl("qrc:/qt/qml/Tessellane/Shell/RootView.qml"));
    view.setResizeMode(QQuickView::SizeRootObjectToView);
    view.resize(300, 200);
    view.show();
    QTimer::singleShot(1000, &toolkit, [&] {
        view.grabWindow().save("/tmp/a.png");
        toolkit.quit();
    });
    return toolkit.exec();
}
