#pragma once

#include <QMap>
#include <QStringList>

/// Settings by key, each a list of texts. Nearly all have one.
using Settings = QMap<QString, QStringList>;

struct SettingsText {
    Settings settings;
    /// Whether some of the text says nothing.
    bool isDamaged = false;
};

/// Reads settings as earlier versions wrote them, too.
SettingsText readSettings(const QByteArray &text);

/// One line for each: key="text", "text"
QByteArray writeSettings(const Settings &settings);
