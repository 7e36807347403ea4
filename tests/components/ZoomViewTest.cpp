/*
 * Zooms and moves the content of a ZoomView by keys and checks where it lies in the scene.
 */
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(ZoomView, AnswersToKeys)
{
    TestView view("ZoomView { focus: true; Item { objectName: 'content'; width: 400; height: 300 } }");
    const QQuickItem &content = *view.find("content");
    const auto place = [&] { return content.mapRectToScene({0, 0, 400, 300}); };
    view.root()->forceActiveFocus();

    view.pressKey(Qt::Key_Plus);
    // One step enlarges by 1.2, from 400 to 480. Right then moves the content 40 to the left.
    EXPECT_EQ(place().size(), QSizeF(480, 360));
    EXPECT_EQ(place().center(), QPointF(200, 150)) << "what lay in the middle stays there";
    view.pressKey(Qt::Key_Right);
    EXPECT_EQ(place().center(), QPointF(160, 150));
    view.pressKey(Qt::Key_0);
    EXPECT_EQ(place(), QRectF(0, 0, 400, 300));
}
