/*
 * Reads, votes on, submits and removes suggestions, and tells by signals what has changed. A
 * submission or removal emits its signal once the request has succeeded, which refreshes m_meta,
 * and a removal lets m_summary catch up too. When the user changes, both values are forgotten.
 */
#include "Suggestions.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/session/AuthNotifier.h"
#include "api/suggestions/SuggestionSummary.h"
#include "core/tasks/RunAlone.h"

// Shares its path with the deleting below, but names authentication as optional, so the two cannot
// be one endpoint.
static constexpr Endpoint<1> single{"/api/suggestion/*", Authentication::optional};
static constexpr Endpoint<1> deleting{"/api/suggestion/*"};
static constexpr Endpoint<1> voting{"/api/suggestion/*/vote"};

static QCoro::Task<SuggestionMeta> fetchMeta(HttpClient &client)
{
    co_return readRecord<SuggestionMeta>(co_await client.getApi(ApiPath::suggestionMeta));
}

static QCoro::Task<SuggestionSummary> fetchSummary(HttpClient &client)
{
    co_return readRecord<SuggestionSummary>(co_await client.getApi(ApiPath::suggestionManageSummary));
}

Suggestions::Suggestions(HttpClient &client, Switches &switches, AuthNotifier &auth, QObject *parent)
    : ServerRecords(parent)
    , m_client(client)
    , m_switches(switches)
    , m_meta([&client] { return fetchMeta(client); })
    , m_summary([&client] { return fetchSummary(client); })
{
    connect(&auth, &AuthNotifier::userChanged, this, [this] {
        // Both are forgotten before the signal is passed on, so that whoever asks again because of
        // it does not get the figures of the user before.
        m_meta.forget();
        m_summary.forget();
        emit userChanged();
    });
    connect(this, &Suggestions::added, &m_meta, &LoadedValue::refresh);
    connect(this, &Suggestions::removed, &m_meta, &LoadedValue::refresh);
    connect(this, &Suggestions::removed, this, [this] { runAlone(m_summary.catchUp()); });
}

QCoro::Task<ListPage<Suggestion>> Suggestions::fetchAll(bool areHotFirst, std::optional<int> category, int page,
                                                        int pageSize)
{
    const Query query{{"sort", areHotFirst ? "hot" : "new"}, {"category", category ? QVariant(*category) : QVariant()}};
    return fetchPage<Suggestion>(m_client, ApiPath::suggestionList, page, pageSize, query);
}

QCoro::Task<ListPage<Suggestion>> Suggestions::fetchMine(int page, int pageSize)
{
    return fetchPage<Suggestion>(m_client, ApiPath::suggestionMine, page, pageSize);
}

QCoro::Task<Suggestions::Answered> Suggestions::fetch(qint64 id)
{
    const QPointer self(this);
    // Has to be taken before the request goes out, as toldSince below looks at what was told about
    // this suggestion from here on.
    const qsizetype then = timesTold();
    const QJsonObject answer = co_await m_client.getApi(single.of({id}));
    Answered answered{readRecord<Suggestion>(foundIn(answer["suggestion"].toObject())),
                      readIntactRecords<SuggestionReply>(answer["replies"]["list"].toArray())};
    if (self)
        updateRecord(answered.suggestion, toldSince(then, id));
    co_return answered;
}

QCoro::Task<bool> Suggestions::toggleVote(Suggestion suggestion)
{
    return m_switches.turn({.path = voting.of({suggestion.id}),
                            .answerKey = "voted",
                            .countKey = "voteCount",
                            .isDeleted = true,
                            .isForGuests = false},
                           {suggestion.voted, suggestion.voteCount}, tellMark(suggestion.id, "voted", "vote_count"));
}

QCoro::Task<QJsonArray> Suggestions::findMine(QJsonObject sent)
{
    // Searches only the first 20 of the user's own suggestions. Title and category must both
    // agree: "Dark mode" in category 5 does not match "Dark mode" in category 3. The content is
    // not compared, and several may be found.
    QJsonArray found;
    for (const Suggestion &suggestion : (co_await fetchMine(1, 20)).items) {
        if (suggestion.title == sent["title"] && suggestion.category == sent["category"])
            found += writeRecord(suggestion);
    }
    co_return found;
}

QCoro::Task<> Suggestions::submit(QJsonObject fields, const QObject *form)
{
    const QPointer self(this);
    const auto find = [this](const QJsonObject &sent) { return findMine(sent); };
    // Goes through remove, so that removed is emitted and the figures follow as after any other
    // removal. The empty object leaves nothing of the old suggestion to the caller.
    const auto takeBack = [this](qint64 id) -> QCoro::Task<QJsonObject> { // nobody can change what it says
        co_await remove(id);
        co_return {};
    };
    // An exception from here passes to the caller and skips the signal, so added stands for a
    // submission that went through.
    co_await m_client.postOnce(ApiPath::suggestion, fields, find, {form, takeBack});
    if (self)
        emit added();
}

QCoro::Task<> Suggestions::remove(qint64 id)
{
    const QPointer self(this);
    // If this throws, removed is not emitted, and whoever follows the signal keeps the suggestion.
    co_await m_client.remove(deleting.of({id}));
    if (self)
        emit removed(id);
}
