/*
 * Sends a reply to a suggestion and empties the text once that has succeeded. The request goes out
 * with findReplies(), which can look up in the suggestion's detail whether such a reply is there.
 */
#include "SuggestionReplyForm.h"

#include "api/client/HttpClient.h"
#include "console/suggestions/SuggestionReviews.h"

static constexpr Endpoint<1> replying{"/api/suggestion/manage/*/reply"};

SuggestionReplyForm::SuggestionReplyForm(QObject *parent)
    : Form({textValue("content", required("suggestionAdminReplyEmpty")), choiceValue("isPrivate", false)}, parent)
{
    connect(this, &Form::succeeded, this, [this] {
        set("content", QString());
        forget();
    });
}

/// The replies with this text.
static QCoro::Task<QJsonArray> findReplies(HttpClient &client, qint64 suggestion, QJsonObject sent)
{
    QJsonArray found;
    for (const SuggestionReply &reply : (co_await SuggestionReviews::fetchDetail(client, suggestion)).replies) {
        // The text alone would not do, as the same words can stand there both publicly and
        // privately.
        if (reply.content == sent["content"].toString() && reply.visibility == sent["visibility"].toInt())
            found += writeRecord(reply);
    }
    co_return found;
}

QCoro::Task<QVariant> SuggestionReplyForm::send()
{
    constexpr int toEverybody = 1, toAuthor = 2;
    HttpClient &client = shared<HttpClient>();
    const QJsonObject body{{"content", text("content")},
                           {"visibility", value("isPrivate").toBool() ? toAuthor : toEverybody},
                           {"image", QJsonValue::Null}};
    // A copy, so the lookup concerns the same suggestion even if m_suggestionId changes during the
    // wait.
    const qint64 suggestion = m_suggestionId;
    co_await client.postOnce(replying.of({suggestion}), body, [&client, suggestion](const QJsonObject &sent) {
        return findReplies(client, suggestion, sent);
    });
    co_return true;
}
