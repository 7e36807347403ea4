#pragma once

#include "components/navigation/PageStack.h"
#include "components/navigation/Route.h"
#include "core/sharing/SharedObjects.h"
#include "core/tasks/RunAlone.h"

/// Turns locations into pages: the sections of the program, each with its page, and the pages over them.
/// Views reach each other's pages only through it.
class Router : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Router)

    Q_PROPERTY(int sectionIndex READ sectionIndex NOTIFY sectionChanged)
    Q_PROPERTY(QString location READ location NOTIFY locationChanged)
    Q_PROPERTY(QList<PageStack *> sections READ sections CONSTANT)
    Q_PROPERTY(PageStack *pages READ pages CONSTANT)
    /// Set while a page wants the whole window for itself.
    Q_PROPERTY(bool navigationHidden MEMBER m_navigationHidden NOTIFY navigationHiddenChanged)

public:
    /// Answers where to go instead, or an empty text to let the location be.
    using Redirect = std::function<QString(const Location &)>;

    Router(QList<Route> sections, QList<Route> pages, QObject *parent = nullptr);

    void setRedirect(Redirect redirect) { m_redirect = std::move(redirect); }

    int sectionIndex() const { return m_sectionIndex; }
    QString location() const { return currentLocation().text(); }
    QList<PageStack *> sections() const { return m_sections; }
    PageStack *pages() { return &m_pages; }

    /// Replaces the location: the pages over the sections close.
    void goTo(const QString &location);
    Q_INVOKABLE void go(const QString &routeName, const QVariantMap &values = {}, const QVariant &attached = {});
    /// Calls a function when the present pages have given way, just before others open. One of them may stay.
    void go(const QString &routeName, const QVariantMap &values, const QVariant &attached,
            const std::function<void()> &leaving);
    Q_INVOKABLE void goHome() { go("home"); }
    /// Goes to a section by its index; an index without a section does nothing.
    Q_INVOKABLE void goToSection(int index);

    /// Opens a route's page over the present one. The values fill the path, the others go into the query;
    /// `finished` gets what the page hands to back().
    Q_INVOKABLE void push(const QString &routeName, const QVariantMap &values = {}, const QVariant &attached = {},
                          const QJSValue &finished = {});
    /// Opens a view that has no route, over everything.
    Q_INVOKABLE void pushView(const QString &view, const QVariantMap &properties = {}, const QJSValue &finished = {});
    /// Opens such a view over everything and waits for what it hands to back(). The answer is invalid when it closes
    /// without.
    [[nodiscard]] QCoro::Task<QVariant> askView(QString view, QVariantMap properties = {});
    /// Opens a route's page and waits in this way.
    [[nodiscard]] QCoro::Task<QVariant> ask(QString routeName, QVariantMap values = {});

    /// Opens a route's page in place of the present one over the sections.
    Q_INVOKABLE void replace(const QString &routeName, const QVariantMap &values = {}, const QVariant &attached = {});

    /// Asks the open page that one of this route would replace, and answers whether it may close. For whoever makes
    /// something to open there that must not be lost or paid in vain: when it opens, that page does not ask again.
    [[nodiscard]] QCoro::Task<bool> makeWay(QString routeName);
    /// Calls a function then, if the page may close and the user has not left the one that asks.
    Q_INVOKABLE void makeWay(const QString &routeName, const QJSValue &next);

    /// Closes the top page, with a result for whoever opened it. A section stays.
    Q_INVOKABLE void back(const QJSValue &result = QJSValue::UndefinedValue);

    /// Lets the present page, or a dialog above it, hold something that must not get lost: whatever would close the
    /// page asks first, and nothing closes when the answer is false. This lasts as long as the asker.
    void askBeforeClosing(QObject *asker, const std::function<QCoro::Task<bool>()> &question,
                          const std::function<bool()> &holdsUnsavedWork = {});
    /// Whether any open page says so of itself: for an end that cannot wait for the questions.
    Q_INVOKABLE bool holdsUnsavedWork() const;
    /// Closes all pages over the sections and then calls a function, unless a page stays.
    Q_INVOKABLE void closePages(const QJSValue &closed);

    /// Checks the present location against the redirect again.
    void refresh();

signals:
    /// The pages from the first to the last of these ids give way. That of a section is 0.
    void replaced(int first, int last);
    void sectionChanged();
    void locationChanged();
    void navigationHiddenChanged();

private:
    void open(const Location &location) { runAlone(replacePages(location)); }
    [[nodiscard]] QCoro::Task<QVariant> openAndWait(OpenPage page);
    [[nodiscard]] QCoro::Task<> replacePages(Location location, std::function<void()> leaving = {});
    /// The open page that this one replaces wherever it lies, or 0.
    int formerOf(const OpenPage &page) const { return page.isSingle ? m_pages.idOf(page.view) : 0; }
    /// Opens a page in place of those from this id up.
    [[nodiscard]] QCoro::Task<> replaceFrom(int first, OpenPage page);
    [[nodiscard]] QCoro::Task<> closeTop(QJSValue result);
    [[nodiscard]] QCoro::Task<> closeAll(QJSValue closed);
    /// Also false when the router has gone meanwhile.
    [[nodiscard]] QCoro::Task<bool> mayClose(QList<ClosingQuestion> questions);
    /// Those of all pages over the sections, and of the dialogs above any page.
    QList<ClosingQuestion> questions() const;
    Location redirected(Location location) const;
    /// The index of the section at a location, or -1.
    int sectionAt(const Location &location) const;
    /// None when no route has the name.
    const Route *routeNamed(const QString &name) const;
    Location locate(const QString &routeName, const QVariantMap &values = {}, const QVariant &attached = {}) const;
    Location currentLocation() const;
    /// The pages of a location, its parents' first; an error page when it leads nowhere.
    QList<OpenPage> pagesOf(const Location &location) const;

    QList<Route> m_sectionRoutes;
    QList<Route> m_pageRoutes;
    QList<PageStack *> m_sections;
    PageStack m_pages;
    Redirect m_redirect;
    int m_sectionIndex = 0;
    bool m_isAsking = false;
    bool m_navigationHidden = false;
};
