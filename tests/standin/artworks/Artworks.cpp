/*
 * Keeps the works in memory, the latest first, with their versions, likes, favourites, visits and
 * buyers, and answers the requests of owners, visitors and buyers. Handlers for one work mostly
 * get it through find or findOwn, which check visibility and ownership, and describe it through
 * summaryFor, which counts afresh. Contents change through present, which keeps the former
 * version, and reviews end in decide, which also notifies. References and pointers to works hold
 * only until the list changes, so anything that runs later has to keep the id instead.
 */
#include "Artworks.h"

#include "standin/credits/Credits.h"
#include "standin/server/Pages.h"
#include "standin/server/Records.h"

#include <QCoreApplication>
#include <QTimer>

namespace standin {

Artworks::Artworks(PathServer &server, Accounts &accounts, People &people, Notifications &notifications)
    : m_server(server)
    , m_accounts(accounts)
    , m_people(people)
    , m_notifications(notifications)
{
    // Likes are those that the account's own works have received, while favourites are those that
    // the account has given. Two own works with 3 and 1 likes make a work_count of 2 and a
    // like_count of 4.
    accounts.countings += [this](const QString &uuid, QJsonObject &profile) {
        qsizetype own = 0, likes = 0, favorites = 0;
        for (const Work &work : std::as_const(works)) {
            own += work.owner == uuid;
            likes += work.owner == uuid ? work.likes.size() : 0;
            favorites += work.favorites.contains(uuid);
        }
        profile["work_count"] = own;
        profile["like_count"] = likes;
        profile["favorite_count"] = favorites;
    };
    notifications.details += [this](const Account &receiver, QJsonObject &record) {
        const auto work = std::ranges::find(works, record["target_id"].toInteger(), &Work::id);
        // The type is checked as well as the id, because the target of another type could have the
        // same number as a work. If the work has been deleted, the notification stays without
        // these details.
        if (record["target_type"] != Notifications::artwork || work == works.end())
            return;
        record["target"] =
            QJsonObject{{"title", work->summary["title"]}, {"preview_url", work->summary["preview_url"]}};
        record["is_liked"] = work->likes.contains(receiver.uuid());
    };
    answerLists(server);
    answerOwners(server);
    answerVersions(server);
    answerVisitors(server);
    answerFiles(server);
}

// The fields are taken by value, so the target can be added without touching what the caller
// holds.
void Artworks::tell(const QString &receiver, qint64 id, Notifications::Type type, QJsonObject fields,
                    const Account *sender) const
{
    fields["target_type"] = Notifications::artwork;
    fields["target_id"] = id;
    m_notifications.tell(receiver, type, fields, sender);
}

// Whatever is not in the normal state is seen by its owner only. Administrators get no exception
// here but in find, so lists do not show them the hidden works of others.
bool Artworks::isVisible(const Work &work, const Account *viewer) const
{
    return work.summary["status"] == normal || (viewer && viewer->uuid() == work.owner);
}

// A work that the viewer may not see is refused just like one that does not exist.
Artworks::Work &Artworks::find(const QString &id, const Account *viewer)
{
    const auto found = std::ranges::find(works, id.toLongLong(), &Work::id);
    const bool seesAll = viewer && viewer->isAdministrator();
    if (found == works.end() || !(seesAll || isVisible(*found, viewer)))
        throw Refusal{60300, "no such artwork", 404};
    return *found;
}

// The result follows the order of the ids and not that of the works, which lets an album keep its
// own order. Ids of deleted or invisible works are dropped. The hash saves a search through all
// works for each id.
QList<const Artworks::Work *> Artworks::choose(const QList<qint64> &ids, const Account *viewer) const
{
    QHash<qint64, const Work *> seen;
    for (const Work &work : works) {
        if (isVisible(work, viewer))
            seen.insert(work.id(), &work);
    }
    QList<const Work *> chosen;
    for (const qint64 id : ids) {
        if (seen.contains(id))
            chosen += seen[id];
    }
    return chosen;
}

// A stranger gets 60300 for a work that is hidden from them and 60301 for one that they can see.
// Administrators find every work but are still refused here if it is not theirs.
Artworks::Work &Artworks::findOwn(const Request &request)
{
    const Account &account = m_accounts.of(request);
    Work &work = find(request.ids.first(), &account);
    if (work.owner != account.uuid())
        throw Refusal{60301};
    return work;
}

QJsonObject Artworks::summaryFor(const Work &work, const Account *viewer) const
{
    const QString uuid = viewer ? viewer->uuid() : QString();
    // Starts from a copy of the stored fields, which partly come from requests. The values
    // computed below overwrite those of the same name, so a request cannot set its own counts or
    // owner marks.
    QJsonObject summary = work.summary;
    summary["author"] = m_people.summaryOf(*m_accounts.withUuid(work.owner));
    summary["is_followed"] = m_people.follows.contains({uuid, work.owner});
    summary["is_blocked"] = m_people.blocks.contains({uuid, work.owner});
    summary["is_owner"] = work.owner == uuid;
    summary["is_liked"] = work.likes.contains(uuid);
    summary["is_favorited"] = work.favorites.contains(uuid);
    summary["likes_count"] = work.likes.size();
    summary["favorites_count"] = work.favorites.size();
    summary["views_count"] = work.visits.size();
    summary["downloads_count"] = work.buyers.size();
    // The current version is not among the other versions, hence the one on top.
    summary["version_count"] = 1 + work.otherVersions.size();
    // Only the owner still gets photos that were refused, together with their status.
    if (work.summary["real_photos"]["status"] == photosRefused && work.owner != uuid)
        summary.remove("real_photos");
    // These functions are added from outside. They run last, so they see the finished summary and
    // may replace anything in it.
    for (const auto &count : countings)
        count(work.id(), summary);
    for (const auto &mark : marks)
        mark(work, uuid, summary);
    return summary;
}

void Artworks::answerLists(PathServer &server)
{
    server.answer("GET /api/artwork/mine", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        const QString visibility = request.query.queryItemValue("visibility");
        QList<const Work *> found;
        for (const Work &work : std::as_const(works)) {
            // No visibility in the request means both kinds, "private" means hidden works only,
            // and any other value means all but the hidden ones.
            const bool isPrivate = work.summary["status"] == hidden;
            if (work.owner == account.uuid() && (visibility.isEmpty() || isPrivate == (visibility == "private"))
                && request.looksFor(work.summary["title"]))
                found += &work;
        }
        if (request.query.queryItemValue("sort") == "hot")
            std::ranges::stable_sort(found, std::greater(), [](const Work *work) { return work->likes.size(); });
        return pageOf(found, request, [&](const Work *work) {
            QJsonObject summary = summaryFor(*work, &account);
            // In a list of one's own works these would be the same in each entry.
            for (const char *known : {"user_uuid", "author", "is_owner"})
                summary.remove(QLatin1String(known));
            return summary;
        });
    });

