/*
 * Opens dialogs through Layers in a live view and checks what they answer, when they answer, and
 * where the keyboard goes afterwards. The fixture starts a coroutine that asks a dialog and stores
 * its result in a shared optional; a test then clicks or presses keys and waits until that
 * optional is filled. An empty optional means that the dialog is still open, while one that holds
 * an invalid QVariant means that it closed without a choice. The tests outside the fixture bring
 * their own small QML pages, for callbacks written in QML, for dialog layout and for the text that
 * names a backup's place.
 */
#include "components/layers/Layers.h"

#include "components/files/SaveResult.h"
#include "components/layers/LoadingOverlay.h"
#include "components/layers/dialogs/BackupLocation.h"
#include "components/lists/WheelScrolling.h"
#include "components/motion/Motion.h"
#include "components/texts/LanguageController.h"
#include "support/TestProgram.h"
#include "support/TestView.h"
#include "support/Warnings.h"

#include <QDir>
#include <QQuickItem>
#include <QWheelEvent>
#include <gtest/gtest.h>

namespace {

// A page with a button that takes keys, below whatever opens.
const char *page = R"(
    FocusScope {
        id: page
        property string heard
        focus: true
        LayerHost {}
        Item {
            objectName: "target"
            width: 100
            height: 100
            focus: true
            Keys.onPressed: event => page.heard += event.text
            Shortcut { sequence: "Ctrl+S"; onActivated: page.heard += "saved" }
            TapHandler { onTapped: page.heard += "tapped" }
        }
        Item { objectName: "next"; focus: !page.children[1].visible }
    })";

class LayersTest : public testing::Test {
protected:
    // With reduced motion a test need not wait for dialogs to fade. The tests about what happens
    // during a fade set this back to false before they open anything.
    LayersTest() { view->shared<Motion>().setReduced(true); }

    // What a feature does that needs an answer.
    QCoro::Task<> ask(QString name, QVariantMap properties = {})
    {
        // The old answer has to go before the dialog opens, or answered() would be true at once in
        // a test that asks twice. The parameters are taken by value because the coroutine still
        // exists after the caller has moved on.
        answer.reset();
        answer = co_await layers.ask("Tessellane.Components/" + name, properties);
    }

    // Runs the event loop for up to 1000 ms, so a test that expects no answer spends that whole
    // time here. It is static in what it needs and also works after the view is gone.
    bool answered()
    {
        return TestView::waitUntil([&] { return answer.has_value(); }, 1000);
    }
    QString heard() { return view->root()->property("heard").toString(); }

    // Declared before the view, so it is destroyed after it. A dialog still open when the view
    // goes ends its coroutine, which then writes here.
    std::optional<QVariant> answer;
    std::unique_ptr<TestView> view = std::make_unique<TestView>(page, QSize(500, 600));
    // Fetched through the view, so it has to be declared below it.
    Layers &layers = view->shared<Layers>();
};

} // namespace

