/*
 * Loads the parts of the frame around the pages one by one from QML and checks which entry is
 * selected, which section a click or key leads to, and how the space is divided. Entries are found
 * by object name among the visual children, their selection is read from the accessibility
 * interface, and signals are recorded by a spy that has to exist before the click. The last test
 * changes the size of the whole shell and follows one text field through it.
 */
#include "support/TestView.h"

#include <QAccessible>
#include <QQuickItem>
#include <QSignalSpy>
#include <QTest>
#include <gtest/gtest.h>

// Entries made by a Repeater are no QObject children.
static QQuickItem *find(const QString &name, QQuickItem *in)
{
    // The item itself counts too. The search goes down each branch before the next one, takes the
    // first match and gives null if there is none, so callers that use the result directly need a
    // name that exists.
    if (in->objectName() == name)
        return in;
    for (QQuickItem *child : in->childItems()) {
        if (QQuickItem *found = find(name, child))
            return found;
    }
    return nullptr;
}

// Asks for what a screen reader would be told. The result keeps the order of the given names, so
// it can be compared as a list.
static QStringList selectedEntries(const TestView &view, const QStringList &entries)
{
    QStringList selected;
    for (const QString &entry : entries) {
        if (QAccessible::queryAccessibleInterface(find(entry, view.root()))->state().selected)
            selected << entry;
    }
    return selected;
}

// Turns the recorded signals into section numbers in the order of their emission.
static QList<int> sections(const QSignalSpy &selected)
{
    QList<int> sections;
    for (const QVariantList &arguments : selected)
        sections << arguments.first().toInt();
    return sections;
}

TEST(DesktopSidebar, SelectsTheEntryOfItsSection)
{
    const QStringList entries = {"tabHome", "tabAssets", "beadTaskTitle", "beadInventoryTitle", "settingsTitle"};
    TestView view("import Tessellane.Shell\nDesktopSidebar {}", {240, 700});
    // -1 and 0 both stand for home, 5 and 7 both for the settings, and 4 has no entry here. Assets
    // is among the names asked for but is never expected, so a wrong selection there would show.
    const std::pair<int, QStringList> expected[] = {
        {-1, {"tabHome"}}, {0, {"tabHome"}},       {2, {"beadTaskTitle"}}, {3, {"beadInventoryTitle"}},
        {4, {}},           {5, {"settingsTitle"}}, {7, {"settingsTitle"}},
    };
    for (const auto &[index, selected] : expected) {
        view.root()->setProperty("selectedIndex", index);
        EXPECT_EQ(selectedEntries(view, entries), selected) << "section " << index;
    }
}

TEST(DesktopSidebar, LeadsToSectionsByMouseAndKeyboardEvenInALowWindow)
{
    // Only 400 high, so the last entry starts below the lower edge.
    TestView view("import Tessellane.Shell\nDesktopSidebar {}", {240, 400});
    QSignalSpy selected(view.root(), SIGNAL(selected(int)));

    view.click(*find("beadTaskTitle", view.root()));

    QQuickItem *settings = find("settingsTitle", view.root());
    EXPECT_GT(TestView::centreOf(*settings).y(), 400);
    // Moving the focus to the entry must scroll it into view. Its centre lies below 400 before and
    // above it afterwards.
    while (!settings->hasActiveFocus())
        QTest::keyClick(settings->window(), Qt::Key_Tab);
    EXPECT_LT(TestView::centreOf(*settings).y(), 400);
    QTest::keyClick(settings->window(), Qt::Key_Return);
    EXPECT_EQ(sections(selected), QList({2, 5}));
}

