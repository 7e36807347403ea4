/*
 * Follows an AnimatedBranchStack of three views through changes of its currentIndex. The fixture
 * finds a view by the name that the model gives it and tells whether it is built, seen and faded
 * in. clicks() and opacity() need a branch that is built, as they use the result of branch()
 * unchecked. Motion runs unless a test reduces it, so the middle of a change is read at once and
 * its end is waited for.
 */
#include "components/motion/Motion.h"
#include "support/TestView.h"

#include <QQuickItem>
#include <gtest/gtest.h>

namespace {

/// Three branches, each of which counts the clicks on it.
class BranchStackTest : public testing::Test {
protected:
    TestView view{R"(
        AnimatedBranchStack {
            model: ["a", "b", "c"]
            MouseArea {
                required property string modelData
                property int clicks: 0
                objectName: modelData
                onClicked: ++clicks
            }
        })"};

    void show(int index) { view.root()->setProperty("currentIndex", index); }
    /// The view of a branch, or nothing while it is not built.
    QQuickItem *branch(const QString &name) const
    {
        // The children of the stack are places, and a view is the first child of its place. The
        // fading is done on the place, hence parentItem() in opacity().
        for (const QQuickItem *place : view.root()->childItems()) {
            const auto views = place->childItems();
            if (!views.isEmpty() && views.first()->objectName() == name)
                return views.first();
        }
        return nullptr;
    }
    int clicks(const QString &name) const { return branch(name)->property("clicks").toInt(); }

    /// The branches that can be seen, the lowest first.
    QString seen() const
    {
        QString names;
        for (const QString name : {"a", "b", "c"}) {
            if (branch(name) && branch(name)->isVisible())
                names += name;
        }
        return names;
    }
    qreal opacity(const QString &name) const { return branch(name)->parentItem()->opacity(); }
};

} // namespace

TEST_F(BranchStackTest, BuildsABranchWhenItIsFirstShownAndKeepsItsState)
{
    ASSERT_EQ(seen(), "a");
    EXPECT_EQ(opacity("a"), 1);
    EXPECT_FALSE(branch("b"));
    view.click(*view.root());
    show(2);
    // Going from 0 to 2 does not build the branch between them.
    EXPECT_FALSE(branch("b"));
    EXPECT_TRUE(TestView::waitUntil([this] { return seen() == "c"; }));
    show(0);
    // A view that was built anew would count from 0 again.
    EXPECT_EQ(clicks("a"), 1);
}

TEST_F(BranchStackTest, FadesTheNewBranchInWhileTheOldOneStaysWithoutInput)
{
    show(1);
    EXPECT_EQ(seen(), "ab");
    EXPECT_LT(opacity("b"), 0.5);
    EXPECT_EQ(opacity("a"), 1);
    view.click(*view.root());
    EXPECT_EQ(clicks("a"), 0);
    EXPECT_EQ(clicks("b"), 1);

    show(2); // in the middle of it: the first branch goes at once
    EXPECT_EQ(seen(), "bc");
    EXPECT_TRUE(TestView::waitUntil([this] { return seen() == "c" && opacity("c") == 1; }));
}

TEST_F(BranchStackTest, SwitchesAtOnceWhenNoMotionIsWanted)
{
    view.shared<Motion>().setReduced(true);
    show(1);
    EXPECT_EQ(seen(), "b");
    EXPECT_EQ(opacity("b"), 1);
}
