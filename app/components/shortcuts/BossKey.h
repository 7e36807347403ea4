#pragma once

#include "components/shortcuts/SystemKey.h"
#include "components/window/WindowPlace.h"
#include "core/sharing/SharedObjects.h"

#include <QPointer>
#include <QWindow>
#include <functional>

/// Gets the program's windows out of sight at once, and back where they were.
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

    /// What is free of each screen.
    std::function<QList<QRect>()> screens = freeAreas;
    /// Those of the program when it was started several times.
    struct OtherWindows {
        std::function<bool()> isOneInSight = [] { return false; };
        std::function<void(bool)> setHidden = [](bool) {};
    } others;

    void setWindow(QWindow &window);
    /// From now on the key works wherever the user is. The function lets the system call toggle() for a key in place of
    /// the former one, or for none, and answers whether it does. If the chosen key is refused, the first of F10, F9, F8
    /// and F7 that no other program has takes its place.
    void begin(const std::function<bool(const SystemKey &)> &registerKey);
    /// Answers false when the system refuses the key. Then the former one stays.
    bool setBinding(const std::optional<KeyBinding> &binding);

    Q_INVOKABLE void toggle();
    /// For when the key was pressed in another window, which decides who is in front.
    void setHidden(bool isHidden);
    /// Shows the window if it is hidden or minimised.
    Q_INVOKABLE void bringBack();

private:
    bool useBinding();
    void useDefaultKey();
    bool setKey(const SystemKey &key);
    void hide();
    void restore();

    std::function<bool(const SystemKey &)> m_registerKey;
    std::optional<KeyBinding> m_binding;
    SystemKey m_key;
    QPointer<QWindow> m_window;
    /// Ends when the window comes back in whatever way.
    bool m_isHidden = false;
    /// With its frame.
    std::optional<QRect> m_place;
    /// Those on which it was.
    QList<QRect> m_screens;
};
