/*
 * Drives the context menu of text items with the mouse. The fixture shows fields and a label in
 * one view, choose() opens the menu by a right click and presses an entry, and saysSoon() waits
 * for the text to change, as an entry may take effect only later.
 */
#include "components/motion/Motion.h"
#include "support/TestView.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTest>
#include <gtest/gtest.h>

namespace {

class TextMenuTest : public testing::Test {
protected:
    TextMenuTest()
    {
        view.shared<Motion>().setReduced(true);
        // The x is there for the field's digit filter to remove when this is pasted.
        QGuiApplication::clipboard()->setText("7x7");
    }

    void choose(const char *name, const QString &action)
    {
        const QQuickItem &text = *view.find(name);
        QTest::mouseClick(text.window(), Qt::RightButton, {}, TestView::centreOf(text));
        view.click(*view.button(action));
    }

    bool saysSoon(const char *name, const QString &text)
    {
        return TestView::waitUntil([&] { return view.find(name)->property("text") == text; });
    }

    TestView view{R"(
        Item {
            LayerHost {}
            TextInputField {
                objectName: "field"
                width: 300
                text: "1234"
                filter: text => text.replace(/\D/g, "")
            }
            SelectableLabel { objectName: "label"; y: 100; width: 300; text: "A text to copy" }
            TextInputField { objectName: "password"; y: 200; width: 300; secret: true; text: "secret" }
        })"};
};

} // namespace

TEST_F(TextMenuTest, EditsTheSelectedTextOfAField)
{
    choose("field", "Select all");
    // Opening the menu a second time must keep the selection, or there would be nothing to cut.
    choose("field", "Cut");
    EXPECT_TRUE(saysSoon("field", ""));
    EXPECT_EQ(QGuiApplication::clipboard()->text(), "1234");

    // Cut has put "1234" on the clipboard, so the text with the letter is set again.
    QGuiApplication::clipboard()->setText("7x7");
    choose("field", "Paste");
    EXPECT_TRUE(saysSoon("field", "77"));
    EXPECT_TRUE(TestView::waitUntil([&] { return view.find("field")->hasActiveFocus(); }));
}

TEST_F(TextMenuTest, OnlyCopiesFromALabel)
{
    choose("label", "Select all");
    // Does the first half of choose() by hand, so that the open menu can be kept as a picture
    // before Copy closes it.
    QTest::mouseClick(view.root()->window(), Qt::RightButton, {}, {20, 110});
    const QQuickItem *copy = view.button("Copy");
    view.keepPicture("text-menu");
    view.click(*copy);
    EXPECT_TRUE(TestView::waitUntil([] { return QGuiApplication::clipboard()->text() == "A text to copy"; }));
}
