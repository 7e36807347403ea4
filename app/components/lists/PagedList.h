#pragma once

#include "api/changes/ServerRecords.h"
#include "components/lists/ListRows.h"
#include "core/record/ListPage.h"
#include "core/sharing/FollowChanges.h"

#include <QBasicTimer>
#include <QQmlEngine>

/// A list that loads more as the reader comes near its end, for a PagedListView to show. Its owner makes a PagedListOf.
class PagedList : public ListRows {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("the object of a page makes it")

    Q_PROPERTY(Content content READ content NOTIFY changed)
    Q_PROPERTY(LoadMoreStatus loadMoreStatus READ loadMoreStatus NOTIFY changed)
    /// The key of the text that tells why the last loading failed, or nothing.
    Q_PROPERTY(QString failure READ failure NOTIFY changed)
    /// Whether somebody has asked for a refresh that is not over yet.
    Q_PROPERTY(bool refreshing READ isRefreshing NOTIFY changed)
    /// False for a list that is loaded as a whole, or as far as it is seen.
    Q_PROPERTY(bool paged READ isPaged CONSTANT)

public:
    enum Content { FirstLoading, LoadFailed, Empty, Items };
    Q_ENUM(Content)
    /// What the line below the items tells about the next page.
    enum LoadMoreStatus { Hidden, Loading, NoMore, Error };
    Q_ENUM(LoadMoreStatus)

    static constexpr int usualPageSize = 20;
    /// Few people have more of anything, and so many cost next to nothing.
    static constexpr int usualReach = 1000;

    Content content() const;
    LoadMoreStatus loadMoreStatus() const;
    QString failure() const { return m_failure; }
    bool isRefreshing() const { return m_refreshes > 0; }
    bool isPaged() const { return m_pageSize > 0; }

    /// Shows every change of a subject, such as the DocumentLibrary. Only a list with pages starts anew then.
    template <class Subject> void follow(const Subject &subject)
    {
        followChanges(subject, this, [this] { return catchUp(); });
    }

    /// Something else that is refreshed whenever somebody asks for this list anew.
    void alsoRefresh(std::function<QCoro::Task<>()> other) { m_other = std::move(other); }

    /// Starts anew with the first page; the items stay until it is there. Never fails, see failure().
    [[nodiscard]] QCoro::Task<> load();
    /// Loads it for the user, who wants to see that it goes on.
    Q_INVOKABLE void refresh();
    /// Refreshes after what the user types to search the list: once he pauses for so many milliseconds, or at once when
    /// nothing is left of it.
    void refreshAfterTyping(const QString &search, int pause = 350);
    /// Starts over without items, as for another search.
    void startOver();
    /// From the next start on.
    void setPageSize(int pageSize) { m_nextPageSize = pageSize; }

    /// Adds what the user has just made where he looks for it. The next loading puts it into its place.
    Q_INVOKABLE void showFirst(const QVariant &item);
    Q_INVOKABLE void showLast(const QVariant &item);

    /// The view calls it whenever the list comes into sight.
    void loadAtFirstLook();
    /// Loads anew when it is next seen, which may be now.
    void outdate();
    /// The reader comes near the end. After a failure, only the reader's own wish asks again.
    Q_INVOKABLE void loadMore(bool afterFailure = true);

signals:
    /// The items or what is told about them.
    void changed();
    /// The user has asked for a refresh, but sees the old items still.
    void refreshFailed();
    void outdated();

protected:
    void timerEvent(QTimerEvent *event) override;

    struct Page {
        QVariantList items;
        std::optional<int> total;
    };
    using Loader = std::function<QCoro::Task<Page>(int page, int pageSize)>;

    PagedList(Loader loader, int pageSize, IdOf idOf, QObject *parent);

    void change(const std::function<bool(const QVariant &)> &isMeant, const std::function<QVariant(QVariant)> &change);
    void remove(const std::function<bool(const QVariant &)> &isUnwanted);
    /// Removes one that may lie on a page that is still to come.
    void removeOne(const QString &id);

    /// How the items follow records of the server.
    struct Following {
        const ServerRecords *records;
        /// Of the record that tells about an item.
        std::function<QVariant(const QVariant &item)> idFor;
        std::function<QVariant(const QVariant &item, const QJsonObject &values)> changed;
    };
    void keepUpWith(Following following);

private:
    enum class Part { none, first, next };

    [[nodiscard]] QCoro::Task<> catchUp();
    [[nodiscard]] QCoro::Task<> load(Part part);
    [[nodiscard]] QCoro::Task<> refreshAll();
    void take(Part part, int page, Page answer);
    /// So many are gone from the whole list, and others have moved up to the pages before.
    void stepBack(qsizetype removed);
    QList<qsizetype> timesTold() const;
    /// Adds what was told after so many times.
    void bringUpToDate(QVariantList &items, const QList<qsizetype> &timesTold) const;

    Loader m_loader;
    int m_pageSize;
    int m_nextPageSize = m_pageSize;
    /// How many items a list without pages asks for.
    int m_reach = usualReach;
    std::function<QCoro::Task<>()> m_other;
    QBasicTimer m_typing;
    std::vector<Following> m_followings;

