#pragma once

#include "api/changes/ServerRecords.h"
#include "console/decisions/ReviewQueue.h"
#include "console/decisions/SignedAddresses.h"

/// A queue of these records, which have an id and a status. What counts for a decision is what they say is `judged()`:
///
///     struct ReviewedComment : Comment {
///         auto judged() const { return std::tie(status, reviewStage, content, imageUrl); }
///
/// The page of CommentReviews shows how little else there is to say.
template <class Entry, std::derived_from<ReviewQueue> Base = ReviewQueue>
class ReviewQueueOf : public ConsoleListOf<Entry, &Entry::id, Base> {
public:
    using ConsoleListOf<Entry, &Entry::id, Base>::ConsoleListOf;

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
    /// findInQueue().
    [[nodiscard]] virtual QCoro::Task<std::optional<Entry>> fetchNow(Entry entry) = 0;
    /// The answer is that of the dialog: a text, unless the decision has one of its own.
    [[nodiscard]] virtual QCoro::Task<> send(Entry entry, Decision decision, QVariant answer) = 0;

    /// Looks at that page of the queue on which the entry lies. Whoever is missing between those that stood around him
    /// has gone; without these nobody knows, and he counts as he is shown.
    [[nodiscard]] QCoro::Task<std::optional<Entry>> findInQueue(Entry entry)
    {
        constexpr int pageSize = 50;
        QSet<qint64> above, below;
        bool isPassed = false;
        for (int row = 0; row < this->m_entries.rowCount(); ++row) {
            const qint64 id = this->m_entries.item(row).id;
            if (id == entry.id)
                isPassed = true;
            else
                (isPassed ? below : above) += id;
        }
        const int page = int(above.size()) / pageSize + 1;
        const ListPage<Entry> now = co_await this->fetch(page, pageSize);
        const auto found = std::ranges::find(now.items, entry.id, &Entry::id);
        if (found != now.items.end())
            co_return *found;
        const auto has = [&](const QSet<qint64> &ids) {
            return std::ranges::any_of(now.items, [&](const Entry &other) { return ids.contains(other.id); });
        };
        const bool isGone = (page == 1 || has(above)) && (now.items.size() < pageSize || has(below));
        co_return isGone ? std::nullopt : std::optional(entry);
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
        co_return now ? Look{writeRecord(*now), isSame(*now, entry)} : Look();
    }
    static bool isSame(const Entry &now, const Entry &shown)
    {
        const auto plain = [](const Entry &entry) {
            return readRecord<Entry>(withoutSignatures(writeRecord(entry)).toObject());
        };
        const Entry present = plain(now), former = plain(shown);
        return present.judged() == former.judged();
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
        // Others' decisions have moved some entries past the pages that came.
        if (this->m_entries.content() == PagedList::Empty)
            runAlone(this->m_entries.load());
    }
    static auto isLike(const QVariant &entry)
    {
        return [id = entry.value<Entry>().id](const Entry &other) { return other.id == id; };
    }
};
