/*
 * Sends mouse and touch events to a button in a Flickable and reads when its press feedback begins
 * and ends. It begins with the press and outlasts a quick release for a moment, while moving too
 * far ends it at once. The time after a release is measured by one shared helper, which the tests
 * call last.
 */
#include "support/TestView.h"

#include <QElapsedTimer>
#include <QPointingDevice>
#include <QQuickItem>
#include <QTest>
#include <gtest/gtest.h>

namespace {

/// A button in the middle of a scrolling page, with press feedback and a count of its clicks.
class PressFeedbackTest : public testing::Test {
protected:
    TestView view{R"(
        Flickable {
            contentHeight: 1000
            MouseArea {
                objectName: "button"
                property int clicks: 0
                x: 100; y: 100; width: 100; height: 100
                onClicked: ++clicks
                PressFeedback { objectName: "feedback" }
            }
            MouseArea { x: 100; y: 100; width: 20; height: 20 } // lies over the button's corner
        })"};

    bool pressed() const { return view.find("feedback")->property("pressed").toBool(); }
    int clicks() const { return view.find("button")->property("clicks").toInt(); }

    // Call it directly after the release, since the clock starts here: time lost before would be
    // missing from the 130 ms that must at least pass.
    void expectReleaseAfterTheDelay() const
    {
        QElapsedTimer clock;
        clock.start();
        EXPECT_TRUE(TestView::waitUntil([this] { return !pressed(); }));
        EXPECT_GE(clock.elapsed(), 130);
        EXPECT_LT(clock.elapsed(), 400);
    }

    static constexpr QPoint middle{150, 150};
};

} // namespace

TEST_F(PressFeedbackTest, StaysForAMomentAfterAQuickTapAndLeavesTheClickToTheContent)
{
    view.press(middle);
    EXPECT_TRUE(pressed());
    view.release(middle);
    EXPECT_EQ(clicks(), 1);
    EXPECT_TRUE(pressed());
    expectReleaseAfterTheDelay();
}

TEST_F(PressFeedbackTest, EndsAtOnceOnlyWhenThePointerMovesBeyondTheTolerance)
{
    view.press(middle);
    view.move(middle + QPoint(6, 8)); // 10 pixels away
    EXPECT_TRUE(pressed());
    // The tolerance counts from the place of the press: 10 pixels are still within it, 11 are not.
    view.move(middle + QPoint(0, 11));
    EXPECT_FALSE(pressed());
    // Coming back does not revive the feedback; that takes a new press.
    view.move(middle);
    EXPECT_FALSE(pressed());
    view.release(middle);
}

TEST_F(PressFeedbackTest, DoesNotFlickerBetweenTwoQuickTaps)
{
    view.press(middle);
    view.release(middle);
    // 100 + 100 ms after the first release its delay would have ended the feedback, unless the
    // second press has called that off.
    view.wait(100);
    view.press(middle);
    view.wait(100); // the first tap's time is over by now
    EXPECT_TRUE(pressed());
    view.release(middle);
    expectReleaseAfterTheDelay();
}

TEST_F(PressFeedbackTest, IgnoresPressesOnWhatCoversTheContent)
{
    // Lies in the small area from 100 to 120, which takes the press before the button below.
    view.press({110, 110});
    EXPECT_FALSE(pressed());
    view.release({110, 110});
}

TEST_F(PressFeedbackTest, FollowsTheLatestFinger)
{
    // Away from the screen's origin, window and screen coordinates differ, so mixing them up would
    // miss the button.
    view.root()->window()->setPosition(300, 200);
    const std::unique_ptr<QPointingDevice> screen(QTest::createTouchDevice());
    // With false, nothing is sent before commit(), so that the states of two fingers can go out in
    // one event.
    auto fingers = QTest::touchEvent(view.root()->window(), screen.get(), false);
    fingers.press(0, middle).commit();
    fingers.move(0, middle + QPoint(0, 5)).commit();
    EXPECT_TRUE(pressed());
    fingers.stationary(0).press(1, middle + QPoint(20, 0)).commit();
    fingers.release(0, middle).stationary(1).commit();
    // Longer than the delay after the first finger's release, so what keeps the feedback is the
    // second finger.
    view.wait(200);
    EXPECT_TRUE(pressed());
    fingers.release(1, middle + QPoint(20, 0)).commit();
    EXPECT_TRUE(pressed());
    expectReleaseAfterTheDelay();
}