TEST_F(LayersTest, DialogsAnswerWhatTheUserChose)
{
    const QVariantMap question = {{"title", "Leave?"}, {"message", "Nothing is lost."}, {"confirmLabel", "Leave"}};
    QVariantMap deletion = question;
    deletion.insert("destructive", true);
    const QVariantMap options = {{"current", 2},
                                 {"options",
                                  QVariantList{QVariantMap{{"value", 1}, {"icon", "home"}, {"label", "One"}},
                                               QVariantMap{{"value", 2}, {"icon", "home"}, {"label", "Two"}}}}};
    // The inner function runs long after this call has returned, so it captures the text by value
    // and not the reference to a temporary.
    const auto click = [&](const QString &text) { return [=, this] { view->click(*view->button(text)); }; };
    const auto key = [&](Qt::Key key) { return [=, this] { view->pressKey(key); }; };
    // A point in the corner of the 500 by 600 window, which the dialog in the middle does not
    // cover.
    const auto pressOutside = [&] {
        view->press({3, 3});
        view->release({3, 3});
    };
    struct Case {
        QString dialog;
        QVariantMap properties;
        std::function<void()> action;
        // An empty value stands for a dialog that was closed without choosing. Cancel is
        // different: it is a choice and answers false.
        QVariant answer;
    };
    // Escape and a press outside give an invalid answer. In the picker, One answers its value 1,
    // but Two is the current option already, so choosing it counts as no change and also gives an
    // invalid answer.
    const Case cases[] = {
        {"ConfirmDialog", question, click("Leave"), true},      {"ConfirmDialog", question, click("Cancel"), false},
        {"ConfirmDialog", question, key(Qt::Key_Return), true}, {"ConfirmDialog", question, key(Qt::Key_Escape), {}},
        {"ConfirmDialog", question, pressOutside, {}},          {"ConfirmDialog", deletion, click("Leave"), true},
        {"OptionPickerDialog", options, click("One"), 1},       {"OptionPickerDialog", options, click("Two"), {}},
    };
    for (const Case &row : cases) {
        ask(row.dialog, row.properties);
        // Gives the dialog time to open and take the keyboard, so that the action meets it and not
        // the page.
        TestView::wait(50);
        row.action();
        // Has to stop the test on failure, since the next line reads the optional.
        ASSERT_TRUE(answered()) << row.dialog.toStdString();
        EXPECT_EQ(*answer, row.answer) << row.dialog.toStdString();
    }

    // The table has shown that a click confirms a destructive dialog; the same dialog must not
    // take Return for a yes. It stays open here and ends with the view.
    ask("ConfirmDialog", deletion);
    TestView::wait(50);
    view->pressKey(Qt::Key_Return);
    EXPECT_FALSE(answered()) << "Enter alone must not delete anything";
}

TEST_F(LayersTest, OptionsOpenAtThePresentOne)
{
    // Thirty options are more than fit at once. Option 24 lies beside the current one, 25, so the
    // click reaches it if the list has opened scrolled to that place, and not if it starts at
    // option 0.
    QVariantList options;
    for (int option = 0; option < 30; ++option)
        options += QVariantMap{{"value", option}, {"icon", "home"}, {"label", "Option " + QString::number(option)}};
    ask("OptionPickerDialog", {{"current", 25}, {"options", options}});
    TestView::wait(50);
    view->click(*view->button("Option 24"));
    ASSERT_TRUE(answered());
    EXPECT_EQ(answer, QVariant(24));
}

// Whoever asked, and what it shows, may be gone once it would have faded.
TEST_F(LayersTest, WhatClosesWithItsPageAnswersAndGoesAtOnce)
{
    // Fading is on, so an ordinary close would leave the dialog on screen for a while.
    view->shared<Motion>().setReduced(false);
    ask("ConfirmDialog", {{"title", "Leave?"}});
    const QQuickItem *button = view->button("OK");
    layers.closeAll();
    // There is no waiting before this line: the answer must have come by the time closeAll()
    // returns. An empty optional is unequal to any value, so this also fails when no answer came
    // at all.
    EXPECT_EQ(answer, QVariant());
    EXPECT_FALSE(button->isVisible());
}

TEST_F(LayersTest, TheFirstAnswerCountsWhileADialogFades)
{
    view->shared<Motion>().setReduced(false);
    ask("ConfirmDialog", {{"title", "Delete?"}});
    // Looked up before Cancel is clicked, so that the second click goes to the same dialog while
    // it fades out. Without the rule tested here, that click could turn false into true.
    const QQuickItem *confirm = view->button("OK");
    view->click(*view->button("Cancel"));
    view->click(*confirm);
    ASSERT_TRUE(answered());
    EXPECT_EQ(answer, QVariant(false));
}

