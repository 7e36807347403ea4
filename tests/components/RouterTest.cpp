/*
 * Opens, replaces and closes pages on a router and compares the names of the views left open, from
 * the bottom to the top. Much of it is about questions: a page may register a coroutine that
 * decides whether it closes, and the answer can come at once, late, or after the router has gone.
 * The last tests cover the object that remembers a place in the router and tells whether the user
 * is still there. The two route lists at the top serve all tests.
 */
#include "components/navigation/StillHere.h"
#include "support/Await.h"

#include <QCoro/QCoroFuture>
#include <QJSEngine>
#include <QPromise>
#include <QTest>
#include <gtest/gtest.h>

namespace {

QList<Route> sections() { return {{"/home", "home", "Test/Home"}, {"/projects", "projects", "Test/Projects"}}; }

// "games" at the end of the third route names its parent, which is opened below it when a location
// leads there. The canvas is single: opening it again replaces the one that is open, together with
// what lies above.
QList<Route> pages()
{
    return {{"/login", "login", "Test/Login"},
            {"/games", "games", "Test/Games"},
            {"/games/:id", "game", "Test/Game", {}, "games"},
            {"/canvas", "canvas", "Test/Canvas", {}, {}, /* isSingle */ true}};
}

// Pages on their way out are still rows of the stack, so they are skipped here. The name is that
// of the source file up to its first dot. Roles are looked up by their names, as data() wants
// their numbers.
QStringList views(const PageStack &stack)
{
    QStringList open;
    for (int row = 0; row < stack.rowCount(); ++row) {
        const auto value = [&](const char *role) { return stack.data(stack.index(row), stack.roleNames().key(role)); };
        if (!value("leaving").toBool())
            open << value("source").toUrl().fileName().section('.', 0, 0);
    }
    return open;
}

/// A page that is open and takes its time to answer whether it may close.
class SlowPage {
public:
    // The login page is pushed first because askBeforeClosing is not told which page it is for.
    // The coroutine then waits on the promise until mayClose() is called.
    explicit SlowPage(Router &router)
    {
        m_answer.start();
        router.push("login");
        router.askBeforeClosing(&m_asker, [this]() -> QCoro::Task<bool> { co_return co_await m_answer.future(); });
    }

    // Good for one call: a finished promise takes no further result.
    void mayClose()
    {
        m_answer.addResult(true);
        m_answer.finish();
        QTest::qWait(1); // until the router has heard it
    }

private:
    QObject m_asker;
    QPromise<bool> m_answer;
};

} // namespace

TEST(Router, SectionsStayBelowThePages)
{
    Router router(sections(), pages());
    router.go("projects");
    router.pushView("Test/Above");
    EXPECT_EQ(views(*router.pages()), QStringList{"Above"});

    router.goHome();
    EXPECT_EQ(router.sectionIndex(), 0);
    EXPECT_EQ(views(*router.pages()), QStringList());
    // No page is open any more, so there is nothing to close and the section keeps its root view.
    router.back();
    EXPECT_EQ(views(*router.sections()[0]), QStringList{"Home"});
}

TEST(Router, HandsTheResultToWhoeverOpenedThePage)
{
    QJSEngine engine;
    // The script's value is its last expression, the function, while the results stay in a global
    // that is read at the end. JSON writes undefined in an array as null too, so the second entry
    // only shows that the function was called without a real result.
    QJSValue keep = engine.evaluate("results = []; (result => results.push(result))");
    Router router(sections(), pages());
    router.push("login", {}, {}, keep);
    router.back("signed in");
    router.push("login", {}, {}, keep);
    router.goHome(); // closed by someone else
    EXPECT_EQ(engine.evaluate("JSON.stringify(results)").toString(), "[\"signed in\",null]");
}

TEST(Router, GoingToAChildOpensItsParentBelow)
{
    Router router(sections(), pages());
    router.goTo("/games/7");
    EXPECT_EQ(views(*router.pages()), QStringList({"Games", "Game"}));
    router.back();
    EXPECT_EQ(router.location(), "/games");

    // Games is still open from the step before, so only the child is added and the parent does not
    // appear twice.
    router.push("game", {{"id", 8}});
    EXPECT_EQ(views(*router.pages()), QStringList({"Games", "Game"}));
}

TEST(Router, ShowsAnErrorPageWhereALocationLeadsNowhere)
{
    Router router(sections(), pages());
    router.goTo("/nowhere");
    EXPECT_EQ(views(*router.pages()), QStringList{"RouteErrorPage"});
}

