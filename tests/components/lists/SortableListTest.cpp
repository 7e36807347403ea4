/*
 * Sorts a list of 5000 numbered rows by mouse and by keyboard in a window that shows ten of them.
 * The list itself only reports a move; the page's onMoved handler changes the model, and ends()
 * reads from that model what has come of it. Tests take a row by its handle, which exists only
 * while the row is built, so they look it up again after each move.
 */
#include "components/motion/Motion.h"
#include "support/TestView.h"

#include <gtest/gtest.h>

namespace {

class SortableList : public testing::Test {
protected:
    SortableList() { view.shared<Motion>().setReduced(true); }

    // The QML function has to return var, since the call asks for a QVariant. That is why
    // removeSecond returns something too.
    QVariant evaluate(const char *function)
    {
        QVariant result;
        QMetaObject::invokeMethod(view.root(), function, Q_RETURN_ARG(QVariant, result));
        return result;
    }
    /// The numbers that stand first and last.
    QString ends() { return evaluate("ends").toString(); }
    QQuickItem *handle(const QString &row)
    {
        // Goes by the handle's text. Callers use the result at once, so the row must be one that
        // the list has built.
        for (auto *item : view.button(row)->findChildren<QQuickItem *>()) {
            if (item->property("text") == "Drag to change the order")
                return item;
        }
        return nullptr;
    }

    TestView view{R"(
        Rectangle {
            id: page

            property int made: 0

            function ends(): var {
                const at = [0, 1, numbers.count - 2, numbers.count - 1]
                return at.map(index => numbers.get(index).number).join(" ")
            }
            function removeSecond(): var {
                numbers.remove(1)
                return true
            }

            color: AppColors.cardBackground
            SortableList {
                id: list
                objectName: "list"
                anchors.fill: parent
                rowHeight: 40
                onMoved: (from, to) => numbers.move(from, to, 1)
                model: ListModel {
                    id: numbers
                    Component.onCompleted: {
                        for (let number = 1; number <= 5000; ++number)
                            append({number})
                    }
                }
                delegate: SortableRow {
                    id: row
                    required property int number
                    view: list
                    text: "Work " + number
                    contentItem: Row {
                        SortHandle { row: row }
                        Label { text: row.text }
                    }
                    Component.onCompleted: ++page.made
                }
            }
        })",
                  {300, 400}};
};

} // namespace

TEST_F(SortableList, TakesARowFromOneEndOfThousandsToTheOther)
{
    const QPoint from = view.centreOf(*handle("Work 1"));
    view.press(from);
    // The first move takes the row up. The second holds it 5 pixels above the lower edge, where
    // the list has to scroll on by itself.
    view.move(from + QPoint(0, 60));
    view.move({from.x(), 395});
    EXPECT_TRUE(view.waitUntil([&] { return view.find("list")->property("atYEnd").toBool(); }, 15'000));
    EXPECT_EQ(ends(), "1 2 4999 5000") << "it has not been dropped yet";
    // The lowest 40 pixels, one row high. If nothing were drawn there, the strip would equal one
    // filled with the colour of its own corner.
    const QImage place = view.picture().copy(0, 360, 200, 40);
    QImage blank(place);
    blank.fill(place.pixelColor(0, 0));
    EXPECT_NE(place, blank) << "one sees what one drags";
    view.release({from.x(), 395});
    EXPECT_LT(view.centreOf(*handle("Work 1")).y(), 400) << "and where it has come to";
    EXPECT_EQ(ends(), "2 3 5000 1");
}

// Ten rows of 40 fill the 400 pixels; the limit leaves room for a few more.
TEST_F(SortableList, MakesOnlyTheRowsInSight) { EXPECT_LT(view.root()->property("made").toInt(), 20); }

TEST_F(SortableList, IsSortedByKeysAsWell)
{
    handle("Work 2")->forceActiveFocus();
    // Up at the top changes nothing. End puts 2 behind 5000, and Up from there puts it one before
    // the last.
    const std::pair<Qt::Key, QString> steps[] = {{Qt::Key_Up, "2 1 4999 5000"},   {Qt::Key_Up, "2 1 4999 5000"},
                                                 {Qt::Key_Down, "1 2 4999 5000"}, {Qt::Key_End, "1 3 5000 2"},
                                                 {Qt::Key_Up, "1 3 2 5000"},      {Qt::Key_Home, "2 1 4999 5000"}};
    for (const auto &[key, expected] : steps) {
        view.pressKey(key);
        view.picture(); // the list lays out its rows
        EXPECT_EQ(ends(), expected);
        EXPECT_EQ(view.root()->window()->activeFocusItem(), handle("Work 2")) << expected.toStdString();
    }
}

TEST_F(SortableList, NeverDropsAnotherRowThanTheOneInHand)
{
    const QPoint from = view.centreOf(*handle("Work 3"));
    view.press(from);
    view.move(from + QPoint(0, 20));
    view.move(from + QPoint(0, 80));
    // The model still has its old order, so this removes 2, and 3 slips from index 2 to 1 while
    // index 2 now holds 4. The expected order has 3 still right behind 1.
    evaluate("removeSecond"); // deleted by another program
    view.release(from + QPoint(0, 80));
    EXPECT_EQ(ends(), "1 3 4999 5000");
}
