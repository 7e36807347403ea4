/*
 * Registers three GET routes that share one handler and differ only in their path and in a test of
 * their own. For each request the handler goes through the works in their stored order and keeps
 * those of normal status that pass both the route's test and the filter built from the query. It
 * then sorts them if asked and hands them to pageOf, which gets each summary as the viewer may see
 * it. The handlers hold references to the accounts, people and works, so these have to outlive
 * them.
 */
#include "Feed.h"

#include "standin/server/Pages.h"

namespace standin {

/// Tells of a work whether a request looks for it.
static std::function<bool(const QJsonObject &summary)> filterOf(const Request &request)
{
    struct Range {
        QString field;
        int least;
        int most;
    };
    QList<Range> ranges;
    for (const auto &[name, field] :
         {std::pair("width", "grid_cols"), {"height", "grid_rows"}, {"color", "color_count"}}) {
        const QString least = name + QString("Min");
        const QString most = name + QString("Max");
        // One bound is enough to make a range, and the other one stays open: "widthMin=20" alone
        // accepts 20 columns and more.
        if (request.query.hasQueryItem(least) || request.query.hasQueryItem(most))
            ranges.append({field, request.number(least, 0), request.number(most, std::numeric_limits<int>::max())});
    }
    const QString tag = request.query.queryItemValue("tag", QUrl::FullyDecoded);
    // The filter copies the ranges, the tag and the request, so it holds no reference to this
    // function's locals.
    return [=](const QJsonObject &summary) {
        return (tag.isEmpty() || summary["user_tags"].toArray().contains(tag)) && request.looksFor(summary["title"])
            && std::ranges::all_of(ranges, [&](const Range &range) {
                   // A summary without the field counts as 0 and so fails when the least value is
                   // above 0.
                   const int value = summary[range.field].toInt();
                   return value >= range.least && value <= range.most;
               });
    };
}

Feed::Feed(PathServer &server, Accounts &accounts, const People &people, const Artworks &artworks)
{
    const auto answer = [&](const QString &path, auto belongs) {
        server.answer("GET " + path, [=, &accounts, &artworks](const Request &request) {
            const Account *viewer = accounts.ofOptional(request);
            const auto fits = filterOf(request);
            QList<const Artworks::Work *> found;
            for (const Artworks::Work &work : artworks.works) {
                if (work.summary["status"] == Artworks::normal && belongs(work, viewer) && fits(work.summary))
                    found += &work;
            }
            // The sort is stable, so works with equally many likes keep their stored order.
            if (request.query.queryItemValue("sort") == "hot")
                std::ranges::stable_sort(found, std::greater(),
                                         [](const Artworks::Work *work) { return work->likes.size(); });
            return pageOf(found, request,
                          [&](const Artworks::Work *work) { return artworks.summaryFor(*work, viewer); });
        });
    };
    const auto all = [](const Artworks::Work &, const Account *) { return true; };
    answer("/api/feed/list", all);
    answer("/api/artwork/list", all);
    answer("/api/artwork/following/list", [&people](const Artworks::Work &work, const Account *viewer) {
        if (!viewer)
            throw notSignedIn;
        return people.follows.contains({viewer->uuid(), work.owner});
    });
}

} // namespace standin
