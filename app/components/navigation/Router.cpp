/*
 * Leads every wish to open or close something through one path: a route name or text becomes a
 * location, the redirect may swap it, the pages that would close are asked, and then the stack
 * changes. Sections each have a stack of their own, and all other pages share m_pages above them.
 * Whatever closes pages is a coroutine, since the user may take his time to answer. These
 * coroutines share m_isAsking, which lets one round of questions run at a time and refuses others
 * meanwhile.
 */
#include "Router.h"

#include "components/navigation/StillHere.h"
#include "components/navigation/ViewAnswer.h"
#include "components/toolkit/CallScript.h"

#include <QCoro/QCoroFuture>
#include <QScopeGuard>
#include <algorithm>

static const QString errorView = QStringLiteral("Tessellane.Components/RouteErrorPage");

// A properties function may throw RouteError. pagesOf() catches it, the constructor does not, so a
// section's function has to manage without any values.
static OpenPage pageOf(const Route &route, const Location &location, const QVariantMap &pathValues)
{
    return {.location = location,
            .view = route.view,
            .properties = route.properties ? route.properties({location, pathValues}) : QVariantMap(),
            .isSingle = route.isSingle};
}

Router::Router(QList<Route> sections, QList<Route> pages, QObject *parent)
    : QObject(parent)
    , m_sectionRoutes(std::move(sections))
    , m_pageRoutes(std::move(pages))
{
    // The stacks are appended in the order of the routes, so one index serves both lists. Each
    // gets its page at once, because currentLocation() reads the top of a section without checking
    // for one.
    for (const Route &section : std::as_const(m_sectionRoutes)) {
        auto *stack = new PageStack(this);
        stack->push(pageOf(section, {section.path, {}}, {}));
        m_sections.append(stack);
    }
    // The location is that of the top page, or of the section if none is open, so it can change
    // with either.
    connect(&m_pages, &PageStack::topChanged, this, &Router::locationChanged);
    connect(this, &Router::sectionChanged, this, &Router::locationChanged);
}

void Router::goTo(const QString &location) { open(Location::parse(location)); }

void Router::go(const QString &routeName, const QVariantMap &values, const QVariant &attached)
{
    open(locate(routeName, values, attached));
}

void Router::go(const QString &routeName, const QVariantMap &values, const QVariant &attached,
                const std::function<void()> &leaving)
{
    runAlone(replacePages(locate(routeName, values, attached), leaving));
}

// Takes the way of any location, so even the present section's index has the open pages asked and
// then closed.
void Router::goToSection(int index)
{
    if (index >= 0 && index < m_sectionRoutes.size())
        open({m_sectionRoutes[index].path, {}});
}

QCoro::Task<> Router::replacePages(Location location, std::function<void()> leaving)
{
    location = redirected(location);
    // A false answer may mean that the router is gone, so no member may be touched after it.
    if (!co_await mayClose(questions()))
        co_return;
    // Read after the wait, so that pages opened meanwhile are counted in. The signal precedes the
    // change, while the ids still belong to open pages.
    emit replaced(0, m_pages.topId());
    if (leaving)
        leaving();
    // A page's location leaves the section below as it is; a section's location clears everything
    // above it.
    const int section = sectionAt(location);
    if (section < 0) {
        m_pages.replaceAll(pagesOf(location));
        co_return;
    }
    if (section != m_sectionIndex) {
        m_sectionIndex = section;
        emit sectionChanged();
    }
    m_pages.replaceAll({});
}

void Router::push(const QString &routeName, const QVariantMap &values, const QVariant &attached,
                  const QJSValue &finished)
{
    const Location location = redirected(locate(routeName, values, attached));
    // A section has no place in m_pages, so it is opened as a whole location.
    if (sectionAt(location) >= 0) {
        open(location);
        return;
    }
    // The parents are left out here, as the present page already lies below. The list has at least
    // the error page, so last() needs no check.
    OpenPage page = pagesOf(location).last();
    page.finished = finished;
    // A plain push closes nothing and need not ask.
    if (const int former = formerOf(page))
        runAlone(replaceFrom(former, std::move(page)));
    else
        m_pages.push(std::move(page));
}

// The view has no location of its own and borrows the present one, so the router's location reads
// the same while it is open.
void Router::pushView(const QString &view, const QVariantMap &properties, const QJSValue &finished)
{
    m_pages.push({currentLocation(), view, properties, finished});
}