TEST(Router, ChecksTheRedirectWhenAskedAgain)
{
    bool signedIn = true;
    Router router(sections(), pages());
    // An empty string means that the location may stay. The flag is captured by reference, so
    // changing it has no effect until refresh() asks again.
    router.setRedirect(
        [&](const Location &at) { return at.path == "/games" && !signedIn ? "/login?redirect=%2Fgames" : QString(); });
    router.goTo("/games");
    router.refresh();
    EXPECT_EQ(router.location(), "/games");
    signedIn = false;
    router.refresh();
    EXPECT_EQ(router.location(), "/login?redirect=%2Fgames");

    // /games leads to /login and that back to /games. Nothing is expected of the location: the
    // test passes if goTo() returns.
    router.setRedirect([](const Location &at) { return at.path == "/login" ? "/games" : "/login"; });
    router.goTo("/games"); // a circle of redirects must end
}

TEST(Router, AsksAPageBeforeAnythingClosesIt)
{
    QJSEngine engine;
    const QJSValue finish = engine.evaluate("ended = false; (() => ended = true)");
    Router router(sections(), pages());
    QObject page;
    const std::pair<const char *, std::function<void()>> ways[] = {
        {"back", [&] { router.back(); }},
        {"another location", [&] { router.go("projects"); }},
        {"another page in its place", [&] { router.replace("games"); }},
        {"the end", [&] { router.closePages(finish); }},
    };
    for (const auto &way : ways) {
        SCOPED_TRACE(way.first);
        const auto &close = way.second;
        router.push("login");
        bool mayClose = false;
        int questions = 0;
        // The question itself tries to close the page once more. That must not raise a second
        // question, or the count would go past 1 and the calls could nest without end.
        router.askBeforeClosing(&page, [&]() -> QCoro::Task<bool> {
            ++questions;
            close(); // the user is impatient
            co_return mayClose;
        });
        close();
        EXPECT_EQ(questions, 1);
        EXPECT_EQ(views(*router.pages()), QStringList{"Login"});
        // The coroutine reads the flag when it is asked, so the same question now agrees. The
        // count of 2 shows that the earlier refusal was not remembered.
        mayClose = true;
        close();
        EXPECT_EQ(questions, 2);
        EXPECT_FALSE(views(*router.pages()).contains("Login"));
        // Some ways leave something behind, such as the games page or another section, so each
        // round ends at home.
        router.goHome();
    }
    EXPECT_TRUE(engine.evaluate("ended").toBool());
}

TEST(Router, ClosesThePageThatItAskedAndNoOther)
{
    // The last entry is what stays open. Above is pushed while the login page still considers its
    // answer, so it is on top when the answer comes and yet must survive. With replace, Games then
    // follows on top of it.
    const std::tuple<const char *, std::function<void(Router &)>, QStringList> ways[] = {
        {"back", [](Router &router) { router.back(); }, {"Above"}},
        {"another page in its place", [](Router &router) { router.replace("games"); }, {"Above", "Games"}},
    };
    for (const auto &[what, close, left] : ways) {
        SCOPED_TRACE(what);
        Router router(sections(), pages());
        SlowPage page(router);
        close(router);
        router.pushView("Test/Above");
        page.mayClose();
        EXPECT_EQ(views(*router.pages()), left);
    }
}

TEST(Router, ReplacesASinglePageWithAllThatLiesAboveIt)
{
    const std::function<void(Router &)> ways[] = {
        [](Router &router) { router.push("canvas"); },
        [](Router &router) { router.replace("canvas"); },
    };
    for (const auto &open : ways) {
        Router router(sections(), pages());
        router.push("login");
        open(router);
        // Push leaves Login and Canvas here, replace only Canvas. After the refusal Games and
        // Above still lie on top of that; after the consent the list is the same as here, with a
        // single canvas.
        const QStringList first = views(*router.pages());
        QObject canvas;
        bool mayClose = false;
        router.askBeforeClosing(&canvas, [&]() -> QCoro::Task<bool> { co_return mayClose; });
        router.push("games");
        router.pushView("Test/Above");
        open(router);
        EXPECT_EQ(views(*router.pages()), first + QStringList({"Games", "Above"}));
        mayClose = true;
        open(router);
        EXPECT_EQ(views(*router.pages()), first);
        EXPECT_EQ(router.location(), "/canvas");
    }
}

TEST(Router, AsksAPageOnceToMakeWay)
{
    Router router(sections(), pages());
    router.push("canvas");
    QObject canvas;
    int questions = 0;
    // Refuses the first time (1 > 1 is false) and agrees the second time (2 > 1).
    router.askBeforeClosing(&canvas, [&]() -> QCoro::Task<bool> { co_return ++questions > 1; });
    router.push("games");
    router.pushView("Test/Above");
    EXPECT_FALSE(await(router.makeWay("canvas")));
    EXPECT_TRUE(await(router.makeWay("canvas")));
    // Making way only collects the consent; nothing has closed yet.
    EXPECT_EQ(views(*router.pages()), QStringList({"Canvas", "Games", "Above"}));
    router.back();
    // The consent given to makeWay() still holds, so the canvas is replaced without a third
    // question, although Above was closed in between.
    router.replace("canvas");
    EXPECT_EQ(questions, 2);
    EXPECT_EQ(views(*router.pages()), QStringList("Canvas"));

    router.askBeforeClosing(&canvas, [&]() -> QCoro::Task<bool> { co_return ++questions > 0; });
    router.push("games");
    EXPECT_TRUE(await(router.makeWay("canvas")));
    // The first back() closes Games and brings the user back to the canvas, which uses up the
    // consent. The second one therefore asks again: makeWay() was question 3, this is 4.
    router.back(); // something else came of it
    router.back();
    EXPECT_EQ(questions, 4) << "its user may have gone on there";
}

