/*
 * Lists shared palettes for moderators and sends what they decide. The part chooses which of two
 * server lists fetch asks for, and offered picks the names of decisions to match: shelf and
 * recommendation changes in "all", approval or rejection for what still waits elsewhere. send then
 * goes by the field of the decision to choose the request.
 */
#include "PaletteReviews.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/palettes/SharedPalettes.h"

static constexpr Endpoint<1> deciding{"/api/color-group/manage/review/*"};

void PaletteReviews::classBegin()
{
    ReviewQueueOf::classBegin();
    m_entries.setPageSize(PagedList::usualPageSize);
    // Whatever gets decided here sets off plazaChanged on the same shared SharedPalettes that
    // records() returns.
    connect(this, &ReviewQueue::decided, &shared<SharedPalettes>(), &SharedPalettes::plazaChanged);
}

const QList<Decision> &PaletteReviews::decisions() const
{
    // Approving and rejecting both end at completed, code 2, so the stage alone can't tell which
    // of the two it was.
    static const QList<int> reviewed{codeOf(PaletteReviewStage::completed)};
    static const QList<Decision> all{
        approving({.name = "approve",
                   .statuses = reviewed,
                   .field = "reviewStage",
                   .isAmbiguous = true,
                   .done = "adminColorGroupApprovedMsg",
                   .title = "adminReviewApproved",
                   .hint = "adminHintPassRemark"}),
        rejecting({.name = "reject",
                   .statuses = reviewed,
                   .field = "reviewStage",
                   .isAmbiguous = true,
                   .done = "adminColorGroupRejectedMsg",
                   .title = "adminReviewRejected",
                   .hint = "adminHintRejectReason"}),
        takingDown({.name = "takedown", .statuses = {0}, .done = "adminColorGroupUnlistedMsg"}),
        {.name = "putback",
         .label = "adminPutOnShelf",
         .symbol = "check_circle",
         .statuses = {1},
         .done = "adminColorGroupListedMsg"},
        {.name = "recommend",
         .label = "adminRecommend",
         .symbol = "star_outline",
         .statuses = {1},
         .field = "isRecommended",
         .done = "adminColorGroupRecommendedMsg"},
        {.name = "unrecommend",
         .label = "adminRecommendCancel",
         .symbol = "star",
         .statuses = {0},
         .field = "isRecommended",
         .done = "adminColorGroupRecommendCancelledMsg"},
    };
    return all;
}

QStringList PaletteReviews::offered(const ReviewedPalette &palette) const
{
    // One name of each pair, by the present state: a listed palette that isn't recommended gets
    // "takedown" and "recommend". The names must be those in decisions().
    if (part() == "all")
        return {palette.isListed() ? "takedown" : "putback", palette.isRecommended ? "unrecommend" : "recommend"};
    // A palette that came without a stage counts as completed, so nothing is offered for it here.
    const bool isWaiting =
        palette.reviewStage == PaletteReviewStage::toReview || palette.reviewStage == PaletteReviewStage::manualReview;
    return isWaiting ? QStringList{"approve", "reject"} : QStringList();
}

bool PaletteReviews::keepsAfter(const Decision &decision) const
{
    // With status 1 chosen, a palette that is taken down no longer belongs in the list.
    // Recommending leaves the status as it is, so the palette may stay.
    return keepsDecided() && (decision.field != "status" || !m_status.isValid());
}

ServerRecords *PaletteReviews::records() { return &shared<SharedPalettes>(); }

QCoro::Task<ListPage<ReviewedPalette>> PaletteReviews::fetch(int page, int pageSize)
{
    const bool isAll = part() == "all";
    // A status chosen in "all" stays in m_status while another part is shown, so it must be left
    // out there.
    return fetchPage<ReviewedPalette>(
        shared<HttpClient>(), isAll ? ApiPath::colorGroupManageList : ApiPath::colorGroupManageReviewList, page,
        pageSize, {{"keyword", unlessEmpty(keyword())}, {"status", isAll ? m_status : QVariant()}});
}

static QCoro::Task<ReviewedPalette> fetchDetail(HttpClient &client, qint64 id)
{
    co_return readRecord<ReviewedPalette>(
        foundIn(co_await client.getApi(ApiPath::colorGroupManageDetail, {{"id", id}})));
}

LoadedValue *PaletteReviews::detailOf(const QVariant &id) { return loadDetail(fetchDetail, id); }

QCoro::Task<std::optional<ReviewedPalette>> PaletteReviews::fetchNow(ReviewedPalette palette)
{
    co_return co_await fetchDetail(shared<HttpClient>(), palette.id);
}

QCoro::Task<> PaletteReviews::send(ReviewedPalette palette, Decision decision, QVariant answer)
{
    HttpClient &client = shared<HttpClient>();
    // The first status is the value to reach: "takedown" sends 0 as status, and "recommend" has 1,
    // which becomes true below.
    const int wanted = decision.statuses.first();
    if (decision.field == "status") {
        co_await client.putApi(ApiPath::colorGroupManageStatus, {{"id", palette.id}, {"status", wanted}});
    } else if (decision.field == "isRecommended") {
        co_await client.putApi(ApiPath::colorGroupManageRecommend, {{"id", palette.id}, {"recommended", wanted == 1}});
    } else {
        // The name of the decision fills the path, as in review/approve, so the palette's id has
        // to go into the body beside the remark.
        QJsonObject body = remarkBody(answer);
        body["id"] = palette.id;
        co_await client.putApi(deciding.of({decision.name}), body);
    }
}
