/*
 * Keeps the catalogue of titles and hands them out to accounts, for administrators only. A title
 * exists in up to three places: in the catalogue, as a copy within each holding in
 * Account::titles, and as a copy in the profile of whoever wears it. Updating therefore writes to
 * all three, while deleting only touches the catalogue and leaves what accounts already hold.
 * Revoking also takes a worn title off the profile.
 */
#include "Titles.h"

#include "standin/server/Records.h"

namespace standin {

// The keys that creating and updating take from a request. The id is not among them, as holdings
// and profiles refer to it.
static const QString fields = QStringLiteral("title_name title_desc title_icon title_type rarity unlock_condition "
                                             "is_limit limit_expire_time sort status");

Titles::Titles(Administrators &administrators, Accounts &accounts, Notifications &notifications)
    : m_accounts(accounts)
    , m_notifications(notifications)
{
    answerCatalogue(administrators);
    answerHolders(administrators);
}

QJsonArray Titles::heldBy(const Account &account)
{
    QJsonArray held;
    // Each holding nests its title under "title". The result is flat: some fields of the title,
    // joined by those of the holding itself.
    for (const QJsonValue owned : account.titles) {
        QJsonObject holding = partOf(owned["title"].toObject(), "title_name title_desc title_type rarity is_limit");
        change(holding, partOf(owned.toObject(), "id title_id unlock_time expire_time"));
        held += holding;
    }
    return held;
}

void Titles::answerCatalogue(Administrators &administrators)
{
    administrators.answer("GET /api/title/manage/list", [this](const Request &request) {
        QJsonArray list;
        for (const QJsonObject &title : std::as_const(titles)) {
            // A title without these fields counts as 1 in both, so "Early bird" is found under
            // type 1 and "Spring guest" under its own 3.
            if (request.wants("status", title["status"].toInt(1))
                && request.wants("titleType", title["title_type"].toInt(1)))
                list += title;
        }
        return QJsonObject{{"data", list}};
    });
    administrators.answer("POST /api/title/manage/create", [this](const Request &request) {
        if (request.text("title_name").isEmpty())
            throw Refusal{400};
        // The newest comes first. Its id is set before the fields are merged in; the first one
        // created gets 4, after the three that are there from the start.
        titles.prepend({{"id", ++m_latestId}});
        change(titles.first(), partOf(request.json(), fields));
        return QJsonObject();
    });
    administrators.answer("PUT /api/title/manage/update", [this](const Request &request) {
        QJsonObject &title = findRecord(titles, request.json()["id"].toInteger());
        change(title, partOf(request.json(), fields));
        for (Account &account : m_accounts.all()) {
            for (QJsonValueRef owned : account.titles) {
                // This is a copy, so it has to be assigned back through the reference for the
                // account to see the change.
                QJsonObject holding = owned.toObject();
                if (holding["title_id"] == title["id"]) {
                    holding["title"] = title;
                    owned = holding;
                }
            }
            if (account.profile["current_title_id"] == title["id"])
                account.profile["current_title"] = title;
        }
        return QJsonObject();
    });
    administrators.answer("DELETE /api/title/manage/delete", [this](const Request &request) {
        // The record is copied first, so that removeOne() does not compare with an element of the
        // very list it is changing.
        titles.removeOne(QJsonObject(findRecord(titles, request.number("id", 0))));
        return QJsonObject();
    });
}

void Titles::answerHolders(Administrators &administrators)
{
    /// Takes the title away from the account.
    const auto take = [](Account &account, const QJsonValue &titleId) {
        for (qsizetype place = 0; place < account.titles.size(); ++place) {
            if (account.titles.at(place)["title_id"] == titleId) {
                account.titles.removeAt(place);
                return true;
            }
        }
        return false;
    };
    administrators.answer("PUT /api/title/manage/grant", [=, this](const Request &request) {
        Account &account = m_accounts.require(request.text("user_uuid"));
        // Looked up and copied before the account is touched, so a throw from the lookup leaves
        // the old holding in place.
        const QJsonObject title = findRecord(titles, request.json()["title_id"].toInteger());
        take(account, title["id"]); // it is only given anew
        QJsonObject holding = partOf(request.json(), "title_id expire_time");
        // Granting a title again gives a new holding id and unlock time. The profile is left
        // alone, so a worn title stays worn.
        holding["id"] = ++m_latestHolding;
        holding["title"] = title;
        holding["unlock_time"] = QDateTime::currentDateTimeUtc().toString(Qt::ISODate);
        account.titles += holding;
        m_notifications.tell(account.uuid(), Notifications::titleUnlocked, {{"content", title["title_name"]}});
        return QJsonObject();
    });
    administrators.answer("PUT /api/title/manage/revoke", [=, this](const Request &request) {
        Account &account = m_accounts.require(request.text("user_uuid"));
        const QJsonValue titleId = request.json()["title_id"];
        if (!take(account, titleId))
            throw Refusal{10100};
        // Nobody may go on wearing what they no longer hold. Both fields become null rather than
        // vanish.
        if (account.profile["current_title_id"] == titleId)
            account.profile["current_title_id"] = account.profile["current_title"] = QJsonValue();
        return QJsonObject();
    });
}

} // namespace standin
