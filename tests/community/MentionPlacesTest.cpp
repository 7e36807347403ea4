/*
 * Checks how mentions are found in a comment's text, taken out of it and turned into HTML links.
 * Plain names become mentions, and the places found are printed as short strings, so that one
 * comparison covers a whole result. A place counts UTF-16 units of the raw text, and its end lies
 * just past the last one.
 */
#include "community/mentions/MentionPlaces.h"
#include "community/mentions/MentionMarkup.h"

#include <gtest/gtest.h>

// The name doubles as the uuid unless two people share it.
static CommentMention named(const QString &name, const QString &uuid = {})
{
    return mentionOf({.uuid = uuid.isEmpty() ? name : uuid, .nickname = name}, "nobody");
}

static QStringList placesOf(const QList<CommentMention> &mentions, const QString &text)
{
    QStringList places;
    for (const CommentMention &mention : placeMentions(mentions, text))
        places += QString("%1 %2-%3").arg(mention.userUuid).arg(*mention.start).arg(*mention.end);
    return places;
}

TEST(MentionPlaces, TellApartWhoeverHasASimilarName)
{
    const QList<CommentMention> people{named("Ann"), named("Anna"), named("Ann", "other Ann"), named("Bo")};
    // The emoji takes two units, so @Anna starts at 3. Results follow the order of people, not of
    // the text, and Bo is left out.
    EXPECT_EQ(placesOf(people, "😀 @Anna @Ann @Ann"), QStringList({"Ann 9-13", "Anna 3-8", "other Ann 14-18"}));
    EXPECT_EQ(placesOf(people, "@Ann"), QStringList{"Ann 0-4"}) << "nobody names the other one any more";
    EXPECT_EQ(stillMentioned(people, "@Anna").size(), 1);

    EXPECT_EQ(withoutMention(people, 0, "@Ann @Anna hello"), "@Anna hello");
    // The first @Ann belongs to person 0, so both later ones go with person 2.
    EXPECT_EQ(withoutMention(people, 2, "@Ann and @Ann, @Ann"), "@Ann and , ");
    EXPECT_EQ(withoutMention({named("Ann")}, 0, "@Ann, @Ann "), ", ");
}

TEST(MentionPlaces, FindNamesWithUnusualBlanksAgain)
{
    EXPECT_EQ(named(" Ann\u00A0 Lee\n").token(), "@Ann Lee") << "as a text field shows it";
    EXPECT_EQ(mentionOf({.uuid = "5"}, "nobody").token(), "@nobody");
}

TEST(MentionMarkup, ShowsAllElseAsItWasWritten)
{
    const auto write = [](const QString &text, const QList<CommentMention> &mentions) {
        return MentionMarkup().write({.content = text, .mentions = mentions});
    };
    const auto at = [](std::optional<int> start, std::optional<int> end) {
        return CommentMention{.start = start, .end = end};
    };
    // The range 10 to 14 is counted before escaping makes the text longer.
    EXPECT_EQ(write("<b>&amp;  @Ann\n<a href=x>", {at(10, 14)}),
              "&lt;b&gt;&amp;amp; &nbsp;<a href=\"0\">@Ann</a><br>&lt;a href=x&gt;");
    // The link holds the index in the list of mentions, not the order in the text.
    EXPECT_EQ(write("@Ann @Bo", {at(5, 8), at(0, 4)}), "<a href=\"1\">@Ann</a> <a href=\"0\">@Bo</a>");
    for (const auto &[start, end] :
         std::initializer_list<std::pair<std::optional<int>, std::optional<int>>>{{-1, 2}, {2, 2}, {3, 9}, {{}, 2}})
        EXPECT_EQ(write("@Ann", {at(start, end)}), "@Ann");
    EXPECT_EQ(write("@Ann", {at(0, 3), at(2, 4)}), "<a href=\"0\">@An</a>n") << "the second lies in the first";
}