QCoro::Task<QVariant> Router::askView(QString view, QVariantMap properties)
{
    return openAndWait({currentLocation(), view, properties});
}

QCoro::Task<QVariant> Router::ask(QString routeName, QVariantMap values)
{
    return openAndWait(pagesOf(redirected(locate(routeName, values))).last());
}

QCoro::Task<QVariant> Router::openAndWait(OpenPage page)
{
    // The inner block matters: if this coroutine still held the answer while waiting, a page
    // closing without a result would never end the wait. The page is moved for the same reason, as
    // a copy would keep its `answered` alive.
    QFuture<QVariant> given;
    {
        const auto answer = std::make_shared<ViewAnswer>(); // only the page keeps it, and so ends it
        given = answer->future();
        page.answered = [answer](const QVariant &result) { answer->give(result); };
        m_pages.push(std::move(page));
    }
    co_return co_await given;
}

void Router::replace(const QString &routeName, const QVariantMap &values, const QVariant &attached)
{
    OpenPage page = pagesOf(redirected(locate(routeName, values, attached))).last();
    const int former = formerOf(page);
    // A single page that is open already gives way together with all above it, otherwise just the
    // top one does.
    runAlone(replaceFrom(former ? former : m_pages.topId(), std::move(page)));
}

QCoro::Task<> Router::replaceFrom(int first, OpenPage page)
{
    // Fixed before the wait, so a page opened while the user answers is not replaced. With pages
    // 3, 5 and 8 open and first = 5, pages 5 and 8 give way and 3 stays.
    const int last = m_pages.topId();
    if (!co_await mayClose(m_pages.questions(first)))
        co_return;
    emit replaced(first, last);
    m_pages.replace(first, last, {std::move(page)});
}

QCoro::Task<bool> Router::makeWay(QString routeName)
{
    const QPointer self(this);
    const Route *route = routeNamed(routeName);
    // The view alone decides: with "/artworks/:artworkId", the page of artwork 7 is asked even
    // when one for 8 is to come. An unknown name gives 0, which stands for no page.
    const int former = route ? m_pages.idOf(route->view) : 0;
    if (!co_await mayClose(m_pages.questions(former, former)) || !self)
        co_return false;
    m_pages.letClose(former);
    co_return true;
}

void Router::makeWay(const QString &routeName, const QJSValue &next)
{
    // Everything comes in as a parameter, because those live in the coroutine while captures would
    // go with the lambda when makeWay() returns.
    const auto ask = [](Router &router, QString routeName, QJSValue next) -> QCoro::Task<> {
        const StillHere isAwaited(router, &router);
        if (co_await router.makeWay(routeName) && isAwaited()) // else the view that asks may be gone
            callScript(next, {});
    };
    runAlone(ask(*this, routeName, next));
}

void Router::back(const QJSValue &result) { runAlone(closeTop(result)); }

static bool holdWork(const QList<ClosingQuestion> &questions)
{
    // The asker is tested first, as the function may reach into it. A question without that
    // function counts as holding nothing.
    return std::ranges::any_of(questions, [](const ClosingQuestion &question) {
        return question.asker && question.holdsUnsavedWork && question.holdsUnsavedWork();
    });
}

QCoro::Task<> Router::closeTop(QJSValue result)
{
    // With no page open nothing closes, but the location is still checked against the redirect. A
    // refused closing skips that check.
    if (m_pages.depth() > 0) {
        const int asked = m_pages.topId(); // another page may open above it while the user answers
        // Sent before mayClose(), which refuses while m_isAsking is set, so that listeners can end
        // the open question first.
        if (m_isAsking && !holdWork(m_pages.questions(asked)))
            emit replaced(asked, asked); // it has saved meanwhile, so the question is over
        if (!co_await mayClose(m_pages.questions(asked)))
            co_return;
        emit replaced(asked, asked);
        m_pages.close(asked, result);
    }
    refresh(); // the page below may have been opened before its user signed out
}

void Router::askBeforeClosing(QObject *asker, const std::function<QCoro::Task<bool>()> &question,
                              const std::function<bool()> &holdsUnsavedWork)
{
    // The stack in front at this moment gets the question, so the call has to come while the
    // asker's page is the present one.
    PageStack &stack = m_pages.depth() > 0 ? m_pages : *m_sections[m_sectionIndex];
    stack.addQuestion({asker, question, holdsUnsavedWork});
}

