#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/suggestions/Suggestions.h"

namespace standin {

/// How the makers of the program answer suggestions, decide on them and reward their authors.
class SuggestionReviews {
public:
    SuggestionReviews(Administrators &administrators, Accounts &accounts, Suggestions &suggestions,
                      Notifications &notifications);

private:
    void answerReaders(Administrators &administrators);
    void answerDecisions(Administrators &administrators);

    QJsonObject recordFor(const Suggestions::Suggestion &suggestion) const;
    QJsonObject summary() const;
    /// Changes the status if it is one of these, tells the author and gives him his reward.
    void decide(Suggestions::Suggestion &suggestion, const QList<int> &from, int status, const QString &note = {},
                qint64 reward = 0, const QString &scene = {});

    Accounts &m_accounts;
    Suggestions &m_suggestions;
    Notifications &m_notifications;
};

} // namespace standin
