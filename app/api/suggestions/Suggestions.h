#pragma once

#include "api/changes/ServerRecords.h"
#include "api/suggestions/Suggestion.h"
#include "api/suggestions/SuggestionMeta.h"
#include "core/record/ListPage.h"
#include "core/sharing/LoadedValue.h"
#include "core/sharing/SharedObjects.h"

class AuthNotifier;
class HttpClient;

/// What people wish for the program. They vote for each other's wishes.
class Suggestions : public ServerRecords {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(Suggestions)

    /// A SuggestionMeta.
    Q_PROPERTY(LoadedValue *meta READ meta CONSTANT)
    /// A SuggestionSummary. Only administrators may look at it.
    Q_PROPERTY(LoadedValue *summary READ summary CONSTANT)

public:
    Suggestions(HttpClient &client, Switches &switches, AuthNotifier &auth, QObject *parent = nullptr);

    LoadedValue *meta() { return &m_meta; }
    LoadedValue *summary() { return &m_summary; }

    /// Those with most votes or the latest first, and only of one category if there is one.
    [[nodiscard]] QCoro::Task<ListPage<Suggestion>> fetchAll(bool areHotFirst, std::optional<int> category, int page,
                                                             int pageSize);
    [[nodiscard]] QCoro::Task<ListPage<Suggestion>> fetchMine(int page, int pageSize);

    struct Answered {
        Suggestion suggestion;
        QList<SuggestionReply> replies;
    };
    [[nodiscard]] QCoro::Task<Answered> fetch(qint64 id);

    /// Votes for a suggestion as it is shown, or no longer, and answers with the next state.
    [[nodiscard]] QCoro::Task<bool> toggleVote(Suggestion suggestion);
    /// The fields are named as the server names them. The form is that in which they were written.
    [[nodiscard]] QCoro::Task<> submit(QJsonObject fields, const QObject *form);
    [[nodiscard]] QCoro::Task<> remove(qint64 id);

signals:
    /// Whoever is here now has other votes and suggestions.
    void userChanged();

private:
    [[nodiscard]] QCoro::Task<QJsonArray> findMine(QJsonObject sent);

    HttpClient &m_client;
    Switches &m_switches;
    LoadedValue m_meta;
    LoadedValue m_summary;
};
