#pragma once

#include "components/shortcuts/KeyBinding.h"

#include <QHash>
#include <QQmlEngine>

/// Something that the user can do with a key.
struct ShortcutAction {
    /// As settings name it.
    QString id;
    QString group;
    /// The key of its text.
    QString label;
    KeyBinding usual;
    /// Works besides the chosen one unless it stands for something else.
    KeyBinding also = {};
};

/// The keys that stand for some actions, as the user wants them.
class ShortcutList : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Shortcuts has them")

    /// In their order, as {id, group, label}.
    Q_PROPERTY(QVariantList actions READ actions CONSTANT)
    /// By id what to press, such as "Ctrl + S". Actions without a key are missing.
    Q_PROPERTY(QVariantMap keys READ keys NOTIFY changed)
    /// The ids of those that have another key than on the first day.
    Q_PROPERTY(QStringList customized READ customized NOTIFY changed)

public:
    ShortcutList(QList<ShortcutAction> actions, QObject *parent);

    QVariantList actions() const;
    QVariantMap keys() const;
    QStringList customized() const;

    std::optional<KeyBinding> binding(const QString &action) const { return m_bindings.value(action); }
    const KeyBinding &usualBinding(const QString &action) const { return find(action).usual; }
    QString labelOf(const QString &action) const { return find(action).label; }
    /// The action that a key is bound to, or an empty text. One action can be left out.
    QString ownerOf(const KeyBinding &key, const QString &except = {}) const;
    /// What happens when the user presses the key.
    QString actionOf(const KeyBinding &pressed) const;

    /// Nothing leaves the action without a key.
    void bind(const QString &action, const std::optional<KeyBinding> &binding);
    Q_INVOKABLE void clear(const QString &action) { bind(action, {}); }
    Q_INVOKABLE void resetAll();

    QJsonObject toJson() const;
    /// Actions that are missing there get their usual key.
    void read(const QJsonObject &json);

signals:
    void changed();

private:
    const ShortcutAction &find(const QString &action) const;

    const QList<ShortcutAction> m_actions;
    QHash<QString, std::optional<KeyBinding>> m_bindings;
};