    Part m_loading = Part::none;
    Part m_failed = Part::none;
    QString m_failure;
    bool m_isAskedFor = false;
    bool m_isOutdated = false;
    bool m_hasMore = false;
    int m_refreshes = 0;
    /// Counts the starts, so that a late answer of an earlier one is dropped.
    int m_start = 0;
    /// How many items of the whole list lie behind us.
    qsizetype m_passed = 0;
    /// The last page that came, the ids on it, and those of its items that have none.
    int m_latestPage = 0;
    QStringList m_latestIds;
    QVariantList m_latestNameless;
    /// A page on its way may still hold them.
    QSet<QString> m_removedMeanwhile;
};

/// A list of records that have an id, or another field that tells them apart:
///
///     PagedListOf<UserSummary, &UserSummary::uuid> people{
///         [this](int page, int pageSize) { return shared<People>().fetchBlocked(page, pageSize); }};
///
/// QML gets it as a `PagedList *` property. A list from the database has no pages, so that each change of it can be
/// shown at once: its function gets how many items are wanted, or nothing when they always come as a whole.
template <class Item, auto id = &Item::id> class PagedListOf : public PagedList {
    static_assert(std::equality_comparable<Item>, "else every row looks changed after each loading");

public:
    using PageLoader = std::function<QCoro::Task<ListPage<Item>>(int page, int pageSize)>;
    using PartLoader = std::function<QCoro::Task<QList<Item>>(int most)>;
    using WholeLoader = std::function<QCoro::Task<QList<Item>>()>;

    explicit PagedListOf(PageLoader loader, QObject *parent = nullptr, int pageSize = usualPageSize)
        : PagedList([loader](int page, int size) { return pack(loader(page, size)); }, pageSize, idOf, parent)
    {
    }

    explicit PagedListOf(PartLoader loader, QObject *parent = nullptr)
        : PagedList([loader](int, int most) { return packPart(loader(most), most); }, 0, idOf, parent)
    {
    }

    explicit PagedListOf(WholeLoader loader, QObject *parent = nullptr)
        : PagedList([loader](int, int) { return packPart(loader(), std::numeric_limits<int>::max()); }, 0, idOf, parent)
    {
    }

    const Item &item(qsizetype row) const { return in(at(row)); }
    /// The loaded item with this id, or nothing.
    const Item *find(const auto &itemId) const
    {
        for (int row = 0; row < rowCount(); ++row) {
            if (item(row).*id == itemId)
                return &item(row);
        }
        return nullptr;
    }

    /// Changes the items that are meant, without loading.
    void updateItems(const std::function<bool(const Item &)> &isMeant, const std::function<void(Item &)> &change)
    {
        PagedList::change([&](const QVariant &item) { return isMeant(in(item)); },
                          [&](const QVariant &item) {
                              Item changed = in(item);
                              change(changed);
                              return QVariant::fromValue(changed);
                          });
    }
    void mapItems(const std::function<void(Item &)> &change)
    {
        updateItems([](const Item &) { return true; }, change);
    }
    /// For those that are gone from the whole list as well.
    void removeItems(const std::function<bool(const Item &)> &isUnwanted)
    {
        remove([&](const QVariant &item) { return isUnwanted(in(item)); });
    }

    /// Shows what is told of its items: at once, and on a page that was asked for before and comes after.
    void keepUpWith(const ServerRecords &records)
    {
        keepUpWith(records, id, [](Item &item, const QJsonObject &values) { updateRecord(item, values); });
        connect(&records, &ServerRecords::removed, this, [this](const QVariant &gone) { removeOne(gone.toString()); });
    }
    /// Shows what is told of records of another kind, whose id is a field of the items, such as their author.
    template <class Field, class Change> void keepUpWith(const ServerRecords &records, Field field, Change change)
    {
        PagedList::keepUpWith({&records, [=](const QVariant &item) { return QVariant::fromValue(in(item).*field); },
                               [=](const QVariant &item, const QJsonObject &values) {
                                   Item changed = in(item);
                                   change(changed, values);
                                   return QVariant::fromValue(changed);
                               }});
    }

private:
    static const Item &in(const QVariant &item) { return *static_cast<const Item *>(item.constData()); }
    static QString idOf(const QVariant &item)
    {
        using Id = std::remove_cvref_t<decltype(in(item).*id)>;
        return FieldForm<Id>::show(in(item).*id).toString();
    }

    static QVariantList shown(const QList<Item> &items)
    {
        QVariantList all;
        for (const Item &item : items)
            all.append(QVariant::fromValue(item));
        return all;
    }
    static QCoro::Task<Page> pack(QCoro::Task<ListPage<Item>> loading)
    {
        const ListPage<Item> page = co_await loading;
        co_return Page{shown(page.items), page.total};
    }
    static QCoro::Task<Page> packPart(QCoro::Task<QList<Item>> loading, int most)
    {
        const QList<Item> items = co_await loading;
        co_return Page{shown(items), items.size() < most ? std::optional(int(items.size())) : std::nullopt};
    }
};
