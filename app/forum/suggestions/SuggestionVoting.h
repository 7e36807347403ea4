#pragma once

#include "api/suggestions/Suggestions.h"
#include "components/pages/PageObject.h"

/// Lets the user vote for suggestions.
class SuggestionVoting : public PageObject {
    Q_OBJECT
    QML_ELEMENT

public:
    using PageObject::PageObject;

    /// Or no longer, if he has.
    Q_INVOKABLE void vote(const Suggestion &suggestion);

private:
    PageAction *const m_voting = new PageAction(this);
};
