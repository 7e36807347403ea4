#include "api/ServerTest.h"

/// Moderators of the server that takes the real one's place in all other tests.
class StandInServerTest : public ServerTest {
protected:
    // Takes the first member that is an array, whatever its key, so one helper serves answers that
    // name their lists differently. An answer without an array gives an empty list.
    static QJsonArray listIn(const QJsonObject &answer)
    {
        const auto list = std::ranges::find_if(answer, [](const QJsonValue &value) { return value.isArray(); });
        return list == answer.end() ? QJsonArray() : list->toArray();
    }
    // Compares JSON values, type included: an id sent as the text "5" does not match the number 5.
    static bool has(const QJsonObject &answer, const QJsonValue &id)
    {
        return std::ranges::any_of(listIn(answer), [&](const QJsonValue &item) { return item["id"] == id; });
    }
    /// Why it refuses, or 0.
    int codeOf(const Account &account, const QByteArray &method, const QString &path, const QJsonObject &body = {})
    {
        // The answer itself is dropped, and only a `Refusal` becomes a number. Anything else that
        // is thrown still fails the test.
        try {
            server.ask(account, method, path, body);
            return 0;
        } catch (const Refusal &refusal) {
            return refusal.code;
        }
    }

    // Both are references to the server's own accounts, so a balance read through them later is
    // the current one.
    const Account &moderator = server.administrators.add("ana", "secret");
    const Account &reader = server.accounts.add("li", "secret");
};

TEST_F(StandInServerTest, ShowsEverybodyWhatModeratorsDecide)
{
    // Every queue in the table needs an entry before its first id is taken. The announcement is
    // made separately, by the moderator.
    server.fillQueues(account, 1);
    server.ask(moderator, "POST", "/api/announcement/manage", {{"title", "New beads"}});
    // Comments are listed by what they belong to, so the public list needs the target of the first
    // comment.
    const qint64 commented = server.comments.comments.first().target.second;

    // One kind of content that waits for a decision. Paths are relative to "/api/", and %1 stands
    // for the id of the entry.
    struct Kind {
        QString queue;
        /// Where everybody sees it.
        QString list;
        // Used for showing and for hiding alike.
        QByteArray method;
        QString show;
        QString hide;
    };
    for (const Kind &kind : {
             Kind{"artwork/review/list", "feed/list", "POST", "artwork/review/%1/pass", "artwork/review/%1/reject"},
             Kind{"topic/review/list", "topic/list", "POST", "topic/review/%1/pass", "topic/manage/%1/takedown"},
             Kind{"comment/review/list?status=2", QString("comment/list?target_type=1&target_id=%1").arg(commented),
                  "POST", "comment/review/%1/pass", "comment/review/%1/takedown"},
             Kind{"homework/review/list?status=2", "homework/user/" + account.uuid(), "POST", "homework/review/%1/pass",
                  "homework/review/%1/takedown"},
             Kind{"color-group/manage/review/list", "color-group/shared", "PUT", "color-group/manage/review/approve",
                  "color-group/manage/status"},
             Kind{"suggestion/manage/list?status=0", "suggestion/list", "POST", "suggestion/manage/%1/approve",
                  "suggestion/manage/%1/hide"},
             Kind{"announcement/manage", "app/announcements", "POST", "announcement/manage/%1/publish",
                  "announcement/manage/%1/unpublish"},
         }) {
        SCOPED_TRACE(kind.queue.toStdString());
        // An ordinary account must not even see the queue.
        EXPECT_EQ(codeOf(reader, "GET", "/api/" + kind.queue), 403);
        const QJsonValue id = listIn(server.ask(moderator, "GET", "/api/" + kind.queue)).first()["id"];
        // One body serves all routes. Where the path has no %1, as for colour groups, `id` is what
        // names the entry.
        const QJsonObject body{{"id", id}, {"remark", "Because"}, {"status", 0}, {"hidden", true}};
        const auto decide = [&](const QString &path) {
            // With id 7, "topic/review/%1/pass" becomes "topic/review/7/pass". A path without a
            // marker stays as it is, since `arg` would complain about it.
            const QString address = path.contains('%') ? path.arg(id.toInteger()) : path;
            EXPECT_EQ(codeOf(moderator, kind.method, "/api/" + address, body), 0);
        };
        // Looking before the decision proves that approving is what makes the entry appear, and
        // not that it was public all along.
        EXPECT_FALSE(has(server.ask(reader, "GET", "/api/" + kind.list), id));
        decide(kind.show);
        EXPECT_TRUE(has(server.ask(reader, "GET", "/api/" + kind.list), id));
        decide(kind.hide);
        EXPECT_FALSE(has(server.ask(reader, "GET", "/api/" + kind.list), id));
    }
}

