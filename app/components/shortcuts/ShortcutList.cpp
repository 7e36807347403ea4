/*
 * Keeps a fixed list of actions and, by id, the key that each has now. An entry of m_bindings
 * without a value means that the user took the key away, which differs from the usual key. bind()
 * and resetAll() change the entries and emit changed(), whereas read() changes them silently;
 * toJson() writes what read() understands.
 */
#include "ShortcutList.h"

#include <algorithm>

ShortcutList::ShortcutList(QList<ShortcutAction> actions, QObject *parent)
    : QObject(parent)
    , m_actions(std::move(actions))
{
    // With nothing stored, each action gets its usual key, so m_bindings has an entry for each
    // from the start.
    read({});
}

QVariantList ShortcutList::actions() const
{
    QVariantList list;
    for (const ShortcutAction &action : m_actions)
        list << QVariantMap{{"id", action.id}, {"group", action.group}, {"label", action.label}};
    return list;
}

QVariantMap ShortcutList::keys() const
{
    QVariantMap keys;
    for (const ShortcutAction &action : m_actions) {
        if (const QString text = binding(action.id).value_or(KeyBinding()).text(); !text.isEmpty())
            keys[action.id] = text;
    }
    return keys;
}

QStringList ShortcutList::customized() const
{
    QStringList ids;
    for (const ShortcutAction &action : m_actions) {
        // An action whose key was taken away counts too, since an empty optional equals no key.
        if (binding(action.id) != action.usual)
            ids += action.id;
    }
    return ids;
}

const ShortcutAction &ShortcutList::find(const QString &action) const
{
    const auto found = std::ranges::find(m_actions, action, &ShortcutAction::id);
    if (found == m_actions.end())
        qFatal("no shortcut is named %s", qPrintable(action));
    return *found;
}

QString ShortcutList::ownerOf(const KeyBinding &key, const QString &except) const
{
    if (!key.keyId)
        return {};
    for (const ShortcutAction &action : m_actions) {
        // The comparison includes the enabled flag, so a disabled binding never matches a key from
        // pressedIn(). If two actions have the same key, the earlier one in the list wins.
        if (action.id != except && binding(action.id) == key)
            return action.id;
    }
    return {};
}

QString ShortcutList::actionOf(const KeyBinding &pressed) const
{
    const QString owner = ownerOf(pressed);
    if (!owner.isEmpty() || !pressed.keyId)
        return owner;
    // The second key counts only when no action is bound to it, and only while its own action
    // still has a key: Ctrl + Y stops meaning redo once another action takes it or redo is
    // cleared.
    const auto other = std::ranges::find(m_actions, pressed, &ShortcutAction::also);
    return other != m_actions.end() && binding(other->id) ? other->id : QString();
}

void ShortcutList::bind(const QString &action, const std::optional<KeyBinding> &binding)
{
    m_bindings[action] = binding;
    emit changed();
}

void ShortcutList::resetAll()
{
    read({});
    emit changed();
}

QJsonObject ShortcutList::toJson() const
{
    QJsonObject json;
    for (const ShortcutAction &action : m_actions) {
        const auto key = binding(action.id);
        json[action.id] = key ? QJsonValue(writeRecord(*key)) : QJsonValue::Null;
    }
    return json;
}

void ShortcutList::read(const QJsonObject &json)
{
    for (const ShortcutAction &action : m_actions) {
        // Three cases: null is an action without a key, an object with a numeric keyId is a chosen
        // key, and anything else, such as a missing entry, gives the usual one.
        const QJsonValue stored = json[action.id];
        auto &binding = m_bindings[action.id];
        if (stored.isNull())
            binding.reset();
        else if (stored["keyId"].isDouble())
            binding = readRecord<KeyBinding>(stored.toObject());
        else
            binding = action.usual;
    }
}
