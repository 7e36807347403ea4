/*
 * Tests the table of page routes in both directions: from the text of a location to a route name
 * and page properties, and from values back to a text. No window or page is created; the tests ask
 * the routes directly. The helper parses a text, finds the serving route and returns what its page
 * would receive.
 */
#include "shell/routes/RouteTable.h"
#include "components/navigation/Router.h"

#include <gtest/gtest.h>

namespace {

/// The route that serves a location, by name, and the properties its page would get.
std::pair<QString, QVariantMap> resolve(const QString &text, const QVariant &attached = {})
{
    Location location = Location::parse(text);
    location.attached = attached;
    for (const Route &route : pageRoutes()) {
        // The first match in table order wins. That is why "/suggestion/submit" must not be caught
        // by the route that takes a suggestion id.
        if (const auto values = route.match(location.path))
            return {route.name, route.properties ? route.properties({location, *values}) : QVariantMap()};
    }
    return {};
}

} // namespace

TEST(RouteTable, GivesPagesTheirValues)
{
    // An invalid value stands for something the location did not give. The key is still expected
    // in the map, because two maps are equal only if their keys agree as well.
    const QVariant absent;
    // Faulty values are treated differently from route to route. A comment id of "x" becomes
    // absent, "abc" as a suggestion id becomes 0, and an unknown editor mode becomes "advanced".
    // An artwork id that is no number throws, as checked after the loop.
    const struct {
        QString location;
        QString name;
        QVariantMap properties;
    } cases[] = {
        {"/artworks/42?tab=tip&highlightCommentId=7",
         "artworkDetail",
         {{"artworkId", 42},
          {"summary", absent},
          {"initialTab", 2},
          {"highlightCommentId", 7},
          {"rootCommentId", absent},
          {"highlightHomeworkId", absent}}},
        {"/artworks/42?tab=coloring&highlightCommentId=x",
         "artworkDetail",
         {{"artworkId", 42},
          {"summary", absent},
          {"initialTab", 1},
          {"highlightCommentId", absent},
          {"rootCommentId", absent},
          {"highlightHomeworkId", absent}}},
        {"/suggestion/abc", "suggestionDetail", {{"suggestionId", 0}}},
        {"/suggestion/submit", "suggestionSubmit", {}},
        {"/topics/create", "topicCreate", {}},
        {"/editor/doc/d1?mode=basic",
         "editorDocument",
         {{"docId", "d1"}, {"document", absent}, {"openMode", "basic"}, {"artworkId", absent}}},
        {"/editor/doc/d1?mode=other&artworkId=3",
         "editorDocument",
         {{"docId", "d1"}, {"document", absent}, {"openMode", "advanced"}, {"artworkId", 3}}},
        {"/tags/%E7%8C%AB", "tagArtwork", {{"tag", "猫"}}},
        {"/register?redirect=%2Ftasks&inviteCode=A%20B", "register", {{"inviteCode", "A B"}}},
    };
    for (const auto &[location, name, properties] : cases) {
        const auto [foundName, foundProperties] = resolve(location);
        EXPECT_EQ(foundName, name) << location.toStdString();
        EXPECT_EQ(foundProperties, properties) << location.toStdString();
    }
    EXPECT_THROW(resolve("/artworks/no-number"), RouteError);
}

TEST(RouteTable, LocatesWhatItResolves)
{
    const auto routes = pageRoutes();
    const auto tag = std::ranges::find(routes, QString("tagArtwork"), &Route::name);
    // The tag holds characters that would split a path or begin a query if they were not encoded.
    // The page is not part of the tag's path and comes back from the query, where its "=" and "+"
    // must survive too.
    const QString location = tag->locate({{"tag", "a/b &?%"}, {"page", "1+1=2"}}).text();
    const auto [name, properties] = resolve(location);
    EXPECT_EQ(name, "tagArtwork");
    EXPECT_EQ(properties.value("tag"), "a/b &?%") << location.toStdString();
    EXPECT_EQ(Location::parse(location).query.queryItemValue("page", QUrl::FullyDecoded), "1+1=2");
}
