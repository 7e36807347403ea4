#pragma once

#include <QColor>
#include <QObject>
#include <QQmlEngine>

#define SCHEME_COLOR(name)                                                                                             \
    Q_PROPERTY(QColor name READ name NOTIFY changed FINAL)                                                             \
public:                                                                                                                \
    virtual QColor name() const = 0;

/// One of a scheme that is the same in both themes.
#define STEADY_SCHEME_COLOR(name, color)                                                                               \
public:                                                                                                                \
    QColor name() const override { return QColor::fromRgba(color); }

/// One that only this scheme has.
#define STEADY_COLOR(name, color)                                                                                      \
    Q_PROPERTY(QColor name READ name CONSTANT)                                                                         \
public:                                                                                                                \
    QColor name() const { return QColor::fromRgba(color); }

/// The colours that controls, menus, sheets and dialogs of the kit ask for. They take them from the theme, or from
/// another `scheme`, such as WorkspaceColors. Its properties are final, so that views with many buttons find them
/// without a script.
class ColorScheme : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("")

    SCHEME_COLOR(cardBackground)
    SCHEME_COLOR(panelBackground)
    SCHEME_COLOR(border)
    SCHEME_COLOR(cardShadow)
    SCHEME_COLOR(textPrimary)
    SCHEME_COLOR(textSecondary)
    SCHEME_COLOR(accent)
    SCHEME_COLOR(accentSoft)
    SCHEME_COLOR(danger)
    SCHEME_COLOR(textOnAccent)

public:
    using QObject::QObject;

signals:
    void changed();
};
