/*
 * Drives a QML page whose two actions wait on promises that the test holds, so that the test
 * decides when an answer comes and whether it succeeds. A press calls a method of the page, which
 * starts a task that adds a promise to a static list; succeed() and fail() take the oldest one and
 * finish it. The outcome is read from a second static list, the loading state of the buttons and
 * the signal for toasts. Both lists outlive the page, which lets a test answer after it has
 * closed.
 */
#include "components/pages/PageObject.h"

#include "api/client/HttpClient.h"
#include "api/session/AuthNotifier.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/failure/Failure.h"
#include "store/database/Database.h"
#include "support/Await.h"
#include "support/TestView.h"

#include <QCoro/QCoroFuture>
#include <QPromise>
#include <QSignalSpy>
#include <gtest/gtest.h>

/// A page whose actions last until the test ends them.
class Letters : public PageObject {
    Q_OBJECT
    Q_PROPERTY(PageAction *sending MEMBER sending CONSTANT)
    Q_PROPERTY(PageAction *deleting MEMBER deleting CONSTANT)

public:
    PageAction *const sending = new PageAction(this);
    // With ByPage a failure raises no toast and stays readable in failure(); the action above
    // reports by toast.
    PageAction *const deleting = new PageAction(this, PageAction::ByPage);

    Q_INVOKABLE void send()
    {
        sending->run([this] { return answer(); }, [](int number) { received += QString::number(number); });
    }
    Q_INVOKABLE void remove(const QString &letter)
    {
        // Runs are told apart by letter: "a" and "b" can wait side by side, while a second "a" is
        // dropped. The letter is captured by value, as the reference may be gone when the answer
        // comes.
        deleting->runFor(
            letter, [this] { return answer(); }, [letter](int) { received += letter; });
    }

    static inline QStringList received;
    static inline QList<std::shared_ptr<QPromise<int>>> asked;

private:
    QCoro::Task<int> answer()
    {
        // Added before the coroutine first suspends, so a test can count the waiting answers right
        // after a press.
        asked += std::make_shared<QPromise<int>>();
        asked.last()->start();
        co_return co_await asked.last()->future();
    }
};

namespace {

class PageObjectTest : public testing::Test {
protected:
    PageObjectTest()
    {
        // Static lists keep their content from test to test, so both have to be emptied here.
        Letters::received.clear();
        Letters::asked.clear();
    }

    static TestView makeView()
    {
        // Must come before the QML is loaded, or the type Letters would be unknown there.
        qmlRegisterType<Letters>("Test", 1, 0, "Letters");
        return TestView(R"(
            import Test
            Loader {
                sourceComponent: Item {
                    Letters { id: letters; objectName: "letters" }
                    FilledButton { text: "Send"; loading: letters.sending.running; onClicked: letters.send() }
                    Column {
                        y: 100
                        Repeater {
                            model: ["a", "b"]
                            TextButton {
                                required property string modelData
                                text: modelData
                                loading: letters.deleting.subjects.includes(text)
                                onClicked: letters.remove(text)
                            }
                        }
                    }
                }
                LayerHost {}
            })");
    }
    bool isLoading(const QString &button) { return view.button(button)->property("loading").toBool(); }
    void press(const QString &button) { QMetaObject::invokeMethod(view.button(button), "clicked"); }

    static void succeed(int number)
    {
        // Answers follow the order of the presses, and at least one must be waiting.
        const auto promise = Letters::asked.takeFirst();
        promise->addResult(number);
        promise->finish();
        TestView::wait(1);
    }
    static void fail()
    {
        const auto promise = Letters::asked.takeFirst();
        // The user sees neither this message nor the key, but the text for the key with its count:
        // "7 colours".
        promise->setException(
            std::make_exception_ptr(Failure("the post is closed", "libraryColorCount", {{"count", 7}})));
        promise->finish();
        TestView::wait(1);
    }

    // Has to stay the first of these members, since the two below are taken from it.
    TestView view = makeView();
    QSignalSpy toasts{&view.shared<Layers>(), &Layers::toastWanted};
    Letters &letters = *view.root()->findChild<Letters *>("letters");
};

} // namespace

TEST_F(PageObjectTest, ReachesTheSharedObjects)
{
    EXPECT_EQ(&letters.shared<HttpClient>(), &view.shared<HttpClient>());
}

TEST_F(PageObjectTest, DoesAThingOnceAtATimeAndShowsIt)
{
    press("Send");
    press("Send");
    ASSERT_EQ(Letters::asked.size(), 1);
    EXPECT_TRUE(isLoading("Send"));
    succeed(1);
    EXPECT_FALSE(isLoading("Send"));

    // The second "a" comes while the first still waits, so three presses leave two promises: 2
    // answers "a" and 3 answers "b".
    for (const char *letter : {"a", "b", "a"})
        press(letter);
    ASSERT_EQ(Letters::asked.size(), 2);
    succeed(2);
    EXPECT_FALSE(isLoading("a"));
    EXPECT_TRUE(isLoading("b"));
    succeed(3);
    EXPECT_EQ(Letters::received.join(' '), "1 a b");
}

TEST_F(PageObjectTest, ShowsAFailureInAToastOrOnThePage)
{
    press("Send");
    fail();
    EXPECT_FALSE(isLoading("Send"));
    ASSERT_EQ(toasts.size(), 1);
    EXPECT_EQ(toasts[0][0], "7 colours");

    press("a");
    fail();
    EXPECT_EQ(toasts.size(), 1);
    EXPECT_EQ(view.shared<LanguageController>().translate(letters.deleting->failure()), "7 colours");
    // A new run clears the old failure at once, before its own answer is there.
    press("a");
    EXPECT_EQ(letters.deleting->failure(), "");
    succeed(1);
    EXPECT_EQ(Letters::received.join(' '), "a");
}

TEST_F(PageObjectTest, TouchesNothingOfAPageThatHasClosedButTellsItsFailure)
{
    for (const char *button : {"Send", "a", "b"})
        press(button);
    // Unloads the page while Send, "a" and "b" wait, in this order. The failure of Send still
    // raises its toast, that of "a" raises none, and the success of "b" must not reach its
    // handler.
    view.root()->setProperty("active", false);
    TestView::wait(1);
    fail();
    EXPECT_EQ(toasts.size(), 1);
    fail();
    succeed(1);
    EXPECT_EQ(toasts.size(), 1);
    EXPECT_TRUE(Letters::received.isEmpty());
}

TEST_F(PageObjectTest, TellsTheNextUserNothingOfTheOneBefore)
{
    const auto signIn = [this](const QString &user) {
        view.shared<AuthNotifier>().change([&](AuthState &state) {
            state = {.status = AuthStatus::authenticated, .user = UserProfile{.userUuid = user}};
        });
    };
    await(view.shared<Database>().initialize());
    signIn("mei");
    press("Send");
    // The first Send was asked for as mei, so its failure is dropped once ana is signed in; the
    // second is ana's own and raises a toast.
    signIn("ana");
    fail();
    EXPECT_EQ(toasts.size(), 0);
    press("Send");
    fail();
    EXPECT_EQ(toasts.size(), 1);
}

#include "PageObjectTest.moc"
