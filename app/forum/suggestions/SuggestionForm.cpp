/*
 * Checks what the user types as a suggestion and submits it. send() uploads the photos first,
 * because the suggestion carries their addresses, and then adds the platform and the program's
 * version to the written values.
 */
#include "SuggestionForm.h"

#include "account/signin/LoginPrompt.h"
#include "api/suggestions/Suggestions.h"
#include "components/texts/LanguageController.h"

#include <QCoreApplication>

// Gives a rule that returns the text key of the fault, or an empty string when the text is fine.
// Both limits are allowed and outer spaces do not count: with 5 and 30, "  abcd " has length 4 and
// fails.
static FormRule length(int least, int most, const QString &textKey)
{
    return [=](const QString &typed) {
        const qsizetype length = typed.trimmed().size();
        return length < least || length > most ? textKey : QString();
    };
}

SuggestionForm::SuggestionForm(QObject *parent)
    : Form({choiceValue("category", 1), textValue("title", length(5, 30, "suggestionTitleInvalid")),
            textValue("content", length(10, 1000, "suggestionContentInvalid")), textValue("contact"),
            choiceValue("isAnonymous", false)},
           parent)
{
}

QCoro::Task<bool> SuggestionForm::askForAccount()
{
    return shared<LoginPrompt>().loginPrompt(shared<LanguageController>().translate("loginPromptMessage"));
}

QCoro::Task<QVariant> SuggestionForm::send()
{
    const QPointer self(this);
    const QList<PhotoImage> sent = co_await photos()->send("suggestion_image");
    // When the form is gone or setOff() declines, an empty value is returned and nothing is
    // submitted, though the photos are already uploaded.
    if (!self || !setOff())
        co_return {};
    QJsonArray images;
    for (const PhotoImage &photo : sent)
        images += photo.url;
    QJsonObject suggestion = written();
    suggestion["images"] = images;
    suggestion["platform"] = "windows";
    // The two literals are joined by the compiler, so BUILD_NUMBER must be a string literal.
    // Version 1.2 with build "34" gives 1.2.34.
    suggestion["appVersion"] = QCoreApplication::applicationVersion() + "." BUILD_NUMBER;
    co_await shared<Suggestions>().submit(suggestion, this);
    co_return true;
}
