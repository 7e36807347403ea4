/*
 * Lists the works for moderators and sends their decisions, together with remark, weight and
 * editorial tags. fetch() chooses between the review queue and the list of all works by part(),
 * and detailOf() and fetchNow() ask for a single work. send() puts everything into one request
 * along with the decision. sendRest() brings in what is still missing when the work needs no new
 * status any more. Both compare the tags with those the work has now, so that changes by
 * colleagues survive.
 */
#include "ArtworkReviews.h"

#include "api/address/ApiPath.h"
#include "api/artworks/Artworks.h"
#include "api/client/FetchPage.h"
#include "console/artworks/ArtworkReviewDetail.h"
#include "console/artworks/ArtworkTags.h"
#include "console/list/FetchMatching.h"
#include "console/list/SearchedNumber.h"

static constexpr Endpoint<1> single{"/api/artwork/review/*"};
static constexpr Endpoint<2> deciding{"/api/artwork/review/*/*"};

const QList<Decision> &ArtworkReviews::decisions() const
{
    static const int normal = codeOf(ArtworkStatus::normal);
    static const int takenDown = codeOf(ArtworkStatus::takenDown);
    static const Decision pass = approving({.name = "pass",
                                            .statuses = {normal},
                                            .done = "adminArtworkApprovedMsg",
                                            .title = "adminReviewApproved",
                                            .hint = "adminHintPassRemark",
                                            .dialog = "Tessellane.Console/ArtworkApproval"});
    static const Decision restore = [] {
        // A copy of pass under another name, with the same resulting status and dialog. Only what
        // differs is set afterwards, so a change to pass reaches restore, and publish through it.
        Decision restore = pass.as("restore", "adminRestore");
        restore.title = "adminArtworkRestore";
        return restore;
    }();
    static const Decision publish = [] {
        Decision publish = restore.as("publish", "adminRestore");
        publish.warning = "adminArtworkPrivateWarning";
        return publish;
    }();
    static const QList<Decision> all{
        pass,
        restore,
        publish,
        rejecting({.name = "reject",
                   .statuses = {takenDown},
                   .done = "adminArtworkRejectedMsg",
                   .title = "adminReviewRejected",
                   .hint = "adminHintRejectReason"}),
        takingDown({.name = "takedown",
                    .action = "reject",
                    .statuses = {takenDown},
                    .done = "adminArtworkTakenDownMsg",
                    .title = "adminArtworkTakeDown",
                    .hint = "adminHintTakeDownReason"}),
    };
    return all;
}

QStringList ArtworkReviews::offered(const ReviewedArtwork &artwork) const
{
    switch (artwork.status) {
    case ArtworkStatus::reviewing:
        return {"pass", "reject"};
    case ArtworkStatus::normal:
        return {"takedown"};
    case ArtworkStatus::private_:
        return {"publish"};
    case ArtworkStatus::takenDown:
        return {"restore"};
    }
    // Reached for a status that the cases above don't name, and then nothing is offered.
    return {};
}

ServerRecords *ArtworkReviews::records() { return &shared<Artworks>(); }

QCoro::Task<ListPage<ReviewedArtwork>> ArtworkReviews::fetch(int page, int pageSize)
{
    HttpClient &client = shared<HttpClient>();
    const QVariant number = numberIn(keyword());
    if (part() == "review") {
        const auto fetchQueue = [&client, pageSize](int page) {
            return fetchPage<ReviewedArtwork>(client, ApiPath::artworkReviewList, page, pageSize);
        };
        // Without a keyword the server's own pages will do. With one, the queue is searched here,
        // as its request carries no keyword.
        if (keyword().isEmpty())
            return fetchQueue(page);
        // The number and the words are captured by value, because fetch() is no coroutine and its
        // locals are gone when the later pages arrive. A work fits by its id or by a part of its
        // title, in capitals or not.
        return fetchMatching<ReviewedArtwork>(fetchQueue, [number, words = keyword()](const ReviewedArtwork &artwork) {
            return number == artwork.id || artwork.title.contains(words, Qt::CaseInsensitive);
        });
    }
    // A number above 0 is sent as the id in addition to the keyword. Only "passed" narrows the
    // status; otherwise that value stays empty.
    return fetchPage<ReviewedArtwork>(
        client, ApiPath::artworkManageList, page, pageSize,
        {{"artworkId", number.toLongLong() > 0 ? number : QVariant()},
         {"keyword", unlessEmpty(keyword())},
         {"status", part() == "passed" ? QVariant(codeOf(ArtworkStatus::normal)) : QVariant()}});
}

static QCoro::Task<ArtworkReviewDetail> fetchDetail(HttpClient &client, qint64 id)
{
    const QJsonObject answer = foundIn(co_await client.getApi(single.of({id})));
    auto detail = readRecord<ArtworkReviewDetail>(answer);
    // The work may be under "artwork" or be the answer itself, so in the second case it is read
    // from the top level.
    if (!answer["artwork"].isObject())
        detail.artwork = readRecord<ReviewedArtwork>(answer);
    co_return detail;
}

