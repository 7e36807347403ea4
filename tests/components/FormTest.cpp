/*
 * Tries out Form through Letter, a form of four fields that counts how often it is sent. Values
 * reach it through set(), as typed, or through begin(), as the state to compare with. submit()
 * checks them and sends, written() and changes() give them as JSON, and loss() is empty while
 * nothing would be lost. Some tests show QML fields tied to the form by name, others need the form
 * alone, and two follow it to the signed-in user and to the sheet that holds it.
 */
#include "components/forms/Form.h"

#include "api/session/AuthNotifier.h"
#include "components/motion/Motion.h"
#include "components/navigation/Router.h"
#include "support/TestProgram.h"
#include "support/TestView.h"

#include <QQmlComponent>
#include <gtest/gtest.h>

// Of its fields recipient alone must be filled; stamps may stay empty but else takes 1 to 99. The
// using lines make members of Form public for the tests. As Q_OBJECT stands in a .cpp file, the
// .moc file has to be included at the end.
class Letter : public Form {
    Q_OBJECT

public:
    explicit Letter(QObject *parent = nullptr)
        : Form({textValue("recipient", required("albumFormNameRequired")), textValue("text"),
                numberValue("stamps", 1, 99), choiceValue("isExpress", false)},
               parent)
    {
    }

    using Form::begin;
    using Form::changes;
    using Form::written;

    int timesSent = 0;

protected:
    // Runs through without waiting for anything, so the tests can read the count right after
    // submit().
    QCoro::Task<QVariant> send() override { co_return ++timesSent; }
};

namespace {

class FormTest : public testing::Test {
protected:
    static TestView show(const QByteArray &view)
    {
        // Has to come before the view is made, since its source imports Test.
        qmlRegisterType<Letter>("Test", 1, 0, "Letter");
        return TestView("import Test\nItem { LayerHost {} " + view + " }");
    }
};

// Needs a view that holds a Letter, as the result of findChild() is used unchecked.
Letter &letterIn(const TestView &view) { return *view.root()->findChild<Letter *>(); }

} // namespace

TEST_F(FormTest, LeadsToTheFirstFaultWhereverItIs)
{
    TestView view = show(R"(
        property Form form: Letter {}
        ScrollingColumn {
            anchors.fill: parent
            FormLine { name: "recipient" }
            FormText { name: "text"; fewestLines: 20 }
            FoldedPart {
                width: parent.width
                text: "More"
                FormNumber { objectName: "stamps"; name: "stamps" }
                FormSwitch { name: "isExpress"; text: "Express" }
            }
        })");
    Letter &letter = letterIn(view);
    letter.set("recipient", "Mum");
    letter.set("stamps", "5O");
    const QQuickItem *stamps = view.find("stamps");
    EXPECT_FALSE(stamps->isVisible());
    letter.submit();
    // The text above has at least 20 lines in a window 300 high, and the field is folded away. So
    // submit() must unfold it, scroll to it and give it the focus.
    EXPECT_TRUE(stamps->hasActiveFocus());
    EXPECT_EQ(stamps->property("errorText"), "Enter a whole number");
    view.wait(50); // until it lies in its place
    const QRectF window(0, 0, 400, 300);
    EXPECT_TRUE(window.contains(stamps->mapRectToScene(stamps->boundingRect())));
    view.keepPicture("refused");

    letter.set("stamps", "5");
    EXPECT_EQ(stamps->property("errorText"), "") << "it is being corrected";
    letter.submit();
    EXPECT_EQ(letter.timesSent, 1);
}

TEST_F(FormTest, TakesOnlyWholeNumbersAndKeepsWhatWasTyped)
{
    const TestView view = show("Letter {}");
    Letter &letter = letterIn(view);
    letter.set("recipient", "Mum");
    // What is typed, what written() makes of it and how the fault begins. Nothing typed becomes
    // null and is allowed, " 7 " becomes the number 7, what is no whole number stays as text, and
    // 0 and 100 are numbers just outside 1 to 99.
    const std::tuple<QString, QJsonValue, QString> cases[]{
        {"", QJsonValue(), ""},
        {" 7 ", 7, ""},
        {"12a", "12a", "createCanvasIntegerRequired"},
        {"1.0.4", "1.0.4", "createCanvasIntegerRequired"},
        {"0", 0, "createCanvasRange"},
        {"100", 100, "createCanvasRange"},
    };
    for (const auto &[typed, number, fault] : cases) {
        letter.set("stamps", typed);
        const int before = letter.timesSent;
        letter.submit();
        EXPECT_EQ(letter.values()["stamps"], typed);
        EXPECT_EQ(letter.written()["stamps"], number) << typed.toStdString();
        // Compares just the beginning of the fault. With "" that tells nothing, so there the next
        // line decides: the letter must have been sent.
        EXPECT_EQ(letter.faults()["stamps"].toString().left(fault.size()), fault) << typed.toStdString();
        EXPECT_EQ(letter.timesSent > before, fault.isEmpty()) << typed.toStdString();
    }
}

