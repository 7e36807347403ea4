#pragma once

#include "components/press/PressedThing.h"

#include <QElapsedTimer>
#include <QPointF>

class QKeyEvent;
class QPointerEvent;
class QQuickWindow;

/// Lets the second press of a double-click count only for the very thing that had the first one: not for what has slid
/// below the pointer since, nor for what lies under a layer that has closed. Where one item shows entry after entry, it
/// has to say which: `property var entryId`.
///
/// The same holds for Enter and Space. They also press nothing that has got the keyboard by itself a moment ago, such
/// as a dialog, because nobody has seen that yet.
class PressGuard : public QObject {
    Q_OBJECT

public:
    /// Belongs to the window that it guards.
    explicit PressGuard(QQuickWindow &window);

    /// What lies below the pointer or has the keyboard has changed long after the press that asked for it. Whoever has
    /// lost patience and presses again does not mean the new thing.
    static void expectLatePress(const QQuickWindow &window);

    bool eventFilter(QObject *receiver, QEvent *event) override;

private:
    bool holdsBack(const QEvent &event);
    bool isMeantForOther(const QPointerEvent &press);
    bool isNear(const QPointF &place) const;

    bool isForUnseen(const QKeyEvent &press);
    /// Notices when something else has got the keyboard without having been there to go to.
    void followKeyboard();
    void noticeArrival() { m_arrival.start(); }
    Q_SLOT void followMainButton();

    const QQuickWindow &m_window;
    /// What the first of these presses was for, and where that lay.
    PressedThing m_first;
    QRectF m_firstArea;
    /// None once the pointer has moved on.
    std::optional<quint64> m_pressTime;
    /// Since things have changed below a pointer that has not moved.
    QElapsedTimer m_change;
    QPointF m_pressPlace;
    /// From a press that does not count until its release.
    bool m_isHoldingBack = false;

    /// What the last key that counted has pressed.
    PressedThing m_pressedByKey;
    /// Since the last such key, if no other came in between. Some programs send keys without their time.
    QElapsedTimer m_keyPress;
    QPointer<QQuickItem> m_focused;
    /// Since something new has the keyboard, until the user shows that he knows it.
    QElapsedTimer m_arrival;
    /// Since the user has clicked anything.
    QElapsedTimer m_click;
    /// As long as the key is held down.
    bool m_isHoldingBackKey = false;
};
