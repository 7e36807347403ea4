/*
 * Drives the page of service settings from an edit to the stored value. Edits are counted on the
 * Save button; pressing it reads the settings anew and asks, naming the values from before, and
 * the answer Change sends the changed ones by PUT. Reading and saving share one path on the
 * server, so a test that disturbs the saving alone must wait until a PUT arrives. Several tests
 * let a colleague store values in between, the server fail or a setting vanish, and check that
 * nothing is overwritten unasked.
 */
#include "api/configuration/ConfigService.h"
#include "console/ConsoleTest.h"

namespace {

class ServiceSettingsTest : public ConsoleTest {
protected:
    ServiceSettingsTest()
    {
        program.open("/administration/settings");
        EXPECT_TRUE(program.shows("Key that signs sessions"));
    }

    QString stored(const QString &key) { return server.settings.values[key].toString(); }
    // Saves as a colleague, without the page learning of it. These requests aren't among those
    // that sent() looks at: tests expect it to be empty after this.
    void storeElsewhere(const QString &key, const QString &value)
    {
        server.ask(colleague, "PUT", path, {{"items", QJsonArray{QJsonObject{{"key", key}, {"value", value}}}}});
    }
    /// What was sent to be saved at last, by its keys.
    QJsonObject sent() const
    {
        QJsonObject values;
        for (const Request &request : server.requestsTo(path)) {
            if (request.method != "PUT")
                continue;
            // Each PUT starts afresh, so the last one alone counts; with none, the result is
            // empty.
            values = {};
            for (const QJsonValue item : request.json()["items"].toArray())
                values[item["key"].toString()] = item["value"];
        }
        return values;
    }

    const QString path = "/api/config/manage";
};

} // namespace

TEST_F(ServiceSettingsTest, SavesWhatWasChangedOnly)
{
    program.press("Review comments");
    fill("verify_code_expire", "007");
    storeElsewhere("exp_daily_limit", "700");
    program.press("Save 2 changes");
    ASSERT_TRUE(program.shows("Change the service for everybody?"));
    EXPECT_TRUE(program.shows("off"));
    EXPECT_TRUE(sent().isEmpty());
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The settings are saved");
    // The switch goes as the number 1, but the text keeps its zeros. The setting that the
    // colleague changed isn't sent, or it would be set back.
    EXPECT_EQ(sent(), QJsonObject({{"comment_review_enabled", 1}, {"verify_code_expire", "007"}}));
    EXPECT_TRUE(program.shows("700")) << "as the other one has set it";
    EXPECT_NO_THROW(field("verify_code_expire")) << "which is no plain number";
}

TEST_F(ServiceSettingsTest, NamesWhatAnotherOperatorHasChangedToo)
{
    program.press("Review comments");
    program.press("Save 1 change");
    // Cancelling keeps the edit, so the next one makes two.
    program.answer("Cancel");
    fill("verify_code_expire", "10m");
    // The page loaded 5m, so 8m is a conflict and is named. The switch is set to the same value by
    // both, so nothing about it is left to ask.
    storeElsewhere("verify_code_expire", "8m");
    storeElsewhere("comment_review_enabled", "1");
    program.press("Save 2 changes");
    EXPECT_TRUE(program.shows("Somebody else has just changed this, too. Before, it was: 5m"));
    EXPECT_TRUE(program.hides("off")) << "the other one has switched that on already";

    storeElsewhere("verify_code_expire", "9m"); // while the question is open
    // Values are compared once more when the question is answered: it was asked with 8m, the
    // server has 9m by now, so nothing may be sent yet.
    program.answer("Change");
    EXPECT_TRUE(program.shows("9m")) << "so it asks again";
    EXPECT_TRUE(sent().isEmpty());
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The settings are saved");
    EXPECT_EQ(stored("verify_code_expire"), "10m");
}

TEST_F(ServiceSettingsTest, SendsNothingItCouldNotCompare)
{
    program.press("Review comments");
    // Makes the reading before the question fail. Without the current values no conflict could be
    // seen, so saving must stop here.
    server.disturb(path, {.code = 500});
    program.press("Save 1 change");
    EXPECT_EQ(program.toast(), "The server has a problem. Please try again later.");
    EXPECT_TRUE(sent().isEmpty());
    // Kept as a pointer to prove that Refresh leaves this very item in place instead of building a
    // new one.
    QQuickItem *written = &field("verify_code_expire");
    written->forceActiveFocus();
    program.press("Refresh");
    EXPECT_TRUE(program.offers("Save 1 change")) << "what was changed stays";
    EXPECT_EQ(program.window().activeFocusItem(), written) << "and whoever writes keeps his place";
    program.press("Back");
    EXPECT_TRUE(program.shows("What you have written isn't saved yet."));
}

TEST_F(ServiceSettingsTest, FindsOutWhatBecameOfALostAnswer)
{
    program.press("Review comments");
    program.press("Save 1 change");
    // The disturbance is set when the PUT arrives; set earlier, it would hit the reading that goes
    // before it.
    server.arrived = [this](const Request &request) {
        if (request.method == "PUT")
            server.disturb(path, {.losesAnswer = true});
    };
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The settings are saved");
    EXPECT_EQ(stored("comment_review_enabled"), "1");
}

