/*
 * Registers the handlers with which users change their own profile, address and worn title. Each
 * works on the Account that Accounts::of() returns by reference, so a change is there for the next
 * request. The refusals thrown here come before anything is stored. lockedFields is read anew on
 * each request and may change in between, but the handlers refer to this object, which must
 * therefore stay in place while the server can call them.
 */
#include "Profiles.h"

namespace standin {

/// What a change of each field is refused with, once there were too many.
static const QList<std::pair<QString, int>> limits{
    {"nickname", 10009}, {"avatar", 10010}, {"gender", 10011}, {"bgImage", 10015}};

Profiles::Profiles(PathServer &server, Accounts &accounts)
{
    answerTitles(server, accounts);
    server.answer("PUT /api/user/profile", [&](const Request &request) {
        Account &account = accounts.of(request);
        QJsonObject &profile = account.profile;
        const QJsonObject changes = request.json();
        // All locks are checked before the first field is stored, so a refused request changes
        // nothing. With nickname and avatar both locked and sent, the order of limits makes it
        // 10009. The background is bgImage in lockedFields, but bg_image in the request.
        for (const auto &[field, code] : limits) {
            if (lockedFields.contains(field) && changes.contains(field == "bgImage" ? "bg_image" : field))
                throw Refusal{code};
        }
        for (auto change = changes.begin(); change != changes.end(); ++change)
            profile[change.key()] = change.value();
        return accounts.profileOf(account);
    });
    server.answer("GET /api/user/profile/check-limit", [&](const Request &request) {
        accounts.of(request);
        QJsonArray list;
        for (const auto &[field, code] : limits)
            list += QJsonObject{{"field", field}, {"canChange", !lockedFields.contains(field)}};
        return list;
    });
    server.answer("POST /api/user/verify-code/email-change", [&](const Request &request) {
        // Compared first, so that asking for one's present address gives 10014, whatever the
        // lookup below finds.
        if (accounts.of(request).profile["email"] == request.text("email"))
            throw Refusal{10014};
        if (accounts.withEmail(request.text("email")))
            throw Refusal{10013};
        return QJsonObject();
    });
    server.answer("PUT /api/user/email", [&](const Request &request) {
        Account &account = accounts.of(request);
        checkVerifyCode(request);
        account.profile["email"] = request.text("email");
        return accounts.profileOf(account);
    });
}

void Profiles::answerTitles(PathServer &server, Accounts &accounts)
{
    server.answer("GET /api/user/titles", [&](const Request &request) { return accounts.of(request).titles; });
    server.answer("POST /api/user/titles/wear", [&](const Request &request) {
        Account &account = accounts.of(request);
        for (const QJsonValue owned : account.titles) {
            // JSON values are equal only if their types are too: the text "2" does not match the
            // number 2.
            if (owned["title_id"] == request.json()["titleId"]) {
                account.profile["current_title_id"] = owned["title_id"];
                account.profile["current_title"] = owned["title"];
                return QJsonObject();
            }
        }
        throw Refusal{10100};
    });
    server.answer("POST /api/user/titles/remove", [&](const Request &request) {
        QJsonObject &profile = accounts.of(request).profile;
        profile["current_title_id"] = profile["current_title"] = QJsonValue();
        return QJsonObject();
    });
}

} // namespace standin