    server.answer("GET /api/user-homepage/*/artworks", [this](const Request &request) {
        // An unknown public id gives an empty list, not a refusal.
        const Account *owner = m_accounts.withPublicId(request.ids.first().toLongLong());
        QJsonArray list;
        for (const Work &work : std::as_const(works)) {
            // Checked for no viewer, so even the owner finds only public works here. The summary
            // is still made for whoever asks, which keeps is_liked and the like correct.
            if (owner && work.owner == owner->uuid() && isVisible(work, nullptr)
                && request.looksFor(work.summary["title"]))
                list += summaryFor(work, m_accounts.ofOptional(request));
        }
        return pageOf(list, request);
    });

    using Interaction = std::function<std::optional<QDateTime>(const Work &, const QString &uuid)>;
    // Builds the handler that three lists share. The interaction tells when an account had to do
    // with a work, or nothing if it did not. It is copied into the handler, since that outlives
    // this function.
    const auto answerWith = [&](const QString &path, Interaction interaction) {
        server.answer("GET " + path, [=, this](const Request &request) {
            const Account &account = m_accounts.of(request);
            // A multimap keeps works that have the same time, where a plain map would lose all but
            // one. It sorts from early to late, and prepending below turns this round.
            QMultiMap<QDateTime, QJsonObject> found;
            for (const Work &work : std::as_const(works)) {
                const auto time = interaction(work, account.uuid());
                // A work that was liked and then hidden or taken down drops out of the list,
                // unless it is the account's own.
                if (!time || !isVisible(work, &account) || !request.looksFor(work.summary["title"]))
                    continue;
                QJsonObject summary = summaryFor(work, &account);
                summary["interacted_at"] = time->toString(Qt::ISODateWithMs);
                found.insert(*time, summary);
            }
            QJsonArray list;
            for (const QJsonObject &summary : std::as_const(found))
                list.prepend(summary); // the latest first
            return pageOf(list, request);
        });
    };
    // Likes and favourites are looked up without a time, so the moment of the request is given for
    // them.
    const auto when = [](bool isSo) { return isSo ? std::optional(QDateTime::currentDateTimeUtc()) : std::nullopt; };
    answerWith("/api/profile/likes",
               [=](const Work &work, const QString &uuid) { return when(work.likes.contains(uuid)); });
    answerWith("/api/profile/favorites",
               [=](const Work &work, const QString &uuid) { return when(work.favorites.contains(uuid)); });
    answerWith("/api/profile/views", [](const Work &work, const QString &uuid) {
        return work.visits.contains(uuid) ? std::optional(work.visits[uuid]) : std::nullopt;
    });
}

