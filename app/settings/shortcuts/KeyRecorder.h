#pragma once

#include "components/shortcuts/KeyListener.h"
#include "components/shortcuts/SystemKey.h"

#include <QKeyEvent>

/// Takes every key, so that the user can show the one that he wants.
class KeyRecorder : public KeyListener {
    Q_OBJECT
    QML_ELEMENT

    /// Takes only what can work while another program is in front.
    Q_PROPERTY(bool forSystem MEMBER m_isForSystem)

public:
    using KeyListener::KeyListener;

signals:
    void recorded(const KeyBinding &key);
    void refused();

protected:
    bool mayHave(const QKeyEvent &) const override { return true; }
    bool wants(const QKeyEvent &) const override { return true; }
    void press(const QKeyEvent &event) override
    {
        const KeyBinding key = KeyBinding::pressedIn(event);
        if (!key.keyId || event.isAutoRepeat())
            return;
        if (m_isForSystem && !systemKey(key))
            emit refused();
        else
            emit recorded(key);
    }

private:
    bool m_isForSystem = false;
};
