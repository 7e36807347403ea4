/*
 * Registers the paths under which administrators list accounts, look into one, change it and set
 * its policies. The handlers work directly on the accounts held by Accounts, so a ban, role or
 * policy counts from the next request on. Footprints are only read from Tracking, and the sole
 * state kept here is the number of the latest policy. Since the handlers hold on to this object,
 * it must stay in place for as long as requests are answered.
 */
#include "AccountManagement.h"

#include "standin/accounts/Titles.h"
#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

AccountManagement::AccountManagement(Administrators &administrators, Accounts &accounts, const Tracking &tracking)
    : m_accounts(accounts)
    , m_tracking(tracking)
{
    answerLists(administrators);
    answerDetails(administrators);
    answerChanges(administrators);
    answerPolicies(administrators);
}

QJsonObject AccountManagement::recordFor(const Account &account) const
{
    // add() sets no work_count or like_count, so these can only come from the countings that
    // profileOf() runs.
    QJsonObject record =
        partOf(m_accounts.profileOf(account),
               "id user_uuid public_id username nickname avatar email role work_count like_count created_at");
    constexpr int normal = 1;
    constexpr int banned = 2;
    // The ban alone decides this, not the "status" of the profile: an account that asked for
    // deactivation has 3 there but is listed with 1.
    record["status"] = account.isBanned ? banned : normal;
    return record;
}

// Logins are recorded in UTC, so the text ends in Z, as in "2024-05-01T08:00:00.000Z".
static QString textOf(const QDateTime &time) { return time.toString(Qt::ISODateWithMs); }

void AccountManagement::answerLists(Administrators &administrators)
{
    administrators.answer("GET /api/user/manage/list", [this](const Request &request) {
        QJsonArray found;
        for (const Account &account : m_accounts.all()) {
            const QJsonObject record = recordFor(account);
            QString words;
            // The public id is a number, which only toVariant() turns into text, such as "801000".
            // The space keeps the end of one value from forming a match with the start of the
            // next.
            for (const char *key : {"public_id", "username", "nickname", "email"})
                words += record[QLatin1String(key)].toVariant().toString() + ' ';
            if (request.wants("status", record["status"]) && request.wants("role", record["role"])
                && request.looksFor(words))
                found.prepend(record); // the newest first
        }
        return pageOf(found, request);
    });
    administrators.answer("GET /api/user/manage/recent-logins", [this](const Request &request) {
        // Sorted by time, and a multimap so that two accounts with the same login time both stay.
        QMultiMap<QDateTime, QJsonObject> found;
        for (const Account &account : m_accounts.all()) {
            // Registration, renewal and leadHere() call signIn() alone, which records no login, so
            // such accounts can be missing here.
            if (account.logins.isEmpty())
                continue;
            const Account::Login &last = account.logins.first();
            QJsonObject record = partOf(account.profile, "user_uuid public_id username nickname avatar role");
            record["last_login_at"] = textOf(last.time);
            record["last_login_ip"] = "127.0.0.1, 10.0.0.7";
            record["last_login_platform"] = last.platform;
            record["last_login_version"] = last.version;
            found.insert(last.time, record);
        }
        QJsonArray list;
        // The map runs from the oldest to the newest, so prepending turns it round: logins at 8, 9
        // and 10 o'clock are listed as 10, 9, 8.
        for (const QJsonObject &record : std::as_const(found))
            list.prepend(record);
        return pageOf(list, request);
    });
}

