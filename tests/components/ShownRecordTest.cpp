/*
 * Shows a record on a page while the test decides when, and in which order, its requests are
 * answered. Each load adds a promise to a list, and the tests answer or fail them by their index.
 * So they can let answers overtake each other, change the user in between, or fail a request with
 * a chosen key. What counts is what the user would see: the title on a button, a toast, or the
 * buttons that a failure offers.
 */
#include "components/pages/ShownRecord.h"

#include "api/session/AuthNotifier.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "core/failure/Failure.h"
#include "support/TestView.h"

#include <QCoro/QCoroFuture>
#include <QPromise>
#include <QSignalSpy>
#include <gtest/gtest.h>

struct Note {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, title)

    bool operator==(const Note &) const = default;
};

/// Notes that come when the test lets them.
class Notes : public ServerRecords {
    Q_OBJECT

public:
    explicit Notes(QObject *parent)
        : ServerRecords(parent)
    {
    }
    using ServerRecords::tellChange;

    // The index is the number of the request, counted from 0 in the order of the calls. The
    // coroutine holds its own share of its promise, so the list may grow while it waits.
    QList<std::shared_ptr<QPromise<Note>>> asked;
    QCoro::Task<Note> fetch()
    {
        const auto promise = asked.emplaceBack(std::make_shared<QPromise<Note>>());
        promise->start();
        co_return co_await promise->future();
    }
    void answer(qsizetype request, const QString &title)
    {
        // The id has to be the 5 that the page asks for as its recordId.
        asked[request]->addResult(Note{5, title});
        asked[request]->finish();
        // Gives the event loop a turn, so that the waiting coroutine goes on before the test
        // looks.
        TestView::wait(1);
    }
    void fail(qsizetype request, const char *textKey)
    {
        asked[request]->setException(std::make_exception_ptr(Failure("no note", textKey)));
        asked[request]->finish();
        TestView::wait(1);
    }
};

class ShownNote : public ShownRecordOf<Note, Notes> {
    Q_OBJECT
    QCoro::Task<Note> fetch() override { return shared<Notes>().fetch(); }
};

namespace {

class ShownRecordTest : public testing::Test {
protected:
    // The loader starts inactive, so the page and its record do not exist until the constructor
    // has shared the notes with the engine.
    static TestView makeView()
    {
        qmlRegisterType<ShownNote>("Test", 1, 0, "ShownNote");
        return TestView(R"(
            import Test
            Loader {
                active: false
                sourceComponent: Page {
                    ShownNote { id: note; objectName: "note"; recordId: Number(5) }
                    RecordPane { shown: note; TextButton { text: note.record.title } }
                }
                LayerHost {}
            })");
    }
    ShownRecordTest()
    {
        // The order matters: activating the loader creates the record, which sends request 0 and
        // looks for the shared notes to do so.
        SharedObjects::share(*qmlEngine(view.root()), notes);
        view.root()->setProperty("active", true);
    }
    ShownNote &note() const { return *view.root()->findChild<ShownNote *>("note"); }
    // Counts only what is visible, so that a test can also ask for none or for two of the same
    // text.
    qsizetype countButtons(const QString &text) const
    {
        return std::ranges::count_if(view.root()->findChildren<QQuickItem *>(), [&](const QQuickItem *item) {
            return item->inherits("QQuickAbstractButton") && item->isVisible() && item->property("text") == text;
        });
    }
    bool shows(const QString &title) const
    {
        return TestView::waitUntil([&] { return countButtons(title) == 1; });
    }

    TestView view = makeView();
    Notes notes{nullptr};
};

} // namespace

TEST_F(ShownRecordTest, ShowsTheLatestAnswerAndWhatIsToldOfIt)
{
    // The page has already sent request 0, so these are 1 and 2. Answered backwards, only the
    // newest may count, and the late failure of 0 must not hide the title either.
    note().load();
    note().load();
    notes.answer(2, "Second");
    notes.answer(1, "First");
    notes.fail(0, "apiNotFound");
    EXPECT_TRUE(shows("Second")) << "the other answers are older";

    // The record shown has the id 5, so the change to 6 passes it by.
    notes.tellChange(qint64(6), {{"title", "Another note"}});
    notes.tellChange(qint64(5), {{"title", "Third"}});
    EXPECT_TRUE(shows("Third"));

    note().load();
    // The change of user makes request 3 worthless and sends a new one, 4. The answer to 3 is
    // dropped, and the record is not up to date until 4 is answered.
    emit view.shared<AuthNotifier>().userChanged();
    notes.answer(3, "For the other reader");
    EXPECT_TRUE(shows("Third"));
    EXPECT_FALSE(note().isUpToDate());
    notes.answer(4, "Fourth");
    EXPECT_TRUE(note().isUpToDate());
    EXPECT_TRUE(shows("Fourth"));
}

TEST_F(ShownRecordTest, OffersToTryAgainOnlyWhereThatCanHelp)
{
    view.shared<Router>().pushView("Tessellane.Components/Page", {{"title", "Notes"}});
    notes.answer(0, "First");
    ASSERT_TRUE(shows("First"));
    note().load();
    const QSignalSpy toasts(&view.shared<Layers>(), &Layers::toastWanted);
    notes.fail(1, "apiNetworkError");
    EXPECT_TRUE(shows("First")) << "it may still hold";
    ASSERT_EQ(toasts.size(), 1) << "and nobody would see that it is old";
    // Unlike after load(), the failure now appears in the page itself, so the number of toasts
    // stays at 1 and there is a button to try again.
    note().renew();
    notes.fail(2, "apiNetworkError");
    EXPECT_EQ(toasts.size(), 1) << "now the page tells it";
    view.click(*view.button("Try again"));
    // Requests 0 to 2 came before, so the click must have sent number 3.
    ASSERT_EQ(notes.asked.size(), 4) << "a failure is not kept";
    notes.fail(3, "apiNotFound");
    EXPECT_TRUE(TestView::waitUntil([&] { return countButtons("Back") == 2; })) << "one is that of the page";
    EXPECT_EQ(countButtons("Try again"), 0);
}

#include "ShownRecordTest.moc"
