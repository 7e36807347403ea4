#pragma once

#include "components/lists/PagedList.h"
#include "forum/suggestions/SuggestionVoting.h"

/// The suggestions of one tab and one category.
class SuggestionBoard : public SuggestionVoting {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(int tab MEMBER m_tab NOTIFY narrowed)
    /// The server's number, or 0 for all.
    Q_PROPERTY(int category MEMBER m_category NOTIFY narrowed)
    Q_PROPERTY(PagedList *suggestions READ suggestions CONSTANT)

public:
    enum Tab { Hot, New, Mine };
    Q_ENUM(Tab)

    using SuggestionVoting::SuggestionVoting;

    void classBegin() override;
    void componentComplete() override;

    PagedList *suggestions() { return &m_suggestions; }

    /// Opens the form for a new one, once somebody is signed in.
    Q_INVOKABLE void write();

signals:
    void narrowed();

private:
    [[nodiscard]] QCoro::Task<ListPage<Suggestion>> fetch(int page, int pageSize);

    int m_tab = Hot;
    int m_category = 0;
    PageAction *const m_signingIn = new PageAction(this);
    PagedListOf<Suggestion> m_suggestions{[this](int page, int pageSize) { return fetch(page, pageSize); }};
};
