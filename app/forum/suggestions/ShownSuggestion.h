#pragma once

#include "api/suggestions/Suggestions.h"
#include "components/pages/ShownRecord.h"

/// One suggestion with what its makers were answered.
class ShownSuggestion : public ShownRecordOf<Suggestion, Suggestions> {
    Q_OBJECT
    QML_ELEMENT

    /// The replies, each a SuggestionReply.
    Q_PROPERTY(QVariantList replies MEMBER m_replies NOTIFY changed)
    Q_PROPERTY(PageAction *removing MEMBER removing CONSTANT)

public:
    using ShownRecordOf::ShownRecordOf;
    void classBegin() override;

    PageAction *const removing = new PageAction(this);
    /// Asks before.
    Q_INVOKABLE void remove();

private:
    [[nodiscard]] QCoro::Task<Suggestion> fetch() override;

    QVariantList m_replies;
};
