#include "Toolkit.h"

#include "components/fonts/LanguageFont.h"
#include "components/toolkit/SpokenView.h"

#include <QDebug>
#include <QFontDatabase>

Toolkit::Toolkit(int &argc, char **argv)
    : QGuiApplication(argc, argv)
{
    for (const char *file : {"MaterialIcons-Round.ttf", "MaterialIcons-Outlined.ttf"}) {
        if (QFontDatabase::addApplicationFont(QStringLiteral(":/assets/fonts/") + file) < 0)
            qWarning() << "The icon font" << file << "cannot be read";
    }
    QAccessible::installFactory(SpokenView::make);
    useFontOf("zh");
}
