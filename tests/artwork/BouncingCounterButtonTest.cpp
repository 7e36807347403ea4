/*
 * Checks when the picture of the button bounces: on a tap and on the change of "active" from false
 * to true, but neither on the change back nor when the button is created active. The bounce is
 * read from the scale and rotation of the child named "picture", polled with waitUntil().
 */
#include "support/TestView.h"

#include <QQuickItem>
#include <gtest/gtest.h>

TEST(BouncingCounterButton, BouncesWhenTappedAndWhenItBecomesActive)
{
    TestView view(R"(
        import Tessellane.Artwork
        BouncingCounterButton { objectName: "likes"; picture: "qrc:/assets/images/pixel_heart.png" })");
    auto *likes = view.find("likes");
    const QQuickItem *picture = likes->findChildren<QQuickItem *>("picture").value(0);
    ASSERT_TRUE(picture);
    const auto isBouncing = [&] { return picture->scale() > 1.1; };
    const auto isAtRest = [&] { return picture->scale() == 1 && picture->rotation() == 0; };

    view.click(*likes);
    EXPECT_TRUE(TestView::waitUntil(isBouncing));
    EXPECT_TRUE(TestView::waitUntil(isAtRest));
    likes->setProperty("active", true);
    EXPECT_TRUE(TestView::waitUntil(isBouncing));
    EXPECT_TRUE(TestView::waitUntil(isAtRest));
    likes->setProperty("active", false);
    // Here the timeout is the success: the scale has to stay at 1.1 or below for the whole 200 ms.
    EXPECT_FALSE(TestView::waitUntil(isBouncing, 200));
}

TEST(BouncingCounterButton, RestsWhenItWasActiveBefore)
{
    TestView view(R"(
        import Tessellane.Artwork
        Item {
            property bool liked: true
            BouncingCounterButton {
                objectName: "likes"
                picture: "qrc:/assets/images/pixel_heart.png"
                active: parent.liked
            }
        })");
    const QQuickItem *picture = view.find("likes")->findChildren<QQuickItem *>("picture").value(0);
    ASSERT_TRUE(picture);
    // Stricter than the test above: any scale other than 1 within 300 ms would count as a bounce,
    // even a small one.
    EXPECT_FALSE(TestView::waitUntil([&] { return picture->scale() != 1; }, 300));
}
