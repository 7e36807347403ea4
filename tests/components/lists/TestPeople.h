#pragma once

#include "components/lists/PagedList.h"

#include <QCoro/QCoroFuture>
#include <QPromise>

struct Person {
    Q_GADGET
    FIELD(int, id)
    FIELD(QString, name)
    FIELD(int, height, 50)

    bool operator==(const Person &) const = default;
};

/// People on a server that a test changes at will, and their list: `import Tests` and `People { id: server }`.
class TestPeople : public QObject {
    Q_OBJECT
    Q_PROPERTY(PagedList *list READ shown CONSTANT)

public:
    explicit TestPeople(QObject *parent = nullptr)
        : QObject(parent)
    {
        latest = this;
    }

    PagedList *shown() { return &list; }

    /// Adds people with these ids.
    void add(int first, int last)
    {
        for (int id = first; id <= last; ++id) {
            Person person;
            person.id = id;
            person.name = QString::number(id);
            all.append(person);
        }
    }
    QList<int> ids() const
    {
        QList<int> ids;
        for (int row = 0; row < list.rowCount(); ++row)
            ids.append(list.item(row).id);
        return ids;
    }

    static constexpr int healthy = 1000;
    /// The one that was made last.
    static inline TestPeople *latest = nullptr;

    QList<Person> all;
    /// What the server says that there are, if not the truth.
    std::optional<std::optional<int>> total;
    /// Whether the server gives the first page whichever it is asked for.
    bool knowsNoPages = false;
    /// This page and all after it fail.
    int brokenPage = healthy;
    /// While it is set, answers wait in the order of their requests until they are let go. They hold what was true
    /// when they were asked for.
    bool isSlow = false;
    QList<std::shared_ptr<QPromise<void>>> waiting;
    QList<int> askedPages;

    void answer(qsizetype request)
    {
        waiting[request]->finish();
        QCoreApplication::processEvents();
    }

signals:
    void touched();

private:
    QCoro::Task<ListPage<Person>> load(int page, int pageSize)
    {
        askedPages.append(page);
        const int start = knowsNoPages ? 0 : (page - 1) * pageSize;
        const ListPage<Person> answer{all.mid(start, pageSize), total.value_or(int(all.size()))};
        const bool fails = page >= brokenPage;
        if (isSlow) {
            waiting.append(std::make_shared<QPromise<void>>());
            waiting.last()->start();
            co_await waiting.last()->future();
        }
        if (fails)
            throw Failure("The server is down.", "apiNetworkError");
        co_return answer;
    }

public:
    PagedListOf<Person> list{[this](int page, int pageSize) { return load(page, pageSize); }};
};
