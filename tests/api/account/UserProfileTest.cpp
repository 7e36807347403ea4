/*
 * Checks how the user's profile and the records around it are read: which key wins, what stands in
 * for missing fields, and how the server's numeric codes become enum values.
 */
#include "api/account/AppBootstrap.h"
#include "api/account/GuestLoginResult.h"

#include <QJsonDocument>
#include <gtest/gtest.h>

static QJsonObject parse(const char *json) { return QJsonDocument::fromJson(json).object(); }
static UserProfile profile(const char *json) { return readRecord<UserProfile>(parse(json)); }

TEST(UserProfile, IsReadFromEitherStyleOfKeys)
{
    // A null counts as missing, so the other style of the key is tried. If both have a value, the
    // one with the underscore wins.
    EXPECT_EQ(profile(R"({"public_id": null, "publicId": 42})").publicId, 42);
    EXPECT_EQ(profile(R"({"public_id": 41, "publicId": 42})").publicId, 41);
    EXPECT_EQ(profile(R"({"avatarUrl": "a.png"})").avatar, "a.png");
}

TEST(UserProfile, HasADefaultForWhatIsMissing)
{
    const UserProfile empty = profile("{}");
    // A missing time becomes the start of 1970, not an invalid date.
    EXPECT_EQ(empty.createdAt.toSecsSinceEpoch(), 0);
    EXPECT_EQ(empty.userLevel, 1);
    EXPECT_EQ(empty.status, UserStatus::normal);
    EXPECT_EQ(empty.email, std::nullopt);
    // An empty answer still holds a whole profile, equal to one read from an empty object.
    EXPECT_EQ(readRecord<SignInAnswer>({}).profile.user, empty);
}

TEST(UserProfile, KnowsTheCodesOfTheServer)
{
    // A code may be written as 1.0, and one that is not known, such as 7, falls back to `unknown`.
    EXPECT_EQ(profile(R"({"gender": 1.0})").gender, Gender::male);
    EXPECT_EQ(profile(R"({"gender": 7})").gender, Gender::unknown);
    EXPECT_EQ(profile(R"({"status": 0})").status, UserStatus::disabled);
    EXPECT_EQ(profile(R"({"current_title": {"rarity": 4, "is_limit": 1}})").currentTitle,
              (UserTitle{.rarity = TitleRarity::legendary, .isLimited = true}));
}

TEST(UserProfile, TellsAGuestByEitherMark)
{
    EXPECT_TRUE(profile(R"({"is_guest": true})").isGuest);
    // Either mark is enough: account type 1 makes a guest even where `is_guest` says false.
    EXPECT_TRUE(profile(R"({"is_guest": false, "account_type": 1})").isGuest);
    EXPECT_FALSE(profile(R"({"account_type": 2})").isGuest);
}

TEST(AppBootstrap, LetsUsersCommentUnlessTheServerSaysOtherwise)
{
    const auto features = [](const char *json) { return readRecord<AppBootstrap>(parse(json)).app.features; };
    EXPECT_EQ(features(R"({"app": {}})"), (AppFeatures{true, true, false}));
    // Only the named feature changes; the other two keep their defaults.
    EXPECT_EQ(features(R"({"app": {"features": {"commentEntryVisible": false}}})"), (AppFeatures{false, true, false}));
}
