#pragma once

#include "api/changes/ServerRecords.h"
#include "console/decisions/Comparable.h"
#include "console/decisions/ReviewQueue.h"

/// A queue of these records, which have an id and a status. What counts for a decision is what they say is `judged()`:
///
///     struct ReviewedComment {
///         …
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
    /// The entry is as the server has it now, and the answer that of the dialog: a text, unless the decision has one of
    /// its own.
    [[nodiscard]] virtual QCoro::Task<> send(Entry entry, Decision decision, QVariant answer) = 0;

    /// Looks where the entry stood, and further up and down until it comes, or both those that stood above it and those
    /// below: then it has gone. Colleagues may have decided on many, and some servers give less than they are asked
    /// for.
    [[nodiscard]] QCoro::Task<std::optional<Entry>> findInQueue(Entry entry)
    {
        constexpr int pageSize = 50;
        const QPointer<QObject> self(this);
        QSet<qint64> above, below;
        bool isPassed = false;
        for (int row = 0; row < this->m_entries.rowCount(); ++row) {
            const qint64 id = this->m_entries.item(row).id;
            if (id == entry.id)
                isPassed = true;
            else
                (isPassed ? below : above) += id;
        }
        int first = int(above.size()) / pageSize + 1;
        int last = first;
        int page = first;
        bool hasAbove = false, hasBelow = false;
        QList<Entry> latest;
        while (self && !(hasAbove && hasBelow)) {
            const QList<Entry> items = (co_await this->fetch(page, pageSize)).items;
            const auto found = std::ranges::find(items, entry.id, &Entry::id);
            if (found != items.end())
                co_return *found;
            const auto has = [&](const QSet<qint64> &ids) {
                return std::ranges::any_of(items, [&](const Entry &other) { return ids.contains(other.id); });
            };
            // Some give the last page again and again, with addresses that are signed anew.
            const bool isOver = items.isEmpty() || std::ranges::equal(items, latest, {}, &Entry::id, &Entry::id);
            hasAbove |= page == 1 || has(above);
            hasBelow |= isOver || has(below);
            page = hasAbove ? ++last : --first;
            latest = items;
        }
        co_return std::nullopt;
    }

    void takeOut(const QVariant &entry) override
    {
        this->m_entries.removeItems(isLike(entry.value<Entry>()));
        // Others' decisions have moved some entries past the pages that came.
        if (this->m_entries.content() == PagedList::Empty)
            runAlone(this->m_entries.load());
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
            if (!failure.isNotFound())
                throw;
        }
        co_return now ? Look{writeRecord(*now), isSame(*now, entry)} : Look();
    }
    static bool isSame(const Entry &now, const Entry &shown)
    {
        const auto plain = [](const Entry &entry) {
            return readRecord<Entry>(comparable(writeRecord(entry)).toObject());
        };
        const Entry present = plain(now), former = plain(shown);
        return present.judged() == former.judged();
    }
    QCoro::Task<> sendFor(QJsonObject now, Decision decision, QVariant answer) final
    {
        return send(readRecord<Entry>(now), decision, answer);
    }
    QStringList offeredNames(const QVariant &entry) const final { return offered(entry.value<Entry>()); }
    QJsonObject valuesOf(const QVariant &entry) const final { return writeRecord(entry.value<Entry>()); }

    void show(const QJsonObject &now) final
    {
        const auto present = readRecord<Entry>(now); // as a whole: what it lacks has gone
        this->m_entries.updateItems(isLike(present), [&](Entry &shown) { shown = present; });
    }
    static auto isLike(const Entry &entry)
    {
        return [id = entry.id](const Entry &other) { return other.id == id; };
    }
};
