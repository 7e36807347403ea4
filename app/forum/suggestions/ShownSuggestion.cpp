#include "ShownSuggestion.h"

#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"

void ShownSuggestion::componentComplete()
{
    SuggestionVoting::componentComplete();
    const Suggestions &all = shared<Suggestions>();
    connect(&all, &Suggestions::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (id != m_id || !m_suggestion)
            return;
        updateRecord(*m_suggestion, values);
        emit changed();
    });
    connect(&all, &Suggestions::userChanged, this, &ShownSuggestion::load);
    load();
}

void ShownSuggestion::load()
{
    loading->run([this] { return shared<Suggestions>().fetch(m_id); },
                 [this](const Suggestions::Answered &answered) {
                     m_suggestion = answered.suggestion;
                     m_replies = FieldForm<QList<SuggestionReply>>::show(answered.replies).toList();
                     emit changed();
                 });
}

void ShownSuggestion::remove()
{
    const LanguageController &language = shared<LanguageController>();
    removing->runIf(
        confirm(shared<Layers>(), "suggestionDeleteTitle", language.translate("suggestionDeleteConfirm"),
                "editorDelete", Confirmation::Destructive),
        [this] { return shared<Suggestions>().remove(m_id); }, [this] { emit removed(); });
}