// The project is taken out because it is stored as a file of its own. Left in, it would be sent
// along with each summary.
QJsonObject Artworks::fieldsOf(const Request &request)
{
    QJsonObject fields = request.json();
    fields.remove("project_json");
    if (fields.contains("real_photos"))
        fields["real_photos"] = photosToReview(fields["real_photos"]);
    return fields;
}

void Artworks::answerOwners(PathServer &server)
{
    server.answer("POST /api/artwork/publish", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        account.checkPolicy("publish_work", 60314);
        const QJsonObject project = request.json()["project_json"].toObject();
        if (project.isEmpty() || request.text("title").isEmpty())
            throw Refusal{400};
        Work &work = create(account, fieldsOf(request), project);
        // Set after create, so that a status or a stage sent with the request does not count.
        work.summary["status"] = reviewing;
        work.summary["review_stage"] = manualReview;
        const qint64 id = work.id();
        // Without a review time the work stays in review until somebody decides. The timer keeps
        // the id, because by then the work may have moved in the list or be gone. This object must
        // still exist when the timer fires.
        if (reviewTime)
            QTimer::singleShot(*reviewTime, qApp, [this, id] { approve(id); });
        return QJsonObject{{"id", id}};
    });
    server.answer("PUT /api/artwork/*", [this](const Request &request) {
        Work &work = findOwn(request);
        const QJsonObject fields = fieldsOf(request);
        // Only the fields in the request change, and the others keep their values. The status
        // stays too unless it is among them, so an edit alone starts no new review.
        for (auto field = fields.begin(); field != fields.end(); ++field)
            work.summary[field.key()] = field.value();
        if (const QJsonObject project = request.json()["project_json"].toObject(); !project.isEmpty()) {
            // After a rollback the current number can be lower than others. With version 1 current
            // and 2 and 3 kept, the next one must be 4, as counting on from 1 would overwrite
            // version 2.
            const int latest =
                std::max(work.version(), work.otherVersions.isEmpty() ? 0 : work.otherVersions.lastKey());
            present(work, latest + 1, readProject(project));
        }
        work.summary["updated_at"] = QDateTime::currentDateTimeUtc().toString(Qt::ISODateWithMs);
        return summaryFor(work, &m_accounts.of(request));
    });
    server.answer("DELETE /api/artwork/*", [this](const Request &request) {
        // The id is copied first, since the reference from findOwn points into the list from which
        // the work is removed.
        works.removeIf([id = findOwn(request).id()](const Work &work) { return work.id() == id; });
        return QJsonObject();
    });
}

void Artworks::approve(qint64 id)
{
    const auto work = std::ranges::find(works, id, &Work::id);
    // The timer may fire after the work was deleted or a moderator has decided. Then the earlier
    // outcome stands.
    if (work == works.end() || work->summary["status"] != reviewing)
        return;
    decide(*work, "ai_approve", normal, Notifications::artworkReviewPassed);
}

