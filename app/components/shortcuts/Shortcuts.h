#pragma once

#include "components/shortcuts/ShortcutList.h"
#include "core/sharing/SharedObjects.h"

class Preferences;

/// How a colour is taken by its code, which the user types with Alt held.
struct ColorCodeOptions {
    Q_GADGET
    FIELD(bool, enabled, true)
    FIELD(bool, showOverlayHint, true)
    FIELD(bool, commitOnModifierRelease, true)
    FIELD(bool, allowBackspace, true)
};

/// All keys that the user can choose. They survive a restart.
class Shortcuts : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Shortcuts)

    /// Those that work on every page.
    Q_PROPERTY(ShortcutList *everywhere READ everywhere CONSTANT)
    Q_PROPERTY(ShortcutList *editor READ editor CONSTANT)
    /// Whether the editor listens to keys at all.
    Q_PROPERTY(bool editorEnabled READ editorEnabled WRITE setEditorEnabled NOTIFY optionsChanged)
    Q_PROPERTY(ColorCodeOptions colorCode READ colorCode NOTIFY optionsChanged)

public:
    explicit Shortcuts(Preferences &preferences, QObject *parent = nullptr);

    ShortcutList *everywhere() { return &m_everywhere; }
    ShortcutList *editor() { return &m_editor; }
    bool editorEnabled() const { return m_editorEnabled; }
    void setEditorEnabled(bool isEnabled);
    const ColorCodeOptions &colorCode() const { return m_colorCode; }
    /// Takes the fields that are given: changeColorCode({enabled: false}).
    Q_INVOKABLE void changeColorCode(const QJsonObject &fields);
    /// All that concerns the editor as on the first day.
    Q_INVOKABLE void resetEditor();

    /// What to press for an action, for menus: `shortcut: Shortcuts.textOf("saveProject")`. Empty if no key works.
    Q_INVOKABLE QString textOf(const QString &action) const;

signals:
    void optionsChanged();

private:
    void storeEditor();

    Preferences &m_preferences;
    ShortcutList m_everywhere;
    ShortcutList m_editor;
    bool m_editorEnabled = true;
    ColorCodeOptions m_colorCode;
};