LoadedValue *ArtworkReviews::detailOf(const QVariant &id) { return loadDetail(fetchDetail, id); }

QCoro::Task<std::optional<ReviewedArtwork>> ArtworkReviews::fetchNow(ReviewedArtwork artwork)
{
    // Asks for the work itself, so it is found even if it has left the queue.
    co_return (co_await fetchDetail(shared<HttpClient>(), artwork.id)).artwork;
}

/// The tags that a work shall have. Those that colleagues have changed since the moderator began stay as they are now.
static QStringList wantedTags(const QStringList &now, const QVariantMap &written)
{
    static const QRegularExpression comma("[,，]");
    const QStringList former = written["formerTags"].toStringList();
    const QString text = written["tags"].toString();
    // An untouched text means no wish about tags, whatever colleagues have done since. This needs
    // the dialog to join the former tags in just this way.
    if (text == former.join(", "))
        return now;
    QStringList tags;
    for (const QString &part : text.split(comma)) {
        const QString tag = part.trimmed();
        // A former tag that is gone now was removed by a colleague and does not come back, even
        // though it is still in the text. With former a and b, now a and d, and the text "a, c",
        // this loop takes a and c, the next adds d, and b goes.
        if (!tag.isEmpty() && (now.contains(tag) || !former.contains(tag)))
            tags += tag;
    }
    for (const QString &tag : now) {
        if (!former.contains(tag) && !tags.contains(tag))
            tags += tag;
    }
    return tags;
}

/// What is left out stays as it is, so only a change is sent.
static QJsonObject weightIn(const QVariantMap &written)
{
    const QString weight = written["weight"].toString().trimmed();
    bool isNumber = false;
    const int number = weight.toInt(&isNumber);
    // Text that is no number, or one too large for an int, is ignored. A weight that was emptied
    // is a change: toInt() gives 0 for it, so going from "5" to "" sends 0, while "5" to "abc"
    // sends nothing.
    if (weight == written["formerWeight"].toString() || !(isNumber || weight.isEmpty()))
        return {};
    return {{"weight_score", number}};
}

static QJsonObject remarkAndWeight(const QVariantMap &written)
{
    return withChanges(remarkBody(written["remark"]), weightIn(written));
}

static QJsonObject approvalOf(const ReviewedArtwork &artwork, const QVariantMap &written)
{
    QJsonObject body = remarkAndWeight(written);
    const QStringList tags = wantedTags(artwork.editorialTags, written);
    // The comparison heeds the order too. If all tags were taken away, an empty array is sent,
    // which differs from leaving the field out.
    if (tags != artwork.editorialTags)
        body["editorial_tags"] = QJsonArray::fromStringList(tags);
    return body;
}

static QCoro::Task<> post(HttpClient &client, qint64 id, QString action, QJsonObject body)
{
    co_await client.request("POST", deciding.of({id, action}).path, body.isEmpty() ? QJsonValue() : QJsonValue(body));
}

QCoro::Task<> ArtworkReviews::send(ReviewedArtwork artwork, Decision decision, QVariant answer)
{
    // Asks for the path and not the name, so that decisions which share the path of pass send tags
    // and weight as well. The others send only a remark.
    const QJsonObject body = decision.path() == "pass" ? approvalOf(artwork, answer.toMap()) : remarkBody(answer);
    co_await post(shared<HttpClient>(), artwork.id, decision.path(), body);
}

QCoro::Task<QString> ArtworkReviews::sendRest(QJsonObject now, Decision decision, QVariant answer)
{
    // Only an approval carries more than a remark, so for the others there is nothing to bring in.
    if (decision.path() != "pass")
        co_return decision.done;
    HttpClient &client = shared<HttpClient>();
    const auto artwork = readRecord<ReviewedArtwork>(now);
    const QVariantMap written = answer.toMap();
    // The tags go one by one through their own addresses here, not in the body of a decision.
    // Since they are compared with the present ones, a repeated try sends only what is still
    // missing.
    co_await changeTags(client, artwork.id, artwork.editorialTags, wantedTags(artwork.editorialTags, written));
    QJsonObject rest = remarkAndWeight(written);
    // Of an earlier try that has arrived, though its answer got lost.
    if (rest.value("remark").toString() == artwork.reviewRemark.value_or(QString()))
        rest.remove("remark");
    // If the work has weight 5 already and 5 was written, nothing remains to send for it.
    if (rest.value("weight_score") == artwork.weightScore)
        rest.remove("weight_score");
    try {
        if (!rest.isEmpty())
            co_await post(client, artwork.id, decision.path(), rest);
    } catch (const ApiException &error) {
        // Only a refusal says that the server did not want the rest. Other errors, such as a lost
        // connection, go on to the caller.
        if (!error.isRefusal())
            throw;
        // Some servers take these only together with a new status.
        if (rest.contains("remark"))
            throw Failure("The remark came too late", "adminArtworkRemarkLate");
        // Only the weight was refused, which is no failure: the moderator just gets another
        // message. A refused remark has thrown above.
        co_return "adminArtworkWeightStays";
    }
    co_return "adminArtworkPublicBefore";
}