TEST(Router, MakesNoWayForAPageThatIsGone)
{
    for (const bool isLeft : {false, true}) {
        QJSEngine engine;
        const QJSValue next = engine.evaluate("times = 0; (() => ++times)");
        Router router(sections(), pages());
        SlowPage page(router);
        router.push("games");
        // Games is on top when it wants the login page out of the way. If it is closed before the
        // answer comes, the callback must not run, even though the answer is yes.
        router.makeWay("login", next);
        if (isLeft)
            router.back();
        page.mayClose();
        EXPECT_EQ(engine.evaluate("times").toInt(), isLeft ? 0 : 1);
    }
}

TEST(Router, MayEndWhileAPageIsAsked)
{
    const std::function<void(Router &)> ways[] = {
        [](Router &router) { router.back(); },
        [](Router &router) { router.goHome(); },
        [](Router &router) { router.replace("games"); },
        [](Router &router) { router.closePages({}); },
        [](Router &router) { router.makeWay("login", QJSValue()); },
    };
    for (const auto &close : ways) {
        auto router = std::make_unique<Router>(sections(), pages());
        SlowPage page(*router);
        close(*router);
        // The question is still open when the router is destroyed. The answer then resumes what
        // waited for it, which must not touch the router any more; the test passes if that goes
        // well.
        router.reset();
        page.mayClose();
    }
}

TEST(Router, HandsOnWhatAPageAnswersHoweverItCloses)
{
    auto router = std::make_unique<Router>(sections(), pages());
    // Without a result the asker gets an invalid QVariant and is not left waiting. Destroying the
    // router has to stay the last way, as the others use it.
    const std::pair<std::function<void()>, QVariant> ends[] = {
        {[&] { router->back("yes"); }, "yes"},
        {[&] { router->back(); }, {}},
        {[&] { router->goTo("/games"); }, {}},
        {[&] { router.reset(); }, {}},
    };
    for (const auto &[end, expected] : ends) {
        std::optional<QVariant> answer;
        // The references are parameters because those are kept in the coroutine's own frame, while
        // captures would stay in the lambda object.
        const auto ask = [](Router &router, std::optional<QVariant> &answer) -> QCoro::Task<> {
            answer = co_await router.askView("Test/Question");
        };
        runAlone(ask(*router, answer));
        // Only the last view is compared, since goTo() leaves the games page open for the next
        // round.
        EXPECT_EQ(views(*router->pages()).last(), "Question");
        end();
        EXPECT_TRUE(QTest::qWaitFor([&] { return answer.has_value(); }));
        EXPECT_EQ(answer, expected);
    }
}

TEST(StillHere, KnowsWhetherTheUserIsWhereHeBegan)
{
    Router router(sections(), pages());
    const QObject asker;
    // Made while no page is open, so it stands for the section itself. It becomes false as soon as
    // a page covers the section and true again when that page is closed.
    const std::function<bool()> isInSection = StillHere(router, &asker);
    router.push("login");
    const StillHere isOnPage(router, &asker);
    EXPECT_TRUE(isOnPage());
    EXPECT_FALSE(isInSection());

    router.pushView("Test/Above");
    EXPECT_FALSE(isOnPage());
    // Being open is less than being here: a page below another one is still open, but the user is
    // not on it.
    EXPECT_TRUE(isOnPage.isOpen());
    router.back();
    EXPECT_TRUE(isOnPage());

    router.back();
    EXPECT_FALSE(isOnPage.isOpen());
    EXPECT_TRUE(isInSection());
    router.go("projects");
    EXPECT_FALSE(isInSection());
}

TEST(StillHere, OutlivesTheOneWhoAsksAndTheRouter)
{
    auto router = std::make_unique<Router>(sections(), pages());
    auto asker = std::make_unique<QObject>();
    const QObject other;
    const StillHere isAskerHere(*router, asker.get());
    const StillHere isOtherHere(*router, &other);
    // The loss of one asker must not affect the other one, who is still on the same router.
    // Without the router both questions are answered with no, instead of reaching for an object
    // that is gone.
    asker.reset();
    EXPECT_FALSE(isAskerHere());
    EXPECT_TRUE(isOtherHere());
    router.reset();
    EXPECT_FALSE(isOtherHere());
    EXPECT_FALSE(isOtherHere.isOpen());
}