TEST(MobileTabBar, LeadsToSectionsAndToANewCanvas)
{
    TestView view("import Tessellane.Shell\nMobileTabBar { selectedIndex: 1 }", {360, 76});
    const QStringList tabs = {"tabHome", "profileTabArtworks", "beadTaskTitle", "beadInventoryTitle"};
    EXPECT_EQ(selectedEntries(view, tabs), QStringList("profileTabArtworks"));
    // Section 4 has no tab, and the tab that was selected must not stay marked.
    view.root()->setProperty("selectedIndex", 4);
    EXPECT_EQ(selectedEntries(view, tabs), QStringList());

    QSignalSpy selected(view.root(), SIGNAL(selected(int)));
    // The names stand in the order of the sections, so four clicks must give 0 to 3.
    for (const QString &tab : tabs)
        view.click(*find(tab, view.root()));
    EXPECT_EQ(sections(selected), QList({0, 1, 2, 3}));

    QSignalSpy createRequested(view.root(), SIGNAL(createRequested()));
    EXPECT_EQ(find("create", view.root())->x(), 156);
    view.click(*find("create", view.root()));
    EXPECT_EQ(createRequested.size(), 1);
}

TEST(CountBadge, ShowsNothingForNoneAndCutsLargeCounts)
{
    TestView view("import Tessellane.Shell\nItem { CountBadge { objectName: 'badge' } }");
    QQuickItem *badge = find("badge", view.root());
    EXPECT_FALSE(badge->isVisible());
    // 99 is the last count written out, and from 100 on the text stays "99+".
    for (const auto &[count, text] : {std::pair(7, "7"), {99, "99"}, {100, "99+"}}) {
        badge->setProperty("count", count);
        EXPECT_TRUE(badge->isVisible());
        EXPECT_EQ(badge->childItems().first()->property("text"), text);
    }
}

TEST(AppShell, KeepsItsContentWhileTheFrameChanges)
{
    // The shell passes its own size to Metrics, so resizing it acts like resizing the window. The
    // field remembers the least width it has ever had, which reveals a narrow state in passing
    // that the final size would hide.
    TestView view(R"(
        import Tessellane.Shell
        AppShell {
            id: shell
            Binding { target: Metrics; property: "size"; value: Qt.size(shell.width, shell.height) }
            TextInput {
                property real leastWidth: 960

                objectName: "field"
                anchors.fill: parent
                focus: true
                onWidthChanged: leastWidth = Math.min(leastWidth, width)
            }
        })",
                  {960, 600});
    QQuickItem *field = find("field", view.root());
    QTest::keyClick(field->window(), Qt::Key_A);
    const auto area = [&] { return field->mapRectToScene({0, 0, field->width(), field->height()}); };
    // The sidebar takes 240 of 960, which leaves 720.
    EXPECT_EQ(area(), QRectF(240, 0, 720, 600));

    // Just below 960 the sidebar gives way to the tab bar. The content then has the full area and
    // runs on behind the bar, and only the foot height tells the pages how much is covered.
    view.root()->setWidth(959.9);
    EXPECT_EQ(area(), QRectF(0, 0, 959.9, 600));
    EXPECT_GT(view.root()->property("footHeight").toReal(), 0) << "pages end behind the tab bar";
    view.root()->setProperty("navigationHidden", true);
    EXPECT_EQ(area(), QRectF(0, 0, 959.9, 600));
    EXPECT_EQ(view.root()->property("footHeight").toReal(), 0);
    // Wide enough for the sidebar again, but with the navigation hidden the content keeps the
    // whole width.
    view.root()->setWidth(960);
    EXPECT_EQ(area(), QRectF(0, 0, 960, 600));
    view.root()->setProperty("navigationHidden", false);
    // Set back only after the sidebar has returned, since that has narrowed the field to 720. If
    // the sidebar were still there at a width of 420, the field would drop to 180 for a moment.
    field->setProperty("leastWidth", 960);
    view.root()->setWidth(420);
    EXPECT_EQ(field->property("leastWidth").toReal(), 420) << "in between, texts would have hardly any room";

    QTest::keyClick(field->window(), Qt::Key_B);
    // The "a" was typed before all these changes. A field that was created anew would hold "b" at
    // most, and one without the focus would have missed it.
    EXPECT_EQ(field->property("text"), "ab");
}