TEST_F(LayersTest, KeyboardStaysInTheDialogAndReturnsToThePage)
{
    QQuickItem *target = view->find("target");
    ask("ConfirmDialog", {{"title", "Leave?"}});
    TestView::wait(50);
    // Enough steps to pass both buttons and come round again, so a focus chain that leads out to
    // the page would show.
    for (int i = 0; i < 5; ++i) {
        view->pressKey(Qt::Key_Tab);
        EXPECT_FALSE(target->hasActiveFocus());
    }
    // The page listens for a shortcut, a plain key and a tap, and the open dialog must keep all
    // three from it. The click on the target falls outside the dialog, which closes it and so
    // gives the answer awaited below.
    view->pressKey(Qt::Key_S, Qt::ControlModifier);
    view->pressKey(Qt::Key_A);
    view->click(*target);
    ASSERT_TRUE(answered());
    EXPECT_EQ(heard(), "");

    // The focus must be back where it was before the dialog opened. The same two keys now arrive,
    // in order: "a" from the key and "saved" from the shortcut.
    EXPECT_TRUE(target->hasActiveFocus());
    view->pressKey(Qt::Key_A);
    view->pressKey(Qt::Key_S, Qt::ControlModifier);
    EXPECT_EQ(heard(), "asaved");

    ask("ConfirmDialog");
    TestView::wait(50);
    // The item that had the focus disappears while the dialog is open. The page then marks "next"
    // as its focus item, since children[1] is the target, and closing must respect that instead of
    // going back to a hidden item.
    target->setVisible(false);
    view->pressKey(Qt::Key_Escape);
    ASSERT_TRUE(answered());
    EXPECT_TRUE(view->find("next")->hasActiveFocus());
}

TEST_F(LayersTest, KeyboardStaysInTheDialogThatTakesThePlaceOfAnother)
{
    // Opened without waiting for its answer, so that answered() speaks for the second dialog
    // alone.
    QObject *first = layers.open("Tessellane.Components/ConfirmDialog");
    TestView::wait(50);
    ask("ConfirmDialog");
    TestView::wait(50);
    // The lower dialog closes while the upper one has the keyboard. If closing gave the focus back
    // to the page, the Escape below would not reach the dialog that is left.
    QMetaObject::invokeMethod(first, "close");
    TestView::wait(50);
    view->pressKey(Qt::Key_Escape);
    EXPECT_TRUE(answered());
}

TEST_F(LayersTest, KeyboardReturnsToThePageFromADialogThatAMenuOpensAsItGoes)
{
    view->shared<Motion>().setReduced(false);
    QObject *menu = layers.open("Tessellane.Components/ConfirmDialog");
    TestView::wait(200);
    // The close begins a fade, and the next dialog opens during it. What had the focus at that
    // moment may belong to the dialog that is vanishing, so the place to return to must be the
    // page's target. The 400 ms let the first dialog go completely before Escape closes the
    // second.
    QMetaObject::invokeMethod(menu, "close");
    ask("ConfirmDialog");
    TestView::wait(400);
    view->pressKey(Qt::Key_Escape);
    ASSERT_TRUE(answered());
    EXPECT_TRUE(view->find("target")->hasActiveFocus());
}

TEST_F(LayersTest, FlowsEndWithoutAnAnswerWhenTheirWindowGoes)
{
    ask("ConfirmDialog");
    TestView::wait(50);
    // Still exists when the view is reset and is destroyed at the end of the test, so its
    // destructor must cope with a window that is gone.
    const LoadingOverlay loading(layers);
    view.reset();
    ASSERT_TRUE(answered());
    // Whoever awaits a dialog must be resumed even when the window goes, or the flow would hang.
    // It gets an invalid value, the same as for Escape.
    EXPECT_FALSE(answer->isValid());
}

TEST_F(LayersTest, LoadingOverlayBlocksUntilItIsDismissedOnce)
{
    ask("ConfirmDialog", {{"title", "Leave?"}});
    TestView::wait(50);
    {
        // Lies above the open dialog. Escape and the click on Cancel would each answer that dialog
        // if they got past the overlay.
        LoadingOverlay loading(layers);
        TestView::wait(50);
        view->keepPicture("loading");
        view->pressKey(Qt::Key_Escape);
        view->click(*view->button("Cancel"));
        TestView::wait(50);
        // The overlay is dismissed here and also goes out of scope right after. The two together
        // must end one layer, not the overlay and then the dialog beneath it.
        loading.dismiss();
    }
    EXPECT_FALSE(answered()) << "the dialog below must stay open";
    view->click(*view->button("Cancel"));
    EXPECT_TRUE(answered());
}

