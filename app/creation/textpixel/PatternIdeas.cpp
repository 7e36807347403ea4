/*
 * Shows a few built-in ideas at once and replaces them with ideas from the server. classBegin()
 * fills the list, componentComplete() asks quietly for more, and refresh() asks when the user
 * wants others. Both requests run through the same action and end in show(), and both send
 * m_shownTitles, so that the server knows what was there before.
 */
#include "PatternIdeas.h"

#include "components/texts/LanguageController.h"
#include "core/failure/Failure.h"

void PatternIdeas::classBegin()
{
    PageObject::classBegin();
    const auto &language = shared<LanguageController>();
    // The first pair names its type, and the others take theirs from it.
    for (const auto &[textKey, icon] : {std::pair("textToPixelIdea1", "crown"),
                                        {"textToPixelIdea2", "strawberry"},
                                        {"textToPixelIdea3", "star"},
                                        {"textToPixelIdea4", "cat"}}) {
        const QString text = language.translate(textKey);
        m_ideas += {.title = text, .description = text, .icon = icon};
        m_shownTitles += text;
    }
}

void PatternIdeas::componentComplete()
{
    // Nobody has asked for these yet, so they must not cost anything, and nobody hears when there are none.
    const auto fetch = [this]() -> QCoro::Task<QList<PromptIdea>> {
        // A failure ends as an empty list, which show() ignores, so the built-in ideas stay.
        try {
            co_return co_await shared<AiPrompts>().fetchIdeas(m_shownTitles, shared<LanguageController>().code());
        } catch (const Failure &failure) {
            qInfo("There are no new ideas: %s", failure.what());
        }
        co_return {};
    };
    refreshing->run(fetch, [this](const QList<PromptIdea> &ideas) { show(ideas); });
}

void PatternIdeas::refresh()
{
    const auto fetch = [this]() -> QCoro::Task<QList<PromptIdea>> {
        const QList<PromptIdea> ideas =
            co_await shared<AiPrompts>().recommendIdeas(m_shownTitles, shared<LanguageController>().code());
        // Here the user has asked, so an empty answer counts as a failure of the action.
        if (ideas.isEmpty())
            throw Failure("there are no ideas", "voziruroOptimizeEmpty");
        co_return ideas;
    };
    refreshing->run(fetch, [this](const QList<PromptIdea> &ideas) { show(ideas); });
}

void PatternIdeas::show(const QList<PromptIdea> &ideas)
{
    if (ideas.isEmpty())
        return;
    m_ideas = ideas;
    // Titles are added and not replaced: four built-in ones and three new ones make seven for the
    // next request.
    for (const PromptIdea &idea : ideas)
        m_shownTitles += idea.title;
    emit changed();
}