TEST_F(ServiceSettingsTest, CountsWith64Bits)
{
    // This is 5 times 2 to the power of 30, more than 32 bits can hold.
    storeElsewhere("exp_daily_limit", "5368709120");
    storeElsewhere("credits_register_bonus", "-1");
    QTest::keyClick(&program.window(), Qt::Key_F5);
    ASSERT_TRUE(program.shows("5368709120"));
    auto &settings =
        *field("verify_code_expire").property("entry").value<QObject *>()->property("form").value<QObject *>();
    const auto step = [&](const QString &key, int by) {
        QMetaObject::invokeMethod(&settings, "step", Q_ARG(QString, key), Q_ARG(int, by));
        return settings.property("values").toMap()[key].toString();
    };
    EXPECT_EQ(step("exp_daily_limit", 1), "5368709121");
    EXPECT_EQ(step("exp_daily_limit", -1), "5368709120");
    // A step down from -1 stays at -1 and doesn't reach -2.
    EXPECT_EQ(step("credits_register_bonus", -1), "-1");
    EXPECT_EQ(step("artwork_daily_publish_limit", -1), "0");
    EXPECT_EQ(step("artwork_daily_publish_limit", 1), "1");
}

TEST_F(ServiceSettingsTest, SavesWhatOnlyASearchHasFound)
{
    server.settings.values["quiet_mode"] = "5";
    // The value and its entry are both needed: the entry points to the values and describes the
    // setting.
    server.settings.entries += {"quiet_mode", &server.settings.values, "quiet_mode", "Only found by a search"};
    QQuickItem *search = fieldIn(*program.window().contentItem(), "Search the settings");
    search->setProperty("text", "quiet");
    ASSERT_TRUE(program.shows("quiet_mode"));
    program.press("More");
    program.press("Save 1 change");
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The settings are saved");
    EXPECT_EQ(stored("quiet_mode"), "6");
    server.disturb(path + "/search", {.code = 500});
    search->setProperty("text", "no such thing");
    EXPECT_TRUE(program.shows("The server has a problem. Please try again later."));
    program.press("Try again");
    EXPECT_TRUE(program.shows("No setting matches"));
    search->setProperty("text", "comments per day"); // as only the program calls it
    EXPECT_TRUE(program.shows("Comments per day"));
}

TEST_F(ServiceSettingsTest, LosesTheLastBlankOfAText)
{
    storeElsewhere("verify_code_expire", "5m ");
    program.press("Refresh");
    ASSERT_TRUE(QTest::qWaitFor([&] { return field("verify_code_expire").property("text") == "5m "; }));
    // The trailing blank alone makes the difference, so comparing trimmed texts would leave
    // nothing to save.
    fill("verify_code_expire", "5m");
    program.press("Save 1 change");
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The settings are saved");
    EXPECT_EQ(stored("verify_code_expire"), "5m");
}

TEST_F(ServiceSettingsTest, LetsGoOfASettingThatIsGone)
{
    program.press("Review comments");
    fill("verify_code_expire", "10m");
    server.settings.entries.removeIf([](const auto &entry) { return entry.key == "verify_code_expire"; });
    // The setting that is gone is dropped from the changes, which is why one is left to save next.
    program.press("Save 2 changes");
    EXPECT_EQ(program.toast(), "This is gone from here, so nothing was sent.");
    EXPECT_TRUE(sent().isEmpty());
    program.press("Save 1 change");
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The settings are saved");
    EXPECT_EQ(sent(), QJsonObject({{"comment_review_enabled", 1}}));
}

TEST_F(ServiceSettingsTest, KeepsASecretToItself)
{
    // Static, as a message handler is a plain function and its lambda can't capture anything.
    static QStringList log;
    log.clear();
    const auto before =
        qInstallMessageHandler([](QtMsgType, const QMessageLogContext &, const QString &message) { log += message; });
    // The refusal repeats the key, so showing or logging the server's words would give it away.
    server.administrators.answer("PUT " + path, [](const Request &) -> Answer {
        throw Refusal{4711, "fresh-key is too short"};
    });
    fill("jwt_secret", "fresh-key");
    program.press("Save 1 change");
    EXPECT_TRUE(program.shows("A new key signs everybody out, also you."));
    EXPECT_FALSE(program.words().contains("fresh-key"));
    program.answer("Change");
    EXPECT_EQ(program.toast(), "Something went wrong. Please try again.");
    qInstallMessageHandler(before);
    // An empty log would prove nothing about the key.
    EXPECT_FALSE(log.isEmpty());
    EXPECT_TRUE(log.filter("fresh-key").isEmpty());
}

TEST_F(ServiceSettingsTest, TakesTheEndOfAllSessionsForSuccess)
{
    fill("jwt_secret", "fresh-key");
    server.arrived = [this](const Request &request) {
        // The new key is stored, yet the answer is a 401, as the old session no longer holds.
        // After a change of this key the program must read that as success.
        if (request.method == "PUT")
            server.disturb(path, {.status = 401, .body = R"({"code": 401})"});
    };
    program.press("Save 1 change");
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The settings are saved");
    EXPECT_EQ(stored("jwt_secret"), "fresh-key");
    EXPECT_TRUE(program.shows("Please sign in again"));
    EXPECT_EQ(field("jwt_secret").property("text"), "");
    EXPECT_FALSE(program.words().contains("Save 1 change"));
}

TEST_F(ServiceSettingsTest, HoldsInThisProgramToo)
{
    program.press("Confirm the e-mail address when signing up");
    program.press("Save 1 change");
    program.answer("Change");
    EXPECT_EQ(program.toast(), "The settings are saved");
    // The shared configuration may arrive after the message, so it is waited for.
    const auto isKnown = [this] {
        return program.shared<ConfigService>().publicConfig()->value().value<PublicConfig>().registerEmailVerify;
    };
    EXPECT_TRUE(QTest::qWaitFor(isKnown));
}