TEST_F(FormTest, TellsWhatWasChangedAndWhatWasEmptied)
{
    const TestView view = show("Letter {}");
    Letter &letter = letterIn(view);
    letter.begin({{"recipient", "Mum"}, {"text", "Hi!"}, {"stamps", 3}, {"is_express", true}});
    EXPECT_EQ(letter.loss(), "");
    letter.set("recipient", " Dad ");
    letter.set("text", " ");
    letter.set("stamps", "03");
    // Outer spaces fall away, so " Dad " is a change to "Dad" and the blank text one to null. "03"
    // is the same number as 3 and no change.
    const QJsonObject changes{{"recipient", "Dad"}, {"text", QJsonValue()}};
    EXPECT_EQ(letter.changes(), changes);

    letter.begin({{"recipient", "Gran"}, {"stamps", 4}}); // somebody else has changed it meanwhile
    EXPECT_EQ(letter.changes(), changes);
    // The user's own changes stay on top of the new state, but stamps was not changed and so
    // follows it to 4.
    EXPECT_EQ(letter.written()["stamps"], 4);
}

TEST_F(FormTest, TakesNoTextFromElsewhereForChanged)
{
    const TestView view = show("property Form form: Letter {} FormText { name: \"text\" }");
    Letter &letter = letterIn(view);
    letter.begin({{"text", QString("Hi!\r\nIt\u00A0rains.\rBye\u2028Leo")}});
    // \r\n, \r and U+2028 become \n, and the no-break space a plain one. That must not count as a
    // change by the user, so loss() stays empty.
    EXPECT_EQ(letter.values()["text"], "Hi!\nIt rains.\nBye\nLeo");
    EXPECT_EQ(letter.loss(), "");
}

TEST_F(FormTest, BelongsToWhoeverWroteIt)
{
    // A text stays for the user who wrote it, and for a guest who then gets an account, but not
    // for somebody else. In the third case a guest stands between ana and mei, and ana's text must
    // not reach mei by way of him.
    const struct {
        const char *what;
        QStringList steps; // who is signed in, where "" is nobody, and when he writes
        bool isKept;
    } cases[]{
        {"the same user comes back", {"ana", "write", "", "ana"}, true},
        {"another user comes", {"ana", "write", "", "mei"}, false},
        {"a guest comes in between", {"ana", "write", "", "guest", "mei"}, false},
        {"a guest gets an account", {"ana", "", "guest", "write", "mei"}, true},
    };
    const TestProgram program({400, 400});
    const auto signIn = [&](const QString &name) {
        program.shared<AuthNotifier>().change([&](AuthState &state) {
            state.status = name.isEmpty() ? AuthStatus::unauthenticated : AuthStatus::authenticated;
            state.user = UserProfile{.userUuid = name, .isGuest = name == "guest"};
            if (name.isEmpty())
                state.user.reset();
        });
    };
    qmlRegisterType<Letter>("Test", 1, 0, "Letter");
    QQmlComponent component(qmlEngine(&program.window()));
    component.setData("import Test\nLetter {}", {});
    for (const auto &[what, steps, isKept] : cases) {
        const std::unique_ptr<QObject> form(component.create());
        auto &letter = static_cast<Letter &>(*form);
        for (const QString &step : steps) {
            if (step == "write")
                letter.set("text", "Hi!");
            else
                signIn(step);
        }
        EXPECT_EQ(letter.values()["text"], isKept ? "Hi!" : "") << what;
    }
}

TEST_F(FormTest, AsksBeforeItGoesWithItsSheet)
{
    TestView view = show(R"(
        BottomSheet {
            id: sheet
            form: Letter {}
            FormLine { name: "text"; focus: true }
        }
        function open() { sheet.open() }
        function isOpen(): bool { return sheet.opened })");
    view.shared<Motion>().setReduced(true);
    const auto isOpen = [&] {
        bool isOpen = false;
        QMetaObject::invokeMethod(view.root(), "isOpen", Q_RETURN_ARG(bool, isOpen));
        return isOpen;
    };
    const std::pair<const char *, std::function<void()>> ways[]{
        {"Escape", [&] { view.pressKey(Qt::Key_Escape); }},
        {"a press beside it",
         [&] {
             view.press({5, 5}), view.release({5, 5});
         }},
    };
    for (const auto &[what, leave] : ways) {
        SCOPED_TRACE(what);
        Letter &letter = letterIn(view);
        QMetaObject::invokeMethod(view.root(), "open");
        view.wait(50);
        leave();
        EXPECT_TRUE(view.waitUntil([&] { return !isOpen(); })) << "there is nothing to lose";

        QMetaObject::invokeMethod(view.root(), "open");
        view.wait(50);
        letter.set("text", "Hi!");
        EXPECT_TRUE(view.shared<Router>().holdsUnsavedWork()) << "the window asks, too";
        leave();
        view.click(*view.button("Cancel"));
        // The question must be gone before the next attempt to leave, which is meant for the
        // sheet.
        view.waitUntilGone("Cancel");
        EXPECT_TRUE(isOpen());
        leave();
        view.click(*view.button("Discard"));
        EXPECT_TRUE(view.waitUntil([&] { return !isOpen(); }));
        // The letter outlives the closing of its sheet. Emptied and forgotten, it lets the second
        // way begin with nothing to lose.
        letter.set("text", "");
        letter.forget();
    }
}

#include "FormTest.moc"
