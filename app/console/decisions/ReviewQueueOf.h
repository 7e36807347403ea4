#pragma once

#include "api/changes/ServerRecords.h"
#include "console/decisions/ReviewQueue.h"

/// A queue of these records, which have an id and a status. What counts for a decision is what they say is `judged()`:
///
///     struct ReviewedComment : Comment {
///         auto judged() const { return std::tie(status, reviewStage, content, imageUrl); }
///
/// The page of CommentReviews shows how little else there is to say.
template <class Entry> class ReviewQueueOf : public ConsoleListOf<Entry, &Entry::id, ReviewQueue> {
public:
    using ConsoleListOf<Entry, &Entry::id, ReviewQueue>::ConsoleListOf;

    void classBegin() override
    {
        ReviewQueue::classBegin();
        if (const ServerRecords *records = this->records())
            this->m_entries.keepUpWith(*records, &Entry::id,
                                       [](Entry &entry, const QJsonObject &values) { updateRecord(entry, values); });
    }

protected:
    /// The names of the decisions that this entry is open to.
    virtual QStringList offered(const Entry &entry) const = 0;
    /// The entry as the server has it now, or nothing when it is gone. Where one alone can't be asked for, see
    /// findAmongFirst().
    [[nodiscard]] virtual QCoro::Task<std::optional<Entry>> fetchNow(Entry entry) = 0;
    /// The answer is that of the dialog: a text, unless the decision has one of its own.
    [[nodiscard]] virtual QCoro::Task<> send(Entry entry, Decision decision, QVariant answer) = 0;

    /// Looks at the beginning of the queue. Whoever is missing there has gone, if that is all of it; else nobody knows,
    /// and he counts as he is shown.
    [[nodiscard]] QCoro::Task<std::optional<Entry>> findAmongFirst(Entry entry)
    {
        constexpr int pageSize = 50;
        const ListPage<Entry> first = co_await this->fetch(1, pageSize);
        const auto found = std::ranges::find(first.items, entry.id, &Entry::id);
        if (found != first.items.end())
            co_return *found;
        co_return first.items.size() < pageSize ? std::nullopt : std::optional(entry);
    }

private:
    using Look = ReviewQueue::Look;

    QCoro::Task<Look> lookAgain(QVariant shown) final
    {
        const auto entry = shown.value<Entry>();
        std::optional<Entry> now;
        try {
            now = co_await fetchNow(entry);
        } catch (const Failure &failure) {
            if (!failure.textKey().endsWith("NotFound"))
                throw;
        }
        co_return now ? Look{writeRecord(*now), now->judged() == entry.judged()} : Look();
    }
    QCoro::Task<> sendFor(QVariant entry, Decision decision, QVariant answer) final
    {
        return send(entry.value<Entry>(), decision, answer);
    }
    QStringList offeredNames(const QVariant &entry) const final { return offered(entry.value<Entry>()); }
    QJsonObject valuesOf(const QVariant &entry) const final { return writeRecord(entry.value<Entry>()); }

    void update(const QVariant &entry, const QJsonObject &values) final
    {
        this->m_entries.updateItems(isLike(entry), [&](Entry &shown) { updateRecord(shown, values); });
    }
    void takeOut(const QVariant &entry) final
    {
        this->m_entries.removeItems(isLike(entry));
        if (this->m_entries.content()
            == PagedList::Empty) // others' decisions have moved some entries past the pages that came
            runAlone(this->m_entries.load());
    }
    static auto isLike(const QVariant &entry)
    {
        return [id = entry.value<Entry>().id](const Entry &other) { return other.id == id; };
    }
};
