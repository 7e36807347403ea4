/*
 * Answers the administrators' requests about credits: the balance of a user, the ledger, grants
 * and the statistics of subsidies. Bookings are read and written through the static functions of
 * Credits, so an administrator sees the same rows as the user does. For the ledger of all,
 * siteLedger() merges the histories of the accounts and adds user and AI job to each row. Nothing
 * is stored here; each answer is computed from the accounts and jobs as they are at that moment.
 */
#include "CreditManagement.h"

#include "standin/credits/Credits.h"
#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

CreditManagement::CreditManagement(Administrators &administrators, Accounts &accounts, const AiJobs &jobs)
    : m_accounts(accounts)
    , m_jobs(jobs)
{
    administrators.answer("GET /api/credit/manage/balance", [this](const Request &request) {
        return Credits::balanceOf(m_accounts.require(request.query.queryItemValue("user_uuid")));
    });
    // Without a user, it is the ledger of all.
    administrators.answer("GET /api/credit/manage/transactions", [this](const Request &request) {
        const QString uuid = request.query.queryItemValue("user_uuid");
        const QString scene = request.query.queryItemValue("scene", QUrl::FullyDecoded);
        constexpr int spending = 1;
        constexpr int gains = 99;
        const int type = request.number("type", 0);
        QJsonArray found;
        for (const QJsonValue row : uuid.isEmpty() ? siteLedger() : Credits::historyOf(m_accounts.require(uuid))) {
            const bool isSpending = row["tx_type"] == spending;
            // Type 0 lets all rows pass and 99 all but spendings, which means refunds (2) and
            // gains (3). Other values have to match exactly.
            const bool hasType = type == 0 || (type == gains ? !isSpending : row["tx_type"] == type);
            // Going through QVariant gives text for a public id whether it is stored as a number
            // or as a string.
            const QString words = row["nickname"].toString() + ' ' + row["username"].toString() + ' '
                + row["public_id"].toVariant().toString();
            if (hasType && (scene.isEmpty() || row["scene"] == scene) && request.looksFor(words))
                found += row;
        }
        return pageOf(found, request);
    });
    administrators.answer("POST /api/credit/manage/grant", [this](const Request &request) {
        Account &account = m_accounts.require(request.text("user_uuid"));
        const qint64 amount = request.json()["amount"].toInteger();
        // A negative amount would pass through book() as spending, so it is refused here along
        // with 0.
        if (amount <= 0)
            throw Refusal{62002};
        Credits::book(account, amount, CreditKind::gift, "admin_grant");
        return QJsonObject{{"balance", account.credits()}};
    });
    administrators.answer("GET /api/credit/manage/subsidy-stats", [this](const Request &) { return subsidies(); });
}

QJsonArray CreditManagement::siteLedger() const
{
    // Sorted by the text of the time. That equals the order in time because ISO times of the same
    // zone with milliseconds have the same width; bookings use UTC unless they are given another
    // time. A multimap keeps rows of the same millisecond.
    QMultiMap<QString, QJsonObject> rows;
    for (const Account &account : m_accounts.all()) {
        const QJsonObject user = partOf(account.profile, "user_uuid public_id username nickname avatar");
        for (const QJsonValue booked : Credits::historyOf(account)) {
            QJsonObject row = booked.toObject();
            change(row, user);
            // A booking belongs to a job when its reference is the id of that job. Other rows get
            // no job fields, and the picture is added only once the job has succeeded.
            const auto job = std::ranges::find(m_jobs.jobs, row["ref_id"].toString(), &AiJobs::Job::id);
            if (job != m_jobs.jobs.end()) {
                row["job_status"] = job->status;
                if (job->status == AiJobs::success)
                    row["job_image_url"] = m_jobs.recordOf(*job)["imageUrl"];
            }
            rows.insert(row["created_at"].toString(), row);
        }
    }
    QJsonArray ledger;
    // The map runs from old to new, so prepending puts the newest first.
    for (const QJsonObject &row : std::as_const(rows))
        ledger.prepend(row);
    return ledger;
}

QJsonObject CreditManagement::subsidies() const
{
    constexpr qint64 budget = 20000;
    const QDate today = QDateTime::currentDateTimeUtc().date();
    qint64 count = 0, credits = 0, ofThisMonth = 0;
    QMultiMap<qint64, QJsonObject> authors;
    for (const Account &account : m_accounts.all()) {
        qint64 own = 0, ownCredits = 0;
        for (const Booking &booking : account.ledger) {
            if (booking.scene != "member_download_subsidy")
                continue;
            ++own;
            ownCredits += booking.amount;
            const QDate day = booking.time.toUTC().date();
            // The month and the year are both compared in UTC, so that the same month of last year
            // is not counted.
            ofThisMonth += day.month() == today.month() && day.year() == today.year() ? booking.amount : 0;
        }
        count += own;
        credits += ownCredits;
        // The sum is negated because the map sorts upwards: authors with 30 and 50 credits get the
        // keys -30 and -50, and the one with 50 comes first. Authors without a subsidy are left
        // out, which makes the size of the map the number of unique authors.
        if (own > 0)
            authors.insert(-ownCredits,
                           {{"authorUuid", account.uuid()},
                            {"nickname", account.profile["nickname"]},
                            {"count", own},
                            {"credits", ownCredits}});
    }
    QJsonArray best;
    for (const QJsonObject &author : std::as_const(authors))
        best += author;
    return {{"date", today.toString(Qt::ISODate)},      {"monthlyBudget", budget}, {"monthlySpent", ofThisMonth},
            {"monthlyRemaining", budget - ofThisMonth}, {"totalCount", count},     {"totalCredits", credits},
            {"uniqueAuthors", authors.size()},          {"topAuthors", best}};
}

} // namespace standin
