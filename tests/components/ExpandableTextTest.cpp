/*
 * Checks that a word of a long text can be copied while the text is folded, and that "Show all"
 * makes it more than twice as high.
 */
#include "support/TestView.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QQuickItem>
#include <QTest>
#include <gtest/gtest.h>

TEST(ExpandableTextTest, CanBeCopiedFromWhileItIsFolded)
{
    TestView view(R"(ExpandableText { width: 300; text: "Sunday ".repeat(60) })");
    QQuickWindow &window = *view.root()->window();
    const qreal folded = view.root()->implicitHeight();
    // The double click selects the word under it, without the space that follows.
    QTest::mouseDClick(&window, Qt::LeftButton, {}, {10, 10});
    QTest::keyClick(&window, Qt::Key_C, Qt::ControlModifier);
    EXPECT_EQ(QGuiApplication::clipboard()->text(), "Sunday");

    view.click(*view.button("Show all"));
    EXPECT_TRUE(TestView::waitUntil([&] { return view.root()->implicitHeight() > 2 * folded; }));
}
