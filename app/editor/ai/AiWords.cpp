/*
 * Holds the description that the user has written, offers better ones and notes descriptions in
 * the prompt history. improve() runs chooseBetter(), which waits for the login, the suggestions
 * and the user's choice in turn, and gives up quietly if this object has gone meanwhile.
 */
#include "AiWords.h"

#include "account/signin/LoginPrompt.h"
#include "ai/prompts/AiPrompts.h"
#include "ai/prompts/PromptHistory.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/text/ShortText.h"

bool AiWords::areThere(const QString &missingKey)
{
    // text() is trimmed, so a description of mere spaces counts as missing.
    if (!text().isEmpty())
        return true;
    tell(missingKey);
    emit wanted();
    return false;
}

void AiWords::improve()
{
    if (areThere("voziruroNeedDescription"))
        improving->run([this] { return chooseBetter(); },
                       [this](bool hasChosen) {
                           if (hasChosen)
                               emit improved();
                       });
}

QCoro::Task<bool> AiWords::chooseBetter()
{
    const QPointer self(this);
    // Copied before the waits, so the history pairs the suggestions with the words they were made
    // from, even if the user types on.
    const QString words = text();
    const QString reason = shared<LanguageController>().translate("voziruroLoginBody");
    if (!co_await shared<LoginPrompt>().loginPrompt(reason, LoginPrompt::GuestsToo, "voziruroLoginTitle") || !self)
        co_return false;
    const QList<PromptSuggestion> suggestions = co_await shared<AiPrompts>().optimizePrompt(words, 3);
    if (!self)
        co_return false;
    if (suggestions.isEmpty()) {
        tell("voziruroOptimizeEmpty");
        co_return false;
    }
    PromptHistory &history = shared<PromptHistory>();
    // Added before the user chooses, so the suggestions stay in the history even if he picks none.
    const QString entry = history.add(words, suggestions);
    const QVariantMap choice{{"suggestions", FieldForm<QList<PromptSuggestion>>::show(suggestions)}};
    const QVariant picked = co_await shared<Layers>().ask("Tessellane.Editor/PromptSuggestionPicker", choice);
    if (!self || !picked.isValid())
        co_return false;
    history.select(entry, picked.toInt());
    take(suggestions[picked.toInt()].prompt);
    co_return true;
}

void AiWords::take(const QString &text)
{
    // Both get the same words, so record() skips them until the user changes the text. Empty words
    // clear both.
    m_text = m_recorded = text.trimmed();
    emit changed();
}

void AiWords::record(const QString &text, const QString &understood, QSize size)
{
    if (text == m_recorded)
        return;
    const QString measures = QString("%1×%2").arg(size.width()).arg(size.height());
    shared<PromptHistory>().add(text, {{.prompt = understood, .title = shortText(text, 12), .style = measures}});
}
