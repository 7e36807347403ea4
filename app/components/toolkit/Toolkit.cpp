#include "Toolkit.h"

#include <QDebug>
#include <QFontDatabase>

Toolkit::Toolkit(int &argc, char **argv)
    : QGuiApplication(argc, argv)
{
    for (const char *file : {"MaterialIcons-Round.ttf", "MaterialIcons-Outlined.ttf"}) {
        if (QFontDatabase::addApplicationFont(QStringLiteral(":/assets/fonts/") + file) < 0)
            qWarning() << "The icon font" << file << "cannot be read";
    }
    QFont font;
    // Liberation Sans stands in for Arial, with the same widths, where a system lacks it.
    font.setFamilies({"Arial", "Liberation Sans", "Microsoft YaHei", "PingFang SC", "Noto Sans CJK SC", "sans-serif"});
    setFont(font);
}