// Writes the outcome into the summary and the log before it notifies, with no sender. The
// notification has a content only if there is a remark.
void Artworks::decide(Work &work, const QString &action, int status, Notifications::Type type, const QString &remark)
{
    work.review.decide(work.summary, action, status, completed, remark);
    tell(work, type, remark.isEmpty() ? QJsonObject() : QJsonObject{{"content", remark}}, nullptr);
}

void Artworks::answerVersions(PathServer &server)
{
    server.answer("GET /api/artwork/*/history", [this](const Request &request) {
        const Work &work = findOwn(request);
        // The facts of the current version are in the summary and those of the others in the map.
        // Joined and sorted by number, they are then prepended, so the latest version comes first.
        QMap<int, QJsonObject> facts{{work.version(), work.summary}};
        for (const auto &[number, project] : work.otherVersions.asKeyValueRange())
            facts[number] = project.facts;
        QJsonArray versions;
        // The id is made of both numbers: version 2 of work 5001 is 500102. This stays unique
        // while a work has fewer than 100 versions.
        for (const auto &[number, fact] : facts.asKeyValueRange())
            versions.prepend(QJsonObject{{"id", 100 * work.id() + number},
                                         {"version_no", number},
                                         {"artwork_type", fact["artwork_type"]},
                                         {"preview_url", fact["preview_url"]},
                                         {"is_current", int(number == work.version())},
                                         {"created_at", fact["version_created_at"]}});
        return QJsonObject{{"versions", versions}};
    });
    server.answer("POST /api/artwork/*/rollback/*", [this](const Request &request) {
        Work &work = findOwn(request);
        const int wanted = request.ids.last().toInt();
        // This also refuses a rollback to the current version, which is not among the others.
        if (!work.otherVersions.contains(wanted))
            throw Refusal{60313};
        // The wanted version leaves the map before present puts the current one in, so each
        // version is kept in one place only. Going back from 3 to 1 leaves 2 and 3 in the map and
        // creates no new number.
        present(work, wanted, work.otherVersions.take(wanted));
        return QJsonObject{{"versionNo", wanted}};
    });
}

void Artworks::answerVisitors(PathServer &server)
{
    server.answer("GET /api/artwork/*", [this](const Request &request) {
        const Account *viewer = m_accounts.ofOptional(request);
        Work &work = find(request.ids.first(), viewer);
        if (viewer)
            work.visits[viewer->uuid()] = QDateTime::currentDateTimeUtc();
        return summaryFor(work, viewer);
    });
    server.answer("POST /api/artwork/*/like", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        return QJsonObject{{"liked", toggle(find(request.ids.first(), &account).likes, account.uuid())}};
    });
    server.answer("POST /api/artwork/*/favorite", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        Work &work = find(request.ids.first(), &account);
        const bool isFavorite = toggle(work.favorites, account.uuid());
        // Only a new favourite is told to the owner, not its withdrawal.
        if (isFavorite)
            tell(work, Notifications::artworkFavorited, {}, &account);
        return QJsonObject{{"favorited", isFavorite}};
    });
}

// Gives the address of the project file and charges for it if need be. Owners pay nothing and need
// no right.
QJsonObject Artworks::sell(const Request &request, const QString &right)
{
    Account &account = m_accounts.of(request);
    Work &work = find(request.ids.first(), &account);
    if (work.owner != account.uuid()) {
        // An absent right counts as granted, and the number 0 withholds it.
        if (!work.summary[right].toInt(1))
            throw Refusal{60301};
        // An account pays once for a work: after an import the blueprint costs nothing, and
        // neither does a second download. The price is 2 if the work names none. Booking comes
        // before the entry among the buyers, so if it throws, the account is not taken for one
        // that has paid.
        if (!work.buyers.contains(account.uuid()))
            Credits::book(account, -work.summary["download_price"].toInt(2), CreditKind::gift, "community_download",
                          request.ids.first());
        work.buyers.insert(account.uuid());
    }
    const QString address = m_server.address() + "/files/projects/" + request.ids.first();
    return {{"file_url", work.projectAddress.value_or(address)}, {"file_size", work.project.size()}};
}