QList<ClosingQuestion> Router::questions() const
{
    return m_pages.questions() + m_sections[m_sectionIndex]->questions();
}

bool Router::holdsUnsavedWork() const { return holdWork(questions()); }

void Router::closePages(const QJSValue &closed) { runAlone(closeAll(closed)); }

// Calls `closed` after the stack is empty, so it may open something on the bare section; `leaving`
// in replacePages() comes before the change.
QCoro::Task<> Router::closeAll(QJSValue closed)
{
    if (!co_await mayClose(questions()))
        co_return;
    emit replaced(0, m_pages.topId());
    m_pages.replaceAll({});
    callScript(closed, {});
}

// Takes the list by value, so that its functions last through the waits even if their pages go.
QCoro::Task<bool> Router::mayClose(QList<ClosingQuestion> questions)
{
    questions.removeIf([](const ClosingQuestion &question) { return !question.asker; });
    if (questions.isEmpty())
        co_return true;
    if (std::exchange(m_isAsking, true)) // the user has not answered yet
        co_return false;
    const QPointer self(this);
    // Made after the check above, so that a refused call does not clear the flag of the one still
    // asking. It also clears it when a question throws.
    const auto asked = qScopeGuard([self] {
        if (self)
            self->m_isAsking = false;
    });
    // The first no ends it: of three questions, a no to the second leaves the third unasked.
    // Askers are checked again because one may go during an earlier wait.
    for (const ClosingQuestion &question : questions) {
        if (question.asker && !co_await question.ask())
            co_return false;
    }
    co_return !self.isNull();
}

void Router::refresh()
{
    // Compared as text, so an unchanged location opens nothing and the pages stay as they are.
    const Location here = currentLocation();
    const Location there = redirected(here);
    // Whoever has to sign in again comes back to what he has written.
    if (there.text() != here.text() && !holdsUnsavedWork())
        open(there);
}

// If /a leads to /b and /b to nothing, the redirect is asked twice and /b is the result. Should
// two lead to each other, it stops after five steps wherever it is then.
Location Router::redirected(Location location) const
{
    // A redirect may lead to another one, but never in a circle.
    for (int step = 0; m_redirect && step < 5; ++step) {
        const QString next = m_redirect(location);
        if (next.isEmpty())
            return location;
        location = Location::parse(next);
    }
    return location;
}

// Compares the whole path literally, so a section's path cannot have placeholders.
int Router::sectionAt(const Location &location) const
{
    const auto section = std::ranges::find(m_sectionRoutes, location.path, &Route::path);
    return section == m_sectionRoutes.end() ? -1 : int(section - m_sectionRoutes.begin());
}

// The pointer leads into the router's own lists, which are filled in the constructor and not
// changed here afterwards.
const Route *Router::routeNamed(const QString &name) const
{
    for (const QList<Route> *routes : {&m_sectionRoutes, &m_pageRoutes}) {
        if (const auto route = std::ranges::find(*routes, name, &Route::name); route != routes->end())
            return &*route;
    }
    return nullptr;
}

Location Router::locate(const QString &routeName, const QVariantMap &values, const QVariant &attached) const
{
    if (const Route *route = routeNamed(routeName))
        return route->locate(values, attached);
    qCritical("No route is named %s", qPrintable(routeName));
    return {"/no-route/" + routeName, {}}; // leads to the error page
}

Location Router::currentLocation() const
{
    if (const OpenPage *top = m_pages.top())
        return top->location;
    return m_sections[m_sectionIndex]->top()->location;
}

QList<OpenPage> Router::pagesOf(const Location &location) const
{
    try {
        // The first match wins, so a fixed path has to be listed before one whose placeholder
        // would also take it.
        for (const Route &route : m_pageRoutes) {
            const auto values = route.match(location.path);
            if (!values)
                continue;
            QList<OpenPage> pages{pageOf(route, location, *values)};
            // The recursion puts the lowest page first: if C's parent is B and B's is A, the
            // result is A, B, C. Parents must not form a circle. An error in a parent is caught in
            // its own call and leaves this page in place.
            if (!route.parent.isEmpty())
                pages = pagesOf(locate(route.parent)) + pages;
            return pages;
        }
    } catch (const RouteError &error) {
        qInfo("No page is shown: %s", error.what());
    }
    return {{location, errorView, {}}};
}
