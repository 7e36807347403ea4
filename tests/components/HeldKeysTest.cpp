/*
 * Sends key events to a window with a HeldKeys and counts the clicks of a focused button. A held
 * key arrives as a run of releases and presses, which must be told from a key that is pressed
 * again. The time stamps decide: a press at the same moment as the release before it continues the
 * hold, one 50 ms later is a new press, and without times nothing is taken for held.
 */
#include "components/press/HeldKeys.h"

#include "support/TestView.h"

#include <QQuickWindow>
#include <gtest/gtest.h>

// As while a screen reader listens.
TEST(HeldKeys, AreNotSeenInKeysWithoutTheirTime)
{
    TestView view(R"(
        Item {
            property int presses: 0
            TextButton { text: "Approve"; onClicked: ++parent.presses }
        })");
    QQuickWindow &window = *view.root()->window();
    new HeldKeys(window);
    view.button("Approve")->forceActiveFocus(Qt::TabFocusReason);
    // These events carry no time, so there is no gap between them, as in a hold; yet the four
    // pairs must count as 4.
    for (const int key : {Qt::Key_Return, Qt::Key_Return, Qt::Key_Space, Qt::Key_Space}) {
        for (const QEvent::Type type : {QEvent::KeyPress, QEvent::KeyRelease}) {
            QKeyEvent event(type, key, {}, 36, 0, 0);
            QCoreApplication::sendEvent(&window, &event);
        }
    }
    EXPECT_EQ(view.root()->property("presses"), 4);
}

TEST(HeldKeys, PressAButtonOnce)
{
    TestView view(R"(
        Item {
            property int presses: 0
            TextButton { text: "Approve"; focus: true; onClicked: ++parent.presses }
        })");
    QQuickWindow &window = *view.root()->window();
    new HeldKeys(window);
    view.button("Approve")->forceActiveFocus(Qt::TabFocusReason);
    quint64 time = 1000;
    const auto send = [&](QEvent::Type type, int key, bool isRepeat) {
        QKeyEvent event(type, key, {}, 36, 0, 0, {}, isRepeat);
        event.setTimestamp(time);
        QCoreApplication::sendEvent(&window, &event);
    };
    for (const int key : {Qt::Key_Return, Qt::Key_Space}) {
        for (const bool isTold : {true, false}) { // whether Qt knows that it is a repeat
            SCOPED_TRACE(testing::Message() << key << isTold);
            view.root()->setProperty("presses", 0);
            const auto hold = [&] {
                send(QEvent::KeyPress, key, false);
                for (int repeat = 0; repeat < 5; ++repeat) {
                    time += 40;
                    // Release and press share one time, 40 ms after the last pair. With isTold
                    // false that is the sole sign of a repeat.
                    send(QEvent::KeyRelease, key, isTold);
                    send(QEvent::KeyPress, key, isTold);
                }
                time += 40;
                send(QEvent::KeyRelease, key, false);
            };
            hold();
            EXPECT_EQ(view.root()->property("presses"), 1);
            time += 50; // quick fingers
            hold();
            EXPECT_EQ(view.root()->property("presses"), 2);
            time += 50;
        }
    }
}
