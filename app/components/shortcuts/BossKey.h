#pragma once

#include "components/shortcuts/SystemKey.h"
#include "core/sharing/SharedObjects.h"

#include <QPointer>
#include <QWindow>
#include <functional>

/// Gets the program's window out of sight at once, and back where it was.
class BossKey : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(BossKey)

public:
    explicit BossKey(QObject *parent)
        : QObject(parent)
    {
    }

    /// Lets the system call toggle() for a key in place of the former one, or for none, and answers whether it does.
    /// This one stands in for a system that has no such keys.
    std::function<bool(const SystemKey &)> registerKey = [](const SystemKey &key) { return key == SystemKey(); };

    void setWindow(QWindow &window);
    /// Takes the first key of F10, F9, F8 and F7 that no other program has, and answers whether there is one.
    bool useDefaultKey();
    /// Answers whether the system allows the key. If not, the former one stays.
    bool setBinding(const std::optional<KeyBinding> &binding);

    Q_INVOKABLE void toggle();

private:
    bool setKey(const SystemKey &key);
    void hide();
    void restore();

    SystemKey m_key;
    QPointer<QWindow> m_window;
    /// Ends when the window comes back in whatever way.
    bool m_isHidden = false;
    std::optional<QRect> m_place;
};
