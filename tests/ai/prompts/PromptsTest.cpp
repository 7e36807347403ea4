/*
 * Checks the way from a user's words to a request for a picture, and the memory of earlier
 * prompts. AiPrompts asks the server for ideas and for the meaning of a text, wantedPicture()
 * joins that meaning with the stored settings, and requestFor() makes the request body.
 * PromptHistory keeps its entries in the preferences, where programs on one profile share them and
 * users stay apart.
 */
#include "ai/AiTest.h"

#include "ai/prompts/AiPrompts.h"
#include "ai/prompts/PromptHistory.h"

namespace {

class PromptsTest : public AiTest {
protected:
    // Has to stand before prompts, which is built from its client and credits.
    AiProgram program{server.deployment(), profile};
    AiPrompts prompts{program.client, program.credits};
};

} // namespace

TEST_F(PromptsTest, RecommendSomethingElseEachTime)
{
    QStringList seen;
    // Each round passes on the titles seen so far. The check of seen[9] below needs at least ten
    // of them from these three rounds.
    for (int time = 0; time < 3; ++time) {
        for (const PromptIdea &idea : await(prompts.recommendIdeas(seen, "en"))) {
            EXPECT_FALSE(seen.contains(idea.title));
            EXPECT_FALSE(idea.description.isEmpty());
            seen += idea.title;
        }
    }
    // If the ideas cannot be had, they are made through optimize-prompt instead, whose hint must
    // name the earlier titles so that they do not come again.
    server.disturb("/api/voziruro/recommend-ideas", {.code = 61099});
    EXPECT_EQ(await(prompts.recommendIdeas(seen, "en")).size(), 4) << "made from descriptions";
    const QString hint = server.requestsTo("/api/voziruro/optimize-prompt").last().text("hint");
    EXPECT_TRUE(hint.contains(seen[9])) << qPrintable(hint);
    server.disturb("/api/voziruro/recommend-ideas", {.code = 61099});
    // With both ways closed, the caller gets a Failure rather than an empty list.
    server.disturb("/api/voziruro/optimize-prompt", {.code = 61015});
    EXPECT_THROW(await(prompts.recommendIdeas({}, "en")), Failure);
}

TEST_F(PromptsTest, NeverAskForAPictureOfNothing)
{
    EXPECT_EQ(await(prompts.parseIntent("红色的猫，左上", {60, 60})).promptEn, "red cat");
    // Where no English comes back, the user's own words are used, so the prompt is never empty.
    EXPECT_EQ(await(prompts.parseIntent("奶奶的摇椅", {60, 60})).promptEn, "奶奶的摇椅");
}

TEST_F(PromptsTest, GiveWayToWhatTheUserHasSet)
{
    const PromptIntent intent{.promptEn = "cat", .style = {.outline = "lineless", .view = "side"}};
    EXPECT_EQ(wantedPicture(intent, {}, {32, 32}).style, intent.style);
    // Only the view is set, yet the whole style of the intent gives way: its "lineless" outline
    // must not slip into the request.
    const VoziruroSettings set{.style = {.view = "high top-down"}, .noBackground = true};
    storeAiSettings(program.preferences, set);
    const TextToPixel wanted = wantedPicture(intent, loadAiSettings(program.preferences), {32, 32});
    EXPECT_EQ(wanted.style, set.style);
    EXPECT_TRUE(requestFor(wanted).body["noBackground"].toBool());
    EXPECT_FALSE(requestFor(wanted).body.contains("outline"));
    program.preferences.store("voziruro_style", "{damaged");
    EXPECT_TRUE(loadAiSettings(program.preferences).noBackground) << "one damaged entry takes none of the others along";
}

TEST_F(PromptsTest, AreRememberedByEveryProgramOfTheProfile)
{
    AiProgram neighbour(server.deployment(), profile);
    PromptHistory here(program.auth, program.preferences);
    PromptHistory there(neighbour.auth, neighbour.preferences);
    const PromptSuggestion scheme{.prompt = "a cat", .title = "Cat"};
    // Without any scheme there is nothing to choose from, and no id is given.
    EXPECT_EQ(here.add("cat", {}), QString());
    const QString first = here.add("cat", {scheme, scheme});
    here.select(first, 1);
    // One cat and 49 dogs fill the history to its 50 entries. The cat, being the oldest, is last
    // and must still have its selection after the other program's writing.
    for (int count = 0; count < 49; ++count)
        there.add("dog", {scheme});
    ASSERT_EQ(here.entries().size(), 50);
    EXPECT_EQ(here.entries().last().selectedIndex, 1);
    // The 51st entry pushes out the oldest, and the other program sees it first in its list.
    here.add("bird", {scheme});
    EXPECT_EQ(there.entries().size(), 50);
    EXPECT_EQ(there.entries().first().input, "bird");

    // A damaged history reads as empty and must not keep new entries from being stored.
    program.preferences.storeOrThrow("voziruro_prompt_history_v1", "[{damaged");
    EXPECT_TRUE(here.entries().isEmpty());
    here.add("bird", {scheme});
    EXPECT_EQ(here.entries().size(), 1);
}

TEST_F(PromptsTest, AreRememberedForWhoeverHasWrittenThem)
{
    PromptHistory history(program.auth, program.preferences);
    const auto inputs = [&] {
        QStringList inputs;
        for (const PromptHistoryEntry &entry : history.entries())
            inputs += entry.input;
        return inputs.join(' ');
    };
    const QList<PromptSuggestion> schemes{{.prompt = "a cat"}};
    // The first entry is written with nobody signed in, and goes to whoever signs in next.
    await(program.auth.logout());
    history.add("before", schemes);
    program.signIn("mei");
    history.add("cat", schemes);
    EXPECT_EQ(inputs(), "cat before") << "what she has asked for without an account is hers";
    program.signIn("ana");
    EXPECT_EQ(inputs(), "");
    // More than the 50 entries one history holds, so a limit shared by all users would have pushed
    // out mei's.
    for (int count = 0; count < 60; ++count)
        history.add("dog", schemes);
    program.signIn("mei");
    EXPECT_EQ(inputs(), "cat before") << "however much the others ask for";
}
