/*
 * Adds two icon fonts from the program's resources, then makes one list of font families the
 * default of the whole application.
 */
#include "Fonts.h"

#include <QDebug>
#include <QFontDatabase>
#include <QGuiApplication>

void prepareFonts()
{
    for (const char *file : {"MaterialIcons-Round.ttf", "MaterialIcons-Outlined.ttf"}) {
        // A negative id means failure, which is only logged, so the program starts even without
        // its icons.
        if (QFontDatabase::addApplicationFont(QStringLiteral(":/assets/fonts/") + file) < 0)
            qWarning() << "The icon font" << file << "cannot be read";
    }
    QFont font;
    font.setFamilies({"Arial", "Microsoft YaHei", "PingFang SC", "Noto Sans CJK SC", "sans-serif"});
    QGuiApplication::setFont(font);
}
