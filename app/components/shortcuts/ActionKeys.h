#pragma once

#include "components/shortcuts/KeyListener.h"
#include "components/shortcuts/ShortcutList.h"

/// Tells when the user presses a key of a list.
class ActionKeys : public KeyListener {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(ShortcutList *list MEMBER m_list)
    /// The ids of the actions that can be done here.
    Q_PROPERTY(QStringList actions MEMBER m_actions)

public:
    using KeyListener::KeyListener;

signals:
    void pressed(const QString &action);

protected:
    bool wants(const QKeyEvent &key) const override { return !actionOf(key).isEmpty(); }
    void press(const QKeyEvent &key) override;

private:
    QString actionOf(const QKeyEvent &key) const;

    QPointer<ShortcutList> m_list;
    QStringList m_actions;
};
