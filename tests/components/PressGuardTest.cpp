/*
 * Presses buttons in quick succession by mouse, touch and keys, on a page where a press often
 * changes what lies at that place, and checks which presses get through. What is pressed adds a
 * word to the property heard, so the words tell how many presses counted and for what. A
 * PressGuard and a HeldKeys on the window do the sifting. They run against the keyboard input
 * interval, which the tests set to a minute to outlast a whole test, or to 0 to end the wait.
 */
#include "components/press/PressGuard.h"

#include "components/motion/Motion.h"
#include "components/press/HeldKeys.h"
#include "support/TestView.h"

#include <QStyleHints>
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
            TextButton { text: "1"; onClicked: page.hear(text) }
            TextButton { text: "2"; onClicked: page.hear(text) }
        }
        Column {
            y: 350
            TextInputField { id: code; objectName: "code"; onAccepted: { page.hear("code"); count.forceActiveFocus() } }
            TextButton { text: "Write"; onClicked: code.forceActiveFocus() }
            TextInputField { id: count; onAccepted: { page.hear("count"); code.forceActiveFocus() } }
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
    PressGuardTest()
    {
        // Members are made before this body runs, so view already has the window that both objects
        // need.
        new PressGuard(*view.root()->window());
        new HeldKeys(*view.root()->window());
        setTimeToSee(60'000);
    }
    // The style hints belong to the application and outlive the fixture, so the minute must not
    // stay for the tests that follow.
    ~PressGuardTest() override { setTimeToSee(0); }

    /// In milliseconds.
    static void setTimeToSee(int time) { QGuiApplication::styleHints()->setKeyboardInputInterval(time); }

    QString heard()
    {
        // Gives pending events time to arrive before the words are read; the trim takes off the
        // space that hear() puts after each word.
        QTest::qWait(20);
        return view.root()->property("heard").toString().trimmed();
    }

    void write(const std::string &text)
    {
        for (const char letter : text)
            QTest::keyClick(view.root()->window(), letter);
    }

    using Press = std::function<void(QPoint)>;
    const Press click = [this](QPoint place) {
        QTest::mouseClick(view.root()->window(), Qt::LeftButton, {}, place);
        QTest::qWait(20);
        // After a release QTest moves its mouse clock on by the double-click interval, to keep two
        // clicks apart. Taking back all but 100 ms of it makes the next click a quick second one.
        QTest::lastMouseTimestamp -= QTest::mouseDoubleClickInterval - 100; // the next one comes soon
    };
    const Press tap = [this](QPoint place) {
        // Each temporary sends its event when the statement ends, so press and release arrive as
        // two events.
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
    // Each case gets three presses. A button that turns to another name or entry, or becomes busy,
    // counts the first alone. "More" is made anew each time but keeps its entryId, so all three
    // count, as they do for the unchanging "1". "Ask" hears nothing: the later presses must not
    // answer the question that the first one opened.
    struct {
        const char *button;
        const char *heard;
    } const cases[] = {
        {"Unblock", "Ana"},         {"Approve", "approve0"}, {"Take down", "Take down"}, {"Send", "send"}, {"Ask", ""},
        {"More", "more more more"}, {"1", "1 1 1"},
    };
    view.shared<Motion>().setReduced(true); // or an answer would be heard only once the question has faded
    // The keys ignore the place and go to whatever has the focus, which may have changed since the
    // first press.
    const Press enter = [this](QPoint) { view.pressKey(Qt::Key_Return); };
    const Press space = [this](QPoint) { view.pressKey(Qt::Key_Space); };
    for (const Press &press : {click, tap, enter, space}) {
        for (const auto &[button, wanted] : cases) {
            SCOPED_TRACE(button);
            const QPoint place = TestView::centreOf(*view.button(button));
            // Moving by Tab ends the wait for keys, so what the case before has changed does not
            // hold back the first press of this one.
            view.pressKey(Qt::Key_Tab);
            view.button(button)->forceActiveFocus(Qt::TabFocusReason);
            press(place);
            press(place + QPoint(3, 3));
            press(place);
            EXPECT_EQ(heard(), wanted);
            // Closes the question that "Ask" leaves open. The lines below then put the page back
            // to its start, since the same cases run again for the next kind of press.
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
    // Three seconds are too long for a quick second press, so the click below would approve entry
    // 1 if expectLatePress() did not announce it. After three more seconds a click counts again.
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
    // Motion is not reduced here, so the question is still fading when the clicks on cancel and
    // beside come. Neither may reach the rectangle that fills the page, where it would be heard as
    // "page". Once the question has gone, a click at the place of Yes does reach it.
    for (const QPoint place : {yes, cancel, beside})
        click(place);
    view.waitUntilGone("Yes");
    EXPECT_EQ(heard(), "yes");
    click(yes);
    EXPECT_EQ(heard(), "yes page");
}

TEST_F(PressGuardTest, LetsNoKeyAnswerWhatHasJustOpened)
{
    view.shared<Motion>().setReduced(true);
    QQuickWindow &window = *view.root()->window();
    const auto opened = [this] {
        view.button("Ask")->forceActiveFocus(Qt::TabFocusReason);
        QMetaObject::invokeMethod(view.button("Ask"), "clicked"); // as what comes by itself
        view.button("Yes");
    };
    opened();
    write("cat"); // meant for the page
    // Yes would take this Return, but the question has opened within the minute, so nothing may be
    // heard.
    view.pressKey(Qt::Key_Return);
    EXPECT_EQ(heard(), "");
    setTimeToSee(0);
    // A key event made by hand has the timestamp 0 and must still be able to answer once the wait
    // is over.
    QKeyEvent untimed(QEvent::KeyPress, Qt::Key_Return, {}); // as from a program that helps its user
    QCoreApplication::sendEvent(&window, &untimed);
    view.waitUntilGone("Yes");
    EXPECT_EQ(heard(), "yes");

    setTimeToSee(60'000);
    opened();
    view.pressKey(Qt::Key_Tab); // whoever moves knows where he is
    view.pressKey(Qt::Key_Tab);
    view.pressKey(Qt::Key_Return);
    view.waitUntilGone("Yes");
    EXPECT_EQ(heard(), "yes yes");
}

TEST_F(PressGuardTest, LetsNoKeyPressTheEntryThatMovesUp)
{
    view.pressKey(Qt::Key_Tab);
    view.button("Unblock")->forceActiveFocus(Qt::TabFocusReason);
    // Ana's row goes and the focus moves to the button of Ben, which has the same text. A Return
    // meant for Ana would now unblock Ben, so it is held back until the time to see is set to 0.
    view.root()->setProperty("blocked", QStringList{"Ben", "Cleo"}); // as soon as the server has answered
    EXPECT_TRUE(TestView::waitUntil([this] { return view.button("Unblock")->hasActiveFocus(); }));
    view.pressKey(Qt::Key_Return);
    EXPECT_EQ(heard(), "");
    setTimeToSee(0);
    view.pressKey(Qt::Key_Return);
    EXPECT_EQ(heard(), "Ben");
}

TEST_F(PressGuardTest, DelaysNobodyWhoWrites)
{
    auto *code = view.find("code");
    code->forceActiveFocus(Qt::TabFocusReason);
    // The minute still applies, and each Return moves the focus to the other field, as a change
    // that would hold back a button's key. In text fields the keys have to count all the same:
    // three Returns give "code count code", and the space stays in the text.
    write("a b");
    for (int press = 0; press < 3; ++press)
        view.pressKey(Qt::Key_Return);
    EXPECT_EQ(heard(), "code count code");
    EXPECT_EQ(code->property("text"), "a b");
}

TEST_F(PressGuardTest, LeavesAHeldKeyToWhatItHasPressed)
{
    // Without a time to see, what holds back the repeats below is the rule for held keys alone.
    setTimeToSee(0);
    view.button("Write")->forceActiveFocus(Qt::TabFocusReason);
    // Timestamps are set by hand so that the gaps do not depend on the speed of the machine.
    quint64 time = 1000;
    const auto send = [&](QEvent::Type type) {
        QKeyEvent event(type, Qt::Key_Return, {}, 36, 0, 0);
        event.setTimestamp(time);
        QCoreApplication::sendEvent(view.root()->window(), &event);
    };
    send(QEvent::KeyPress);
    // Release and press of a repeat bear the same time, which marks a key that is still down. The
    // first press has moved the focus to the field, so a repeat that got through would be heard as
    // "code".
    for (int repeat = 0; repeat < 5; ++repeat) {
        time += 40;
        send(QEvent::KeyRelease); // as X tells it
        send(QEvent::KeyPress);
    }
    EXPECT_EQ(heard(), "");
    time += 40;
    send(QEvent::KeyRelease);
    // Here 50 ms lie between release and press, so the key was really let go, and the new press
    // counts for the field.
    time += 50;
    send(QEvent::KeyPress);
    EXPECT_EQ(heard(), "code");
}