TEST(Layers, QmlGetsTheAnswerWhileItsPageIsThere)
{
    TestView view(R"(
        Item {
            id: root
            property string heard
            LayerHost {}
            Loader {
                id: loader
                sourceComponent: Item {
                    id: page
                    property int number: 7
                    function ask() {
                        Layers.open("Tessellane.Components/ConfirmDialog", {},
                                    sure => root.heard += sure + " " + page.number)
                    }
                }
            }
            function ask() { loader.item.ask() }
            function leave() { loader.active = false }
        })");
    view.shared<Motion>().setReduced(true);
    QMetaObject::invokeMethod(view.root(), "ask");
    // The callback adds the answer and the page's number, so "true 7" shows that it ran with its
    // page still reachable.
    view.click(*view.button("OK"));
    EXPECT_TRUE(view.waitUntil([&] { return view.root()->property("heard") == "true 7"; }));

    // Now the page is unloaded while its dialog is open. The dialog has no parent given, so it
    // stays and OK can still be clicked.
    QMetaObject::invokeMethod(view.root(), "ask");
    QMetaObject::invokeMethod(view.root(), "leave");
    view.wait(50);
    const ExpectedWarning warning("TypeError"); // the function has lost its page
    view.click(*view.button("OK"));
    view.wait(50);
    // Reading page.number fails before the sum is stored, so the text from the first round stays
    // as it was.
    EXPECT_EQ(view.root()->property("heard").toString(), "true 7");
}

TEST(Layers, TellsNothingToAViewThatGoesWhileItsMenuFades)
{
    TestView view(R"(
        Item {
            LayerHost {}
            Loader {
                id: loader
                sourceComponent: Item {
                    id: button
                    property string chosen
                    function ask() {
                        Layers.open("Tessellane.Components/ConfirmDialog", {parent: button},
                                    sure => button.chosen = sure)
                    }
                }
            }
            function ask() { loader.item.ask() }
            function leave() { loader.active = false }
        })");
    // Motion is not reduced here, so the page goes while the dialog fades after OK. The dialog
    // names the item as its parent, and the callback would write to that item, so it must not run
    // once the item is destroyed.
    QMetaObject::invokeMethod(view.root(), "ask");
    view.click(*view.button("OK"));
    QMetaObject::invokeMethod(view.root(), "leave");
    view.waitUntilGone("OK"); // without a warning
}

TEST(Layers, TellsNothingToARowThatGoesWithItsMenu)
{
    TestView view(R"(
        Item {
            id: root
            property string chosen: "nothing"
            LayerHost {}
            Repeater {
                id: rows
                model: 1
                Item {
                    id: row
                    function choose(answer: var) { root.chosen = String(answer) }
                    function ask() {
                        Layers.open("Tessellane.Components/ConfirmDialog", {parent: row}, answer => row.choose(answer))
                    }
                }
            }
            function ask() { rows.itemAt(0).ask() }
            function leave() { rows.model = 0 }
        })");
    view.shared<Motion>().setReduced(true);
    QMetaObject::invokeMethod(view.root(), "ask");
    // Looked up just to be sure that the dialog is open before its row goes.
    view.button("OK");
    QMetaObject::invokeMethod(view.root(), "leave");
    view.waitUntilGone("OK");
    // choose() turns whatever it gets into a string, so even a call with an undefined answer would
    // have replaced "nothing".
    EXPECT_EQ(view.root()->property("chosen"), "nothing");
}

TEST(BackupLocation, NamesTheFileAndTheBestKnownPlace)
{
    const TestView view("Item {}");
    // The name comes first, then the full path or, where that is blank, the folder. A field of
    // spaces counts as missing: without a name the path stands alone, and with nothing known a
    // fixed text appears. The expected text goes through toNativeSeparators because slashes differ
    // on Windows.
    const std::pair<SaveResult, QString> cases[] = {
        {{true, "/a/b.pxa", "/a", "b.pxa"}, "b.pxa\n/a/b.pxa"},
        {{true, "", "/a", "b.pxa"}, "b.pxa\n/a"},
        {{true, "/a/b.pxa", "", " "}, "/a/b.pxa"},
        {{true, " ", " ", " "}, "Unknown location"},
    };
    for (const auto &[result, text] : cases)
        EXPECT_EQ(backupLocationText(result, view.shared<LanguageController>()), QDir::toNativeSeparators(text));
}

