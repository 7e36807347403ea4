/*
 * Loads one suggestion together with its replies and deletes it once the user has confirmed. The
 * base class gets the suggestion from fetch(), while the replies are kept here, and they are
 * dropped when the user changes.
 */
#include "ShownSuggestion.h"

#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"

void ShownSuggestion::classBegin()
{
    ShownRecordOf::classBegin();
    connect(&shared<Suggestions>(), &Suggestions::userChanged, this, [this] {
        m_replies.clear(); // some are only for whoever has made it
        emit changed();
    });
}

QCoro::Task<Suggestion> ShownSuggestion::fetch()
{
    const QPointer self(this);
    const Suggestions::Answered answered = co_await shared<Suggestions>().fetch(id());
    // The page may be gone after the wait. The replies are stored here because only the suggestion
    // is returned.
    if (self)
        m_replies = FieldForm<QList<SuggestionReply>>::show(answered.replies).toList();
    co_return answered.suggestion;
}

void ShownSuggestion::remove()
{
    const LanguageController &language = shared<LanguageController>();
    removing->runIf(confirm(shared<Layers>(), "suggestionDeleteTitle", language.translate("suggestionDeleteConfirm"),
                            "editorDelete", Confirmation::Destructive),
                    [this] { return shared<Suggestions>().remove(id()); });
}
