#include "components/press/PressGuard.h"

#include "components/motion/Motion.h"
#include "support/TestView.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

// Things to press that change what lies below the pointer, and some that are meant to be pressed quickly.
const char *page = R"(
    Item {
        id: page

        property string heard
        property var blocked: ["Ana", "Ben", "Cleo"]
        property int current: 0
        property int packs: 0
        property bool isSold: true
        property bool isBusy: false

        function hear(what) { heard += what + " " }

        LayerHost {}
        Column { // rows that leave, each of which leads to a page
            Repeater {
                model: page.blocked
                PressableCard {
                    id: row
                    required property int index
                    required property string modelData
                    width: 400
                    onClicked: page.hear("open" + modelData)
                    contentItem: Item {
                        implicitHeight: 48
                        TextButton {
                            text: "Unblock"
                            onClicked: {
                                page.hear(row.modelData)
                                page.blocked = page.blocked.filter(name => name !== row.modelData)
                            }
                        }
                    }
                }
            }
        }
        TextButton { // one item for entry after entry
            property var entryId: page.current
            y: 150
            text: "Approve"
            onClicked: { page.hear("approve" + page.current); ++page.current }
        }
        TextButton {
            x: 150
            y: 150
            text: page.isSold ? "Take down" : "Put on shelf"
            onClicked: { page.hear(text); page.isSold = !page.isSold }
        }
        PressableCard {
            y: 200
            width: 400
            onClicked: page.hear("row")
            contentItem: Item {
                implicitHeight: 48
                TextButton { text: "Send"; loading: page.isBusy; onClicked: { page.hear("send"); page.isBusy = true } }
            }
        }
        TextButton {
            y: 250
            text: "Ask"
            onClicked: Layers.confirm({title: "Sure?", message: "Really?", confirmLabel: "Yes"}, () => page.hear("yes"))
        }
        Row {
            y: 300
            Repeater { // made anew with every press
                model: [page.packs]
                TextButton {
                    readonly property var entryId: "A01"
                    text: "More"
                    onClicked: { page.hear("more"); ++page.packs }
                }
            }
            KeypadKey { text: "1"; onClicked: page.hear(text) }
            KeypadKey { text: "2"; onClicked: page.hear(text) }
        }
        Rectangle { // below the buttons of the question
            anchors.centerIn: parent
            z: -1
            width: 500
            height: 600
            TapHandler { onTapped: page.hear("page") }
        }
    })";

class PressGuardTest : public testing::Test {
protected:
    PressGuardTest() { new PressGuard(*view.root()->window()); }

    QString heard()
    {
        QTest::qWait(20);
        return view.root()->property("heard").toString().trimmed();
    }

    using Press = std::function<void(QPoint)>;
    const Press click = [this](QPoint place) {
        QTest::mouseClick(view.root()->window(), Qt::LeftButton, {}, place);
        QTest::qWait(20);
        QTest::lastMouseTimestamp -= QTest::mouseDoubleClickInterval - 100; // the next one comes soon
    };
    const Press tap = [this](QPoint place) {
        QTest::touchEvent(view.root()->window(), &screen).press(0, place);
        QTest::touchEvent(view.root()->window(), &screen).release(0, place);
        QTest::qWait(20);
    };

    TestView view{page, {500, 600}};
    QPointingDevice &screen = *QTest::createTouchDevice();
};

} // namespace

TEST_F(PressGuardTest, CountsTheSecondPressOnlyForWhatHadTheFirst)
{
    struct {
        const char *button;
        const char *heard;
    } const cases[] = {
        {"Unblock", "Ana"},         {"Approve", "approve0"}, {"Take down", "Take down"}, {"Send", "send"}, {"Ask", ""},
        {"More", "more more more"}, {"1", "1 1 1"},
    };
    for (const Press &press : {click, tap}) {
        for (const auto &[button, wanted] : cases) {
            SCOPED_TRACE(button);
            const QPoint place = TestView::centreOf(*view.button(button));
            press(place);
            press(place + QPoint(3, 3));
            press(place);
            EXPECT_EQ(heard(), wanted);
            view.pressKey(Qt::Key_Escape);
            view.waitUntilGone("Yes");
            view.root()->setProperty("heard", {});
            view.root()->setProperty("isBusy", false);
            view.root()->setProperty("isSold", true);
            view.root()->setProperty("current", 0);
            view.root()->setProperty("blocked", QStringList{"Ana", "Ben", "Cleo"});
        }
    }
}

TEST_F(PressGuardTest, HoldsBackImpatienceOnceTheNextEntryIsThere)
{
    const QPoint approve = TestView::centreOf(*view.button("Approve"));
    click(approve);
    QTest::lastMouseTimestamp += 3000; // as the server takes its time
    PressGuard::expectLatePress(*view.root()->window());
    click(approve);
    EXPECT_EQ(heard(), "approve0");
    QTest::lastMouseTimestamp += 3000;
    click(approve);
    EXPECT_EQ(heard(), "approve0 approve1");
}

TEST_F(PressGuardTest, LetsNoPressThroughALayerThatCloses)
{
    click(TestView::centreOf(*view.button("Ask")));
    const QPoint yes = TestView::centreOf(*view.button("Yes"));
    const QPoint cancel = TestView::centreOf(*view.button("Cancel"));
    const QPoint beside(5, 590);
    for (const QPoint place : {yes, cancel, beside})
        click(place);
    view.waitUntilGone("Yes");
    EXPECT_EQ(heard(), "yes");
    click(yes);
    EXPECT_EQ(heard(), "yes page");
}