TEST(LayerDialog, TakesEnterAfterAChoiceWithTheMouse)
{
    TestView view(R"(
        Item {
            property int presses: 0
            property int taken: 0
            LayerHost {}
            InputDialog {
                id: dialog
                onConfirmed: taken = presses
                ChoiceChip { text: "Large"; onClicked: ++presses }
            }
            function show() { dialog.open() }
        })");
    QMetaObject::invokeMethod(view.root(), "show");
    view.click(*view.button("Large"));
    view.pressKey(Qt::Key_Return);
    // The mouse click made presses 1, and Return confirmed the dialog with that value. Had the
    // clicked chip kept the keys, Return would have pressed it again.
    EXPECT_EQ(view.root()->property("taken"), 1);

    // Going away with Tab and back puts the focus on the chip by keyboard. From then on Return
    // belongs to the chip, which raises presses to 2.
    view.pressKey(Qt::Key_Tab);
    view.pressKey(Qt::Key_Backtab);
    view.pressKey(Qt::Key_Return);
    EXPECT_EQ(view.root()->property("presses"), 2) << "the keyboard has chosen this button";
}

TEST(LayerDialog, LeavesItsLastButtonsTogetherWhereALineIsTooShort)
{
    TestView view(
        "Item { ActionRow { objectName: 'row'; maximumWidth: 220;"
        " component Button: Item { implicitWidth: 100; implicitHeight: 30; height: 30 }"
        " Button { objectName: 'discard' } Button { objectName: 'cancel' } Button { objectName: 'save' } } }");
    // Three buttons of 100 with gaps of 8 need 316, more than the 220 allowed, while two need 208.
    // So the last two share the lower line, at 0 and 108, and the first stands alone above, at the
    // right end. The height is 30 + 8 + 30 = 68.
    const auto placeOf = [&](const char *button) { return view.find(button)->position(); };
    EXPECT_EQ(placeOf("discard"), QPointF(108, 0));
    EXPECT_EQ(placeOf("cancel"), QPointF(0, 38));
    EXPECT_EQ(placeOf("save"), QPointF(108, 38));
    EXPECT_EQ(view.find("row")->height(), 68);
}

TEST(LayerDialog, KeepsItsButtonsInASmallWindowAndScrollsTheRest)
{
    TestView view("Item { LayerHost {} }", {360, 300});
    new WheelScrolling(*view.root()->window());
    view.shared<Motion>().setReduced(true);
    // Serves as both message and button label, so each of them alone is far too long for a window
    // of 360 by 300.
    const QString endless = QString("All of it. ").repeated(100);
    view.shared<Layers>().open("Tessellane.Components/ConfirmDialog",
                               {{"title", "Delete?"}, {"message", endless}, {"confirmLabel", endless}});
    const QQuickItem *confirm = view.button(endless);
    const QRectF window(0, 0, 360, 300);
    const auto isInside = [&] { return window.contains(confirm->mapRectToScene(confirm->boundingRect())); };
    EXPECT_TRUE(view.waitUntil(isInside, 1000));

    // Taken once the button is in place, so a later difference comes from scrolling and not from
    // the opening.
    const QImage beginning = view.picture();
    view.pressKey(Qt::Key_PageDown);
    EXPECT_NE(view.picture(), beginning) << "the keyboard does not reach the rest of the text";
    // The label of the button has the same text as the message, so texts inside the button are
    // passed over.
    const QQuickItem *message = nullptr;
    for (const QQuickItem *text : textsIn(*view.root()->window()))
        message = text->property("text") == endless && !confirm->isAncestorOf(text) ? text : message;
    ASSERT_TRUE(message);
    // Measured after Page Down, so the wheel has to move the text further still. An angle of -120
    // is one notch downwards, and the text must rise by more than 20 pixels.
    const double before = message->mapToScene({}).y();
    const QPointF middle(180, 120);
    QWheelEvent wheel(middle, middle, {}, {0, -120}, {}, {}, Qt::NoScrollPhase, false);
    QCoreApplication::sendEvent(view.root()->window(), &wheel);
    EXPECT_TRUE(view.waitUntil([&] { return message->mapToScene({}).y() < before - 20; }, 1000));
}
