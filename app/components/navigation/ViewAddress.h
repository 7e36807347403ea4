#pragma once

#include <QString>
#include <QUrl>

/// Where the view named by room and type lies, for example "Tessellane.Settings/AboutPage".
inline QUrl viewAddress(QString view) { return QUrl("qrc:/qt/qml/" + view.replace('.', '/') + ".qml"); }