TEST_F(StandInServerTest, LetsAnotherModeratorActWhileARequestIsOnItsWay)
{
    // The suggestion belongs to `reader`, who takes no part in the deciding, so the reward can be
    // measured on that balance.
    server.fillQueues(reader, 1);
    // The client signs in as `account`, which needs the role for its request to fail for being
    // late and not for lacking rights.
    account.profile["role"] = Account::administrator;
    signIn();
    const qint64 id = server.suggestions.suggestions.first().id();
    const QString path = QString("/api/suggestion/manage/%1/").arg(id);
    server.ask(moderator, "POST", path + "approve");
    // Read after the approval, so that only adopting counts in the difference.
    const qint64 before = reader.credits();

    // Runs when the client's request has arrived but has no answer yet, so the other moderator's
    // adoption gets in first.
    server.arrived = [&](const Request &request) {
        EXPECT_EQ(request.path, path + "adopt");
        server.ask(moderator, "POST", path + "adopt", {{"tier", 1}});
    };
    try {
        await(client.request("POST", path + "adopt", QJsonObject{{"tier", 3}}));
        ADD_FAILURE() << "adopted twice";
    } catch (const ApiException &error) {
        EXPECT_EQ(error.code(), 400);
    }
    // One reward only: the 300 come from tier 1, which was first, and the refused tier 3 adds
    // nothing.
    EXPECT_EQ(reader.credits() - before, 300);
}

TEST_F(StandInServerTest, TellsProgramsWhatAdministratorsChange)
{
    const QString uuid = reader.uuid();
    // One change by the moderator, with the answer in which `reader` must find its effect.
    struct Change {
        QByteArray method;
        QString path;
        QJsonObject body;
        /// Where a program reads it, and what it finds there.
        QString source;
        // Keys from the outside in, separated by spaces: "app features uploadMaxSize" is
        // answer["app"]["features"]["uploadMaxSize"].
        QString place;
        QJsonValue value;
    };
    // Wraps a single setting in the list that the route takes: {"items": [{"key": ..., "value":
    // ...}]}.
    const auto setting = [](const QString &key, const QJsonValue &value) {
        return QJsonObject{{"items", QJsonArray{QJsonObject{{"key", key}, {"value", value}}}}};
    };
    // Settings go in as numbers or texts and come out typed: 0 as false, "7" as 7. The upload size
    // of 5368709120 does not fit into 32 bits. The balance of 620 is the 500 granted on top of 120
    // that the account had.
    for (const Change &change : {
             Change{"PUT", "config/manage", setting("comment_entry_visible", 0), "app/init",
                    "app features commentEntryVisible", false},
             Change{"PUT", "config/manage", setting("app_upload_max_size", "5368709120"), "app/init",
                    "app features uploadMaxSize", qint64(5368709120)},
             Change{"PUT", "config/manage", setting("nickname_change_limit", "7"), "config/public",
                    "nicknameChangeLimit", 7},
             Change{"PUT", "version/manage/1", {{"version_name", "2.0"}}, "app/init", "version needUpdate", true},
             Change{"PUT",
                    "version/manage/1",
                    {{"min_version_name", "1.9"}},
                    "app/init",
                    "version forceUpdateRequired",
                    true},
             Change{"POST",
                    "credit/manage/grant",
                    {{"user_uuid", uuid}, {"amount", 500}},
                    "credit/balance",
                    "balance",
                    620},
             Change{"PUT", "user/manage/role", {{"user_uuid", uuid}, {"role", 2}}, "app/init", "user role", 2},
         }) {
        SCOPED_TRACE((change.path + ' ' + change.place).toStdString());
        EXPECT_EQ(codeOf(moderator, change.method, "/api/" + change.path, change.body), 0);
        // A missing key yields an undefined value, so a wrong place fails the comparison below and
        // does not crash.
        QJsonValue found = server.ask(reader, "GET", "/api/" + change.source);
        for (const QString &key : change.place.split(' '))
            found = found[key];
        EXPECT_EQ(found, change.value);
    }

    // Comes after the table, which still needs `reader` to ask. The password is right, so 10005 is
    // due to the ban.
    EXPECT_EQ(codeOf(moderator, "PUT", "/api/user/manage/ban", {{"user_uuid", uuid}}), 0);
    EXPECT_EQ(codeOf(reader, "POST", "/api/user/login", {{"username", "li"}, {"password", "secret"}}), 10005);
}