void AccountManagement::answerDetails(Administrators &administrators)
{
    administrators.answer("GET /api/user/manage/detail", [this](const Request &request) {
        // An unknown account is answered with a null user, where the changes and policies below
        // refuse.
        const Account *account = m_accounts.withUuid(request.query.queryItemValue("userUuid"));
        if (!account)
            return QJsonObject{{"user", QJsonValue()}};
        QJsonObject detail{
            {"user", recordFor(*account)}, {"titles", Titles::heldBy(*account)}, {"creditBalance", account->credits()}};
        QJsonArray logs;
        for (const Account::Login &login : account->logins) {
            const QJsonObject program{{"platform", login.platform}, {"version", login.version}};
            // The "detail" is JSON written as text within the JSON, so a reader has to parse it a
            // second time.
            logs += QJsonObject{{"created_at", textOf(login.time)},
                                {"ip", "127.0.0.1"},
                                {"detail", QString(QJsonDocument(program).toJson(QJsonDocument::Compact))}};
        }
        detail["loginLogs"] = logs;
        // Without any login "latestLogin" is left out, while "loginLogs" is there as an empty
        // list.
        if (!account->logins.isEmpty()) {
            const Account::Login &last = account->logins.first();
            detail["latestLogin"] = QJsonObject{{"platform", last.platform},
                                                {"appVersion", last.version},
                                                {"loginAt", textOf(last.time)},
                                                {"loginIp", "127.0.0.1, 10.0.0.7"}};
        }
        return detail;
    });
    administrators.answer("GET /api/user/manage/*/behaviors", [this](const Request &request) {
        QJsonArray found;
        for (const Tracking::Footprint &footprint : m_tracking.footprints) {
            if (footprint.account == request.ids.first())
                found.prepend(footprint.entry); // the newest first
        }
        return pageOf(found, request);
    });
}

void AccountManagement::answerChanges(Administrators &administrators)
{
    const auto answer = [&](const QString &action, const auto &change) {
        // The handler outlives this function, so it copies the change instead of referring to it.
        // require() comes first, so an unknown account is refused before anything changes.
        administrators.answer("PUT /api/user/manage/" + action, [=, this](const Request &request) {
            change(m_accounts.require(request.text("user_uuid")), request);
            return QJsonObject();
        });
    };
    // Both steps are needed. The flag stops new sign-ins with a password, but of() does not look
    // at it, so tokens already given would go on working. Lifting the ban does not bring them
    // back.
    answer("ban", [this](Account &account, const Request &) {
        account.isBanned = true;
        m_accounts.signOut(account);
    });
    answer("unban", [](Account &account, const Request &) { account.isBanned = false; });
    // Taken as the JSON value and not as text, since isAdministrator() compares it with a number.
    answer("role", [](Account &account, const Request &request) { account.profile["role"] = request.json()["role"]; });
    answer("reset-password", [](Account &account, const Request &request) {
        if (request.text("new_password").isEmpty())
            throw Refusal{400};
        account.password = request.text("new_password");
    });
}

void AccountManagement::answerPolicies(Administrators &administrators)
{
    const QString path = QStringLiteral(" /api/user/manage/action-policies");
    administrators.answer("GET" + path, [this](const Request &request) {
        QJsonArray list;
        // A QMap, so the policies come sorted by their action type, not by age.
        for (const QJsonObject &policy : m_accounts.require(request.query.queryItemValue("userUuid")).policies)
            list += policy;
        return QJsonObject{{"list", list}};
    });
    // What is left out stays as it was.
    administrators.answer("PUT" + path, [this](const Request &request) {
        Account &account = m_accounts.require(request.text("user_uuid"));
        // Looking up a new action type inserts an empty object, which is how a new policy is told
        // from a known one. The first policy gets the id 61. Later changes keep the id, as "id" is
        // not among the keys taken from the request.
        QJsonObject &policy = account.policies[request.text("action_type")];
        if (policy.isEmpty())
            policy["id"] = ++m_latestPolicy;
        change(policy,
               partOf(request.json(), "user_uuid action_type is_allowed review_exempt daily_limit expire_at remark"));
        return QJsonObject();
    });
    administrators.answer("DELETE" + path, [this](const Request &request) {
        Account &account = m_accounts.require(request.query.queryItemValue("userUuid"));
        // Once a policy is gone, checkPolicy() finds no "is_allowed" and counts the deed as
        // allowed.
        if (!account.policies.remove(request.query.queryItemValue("actionType")))
            throw Refusal{404};
        return QJsonObject();
    });
}

} // namespace standin