void Artworks::answerFiles(PathServer &server)
{
    server.answer("GET /api/artwork/*/import",
                  [this](const Request &request) { return sell(request, "allow_download"); });
    server.answer("GET /api/artwork/*/blueprint",
                  [this](const Request &request) { return sell(request, "allow_blueprint"); });
    server.answer("GET /files/projects/*", [this](const Request &request) {
        const auto work = std::ranges::find(works, request.ids.first().toLongLong(), &Work::id);
        // An unknown id gives an empty file here, whereas a preview of an unknown work is refused.
        return Answer::file(work == works.end() ? QByteArray() : work->project, "application/octet-stream");
    });
    // "5001-2" is its second version.
    server.answer("GET /files/previews/*", [this](const Request &request) {
        const QStringList name = request.ids.first().split('-');
        const auto work = std::ranges::find(works, name.first().toLongLong(), &Work::id);
        if (work == works.end())
            throw Refusal{404, "no such file", 404};
        const int version = name.last().toInt();
        return Answer::file(version == work->version() ? work->picture : work->otherVersions.value(version).picture,
                            "image/png");
    });
}

// Makes a project the current version and keeps the one before it. New, edited and rolled back
// works all go through here. The work must already have its id, which becomes part of the preview
// address.
void Artworks::present(Work &work, int version, const Project &project) const
{
    // A new work has no version yet, so there is nothing to keep.
    if (const int before = work.version(); before > 0) {
        // These fields belong to a version, while the title and the like belong to the work and
        // survive a rollback. A new field that differs between versions has to be added here, or
        // it would keep the value of the version that was left.
        const QJsonObject facts = partOf(work.summary,
                                         "grid_cols grid_rows color_count visible_color_count color_group "
                                         "has_animation artwork_type file_size preview_url version_created_at");
        work.otherVersions[before] = {work.project, work.picture, facts};
    }
    work.project = project.file;
    work.picture = project.picture;
    // Set before the facts are merged. A version that is brought back has its own time among them,
    // which replaces this one, so the history goes on showing when it was made.
    work.summary["version_created_at"] = QDateTime::currentDateTimeUtc().toString(Qt::ISODateWithMs);
    change(work.summary, project.facts);
    // Number and address come after the facts, so they fit the version that is now current. Each
    // version has an address of its own, which keeps a cached picture from being shown for another
    // one.
    work.summary["current_version_no"] = version;
    work.summary["preview_url"] =
        QString("%1/files/previews/%2-%3").arg(m_server.address()).arg(work.id()).arg(version);
}

// The work is completed before it enters the list. The id, the owner and the times are set after
// the given fields and so win over them.
Artworks::Work &Artworks::create(const Account &owner, const QJsonObject &fields, const QJsonObject &project)
{
    Work work{.owner = owner.uuid(), .summary = fields, .picture = {}, .project = {}};
    const QString now = QDateTime::currentDateTimeUtc().toString(Qt::ISODateWithMs);
    work.summary["id"] = ++m_latestId;
    work.summary["user_uuid"] = owner.uuid();
    for (const char *key : {"published_at", "created_at", "updated_at"})
        work.summary[QLatin1String(key)] = now;
    present(work, 1, readProject(project));
    works.prepend(work);
    return works.first();
}

Artworks::Work &Artworks::add(const Account &owner, const QString &title, const QStringList &rows, int scale)
{
    Work &work = create(owner, {{"title", title}, {"status", normal}}, drawProject(title, rows, scale));
    // Counts the days from a fixed start by the size of the list, so the third work is published
    // two days after the first, whatever the clock says.
    const auto time = QDateTime::fromString("2024-05-01T08:00:00Z", Qt::ISODate).addDays(works.size() - 1);
    work.summary["published_at"] = time.toString(Qt::ISODate);
    return work;
}

// Takes a copy, which keeps the owner, likes, visits and versions of the first work. Only the id
// and the title are new, so the preview address still leads to the picture of the first one.
Artworks::Work &Artworks::addAgain(Work work, const QString &title)
{
    work.summary["id"] = ++m_latestId;
    work.summary["title"] = title;
    works.prepend(work);
    return works.first();
}

} // namespace standin
