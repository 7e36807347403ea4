#pragma once

#include "components/shortcuts/KeyListener.h"
#include "components/shortcuts/SystemKey.h"

#include <QKeyEvent>

/// Takes the key that the user shows, but none by which he moves, presses and leaves in every dialog.
class KeyRecorder : public KeyListener {
    Q_OBJECT
    QML_ELEMENT

    /// Takes only what can work while another program is in front.
    Q_PROPERTY(bool forSystem MEMBER m_isForSystem)
    /// Takes nothing that is needed for typing, as the key will be gone for all other programs.
    Q_PROPERTY(bool forAllPrograms MEMBER m_isForAllPrograms)

public:
    using KeyListener::KeyListener;

signals:
    void recorded(const KeyBinding &key);
    /// With the key of the text that tells why.
    void refused(const QString &reason);

protected:
    bool mayHave(const QKeyEvent &) const override { return true; }
    bool wants(const QKeyEvent &event) const override;
    void press(const QKeyEvent &event) override;

private:
    bool m_isForSystem = false;
    bool m_isForAllPrograms = false;
};
