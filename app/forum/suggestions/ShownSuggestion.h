#pragma once

#include "forum/suggestions/SuggestionVoting.h"

/// One suggestion with what its makers were answered.
class ShownSuggestion : public SuggestionVoting {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 suggestionId MEMBER m_id)
    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)
    /// A Suggestion, or undefined before it has come.
    Q_PROPERTY(QVariant suggestion READ suggestion NOTIFY changed)
    /// The replies, each a SuggestionReply.
    Q_PROPERTY(QVariantList replies READ replies NOTIFY changed)
    Q_PROPERTY(PageAction *removing MEMBER removing CONSTANT)

public:
    using SuggestionVoting::SuggestionVoting;

    PageAction *const loading = new PageAction(this, PageAction::ByPage);
    PageAction *const removing = new PageAction(this);

    void componentComplete() override;

    QVariant suggestion() const { return FieldForm<std::optional<Suggestion>>::show(m_suggestion); }
    QVariantList replies() const { return m_replies; }

    Q_INVOKABLE void load();
    /// Asks before.
    Q_INVOKABLE void remove();

signals:
    void changed();
    void removed();

private:
    qint64 m_id = 0;
    std::optional<Suggestion> m_suggestion;
    QVariantList m_replies;
};
