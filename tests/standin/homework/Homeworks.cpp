/*
 * Keeps the homeworks and answers the requests about them: the lists, what owners do, and what
 * visitors do. All of it works on the one list homeworks, in which submit puts new entries first.
 * What goes out to users passes through submissionFor, which adds the parts that depend on the
 * viewer or on other data. The handlers capture this object, so it must stay where it is as long
 * as the server answers.
 */
#include "Homeworks.h"

#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

static constexpr int mostFeatured = 3;

Homeworks::Homeworks(PathServer &server, Accounts &accounts, People &people, Artworks &artworks)
    : m_accounts(accounts)
    , m_people(people)
    , m_artworks(artworks)
{
    // Works out the count afresh from the list, so that no counter has to follow submissions,
    // verdicts and deletions. Pending and refused homeworks do not count.
    artworks.countings += [this](qint64 artworkId, QJsonObject &summary) {
        summary["homework_count"] = std::ranges::count_if(homeworks, [&](const Homework &homework) {
            return homework.artworkId == artworkId && homework.submission["status"] == accepted;
        });
    };
    answerLists(server);
    answerOwners(server);
    answerVisitors(server);
}

// Works on a copy, so nothing about the viewer gets into the stored submission. A null viewer
// means that nobody is signed in.
QJsonObject Homeworks::submissionFor(const Homework &homework, const Account *viewer) const
{
    const QString uuid = viewer ? viewer->uuid() : QString();
    const auto work = std::ranges::find(m_artworks.works, homework.artworkId, &Artworks::Work::id);
    QJsonObject submission = homework.submission;
    // The owner must have an account, as the pointer is dereferenced at once.
    submission["user"] = m_people.summaryOf(*m_accounts.withUuid(homework.owner));
    submission["is_owner"] = homework.owner == uuid;
    submission["is_liked"] = homework.likes.contains(uuid);
    submission["likes_count"] = homework.likes.size();
    // Tells whether the homework comes from the author of the work itself. It is 0 when the work
    // is gone.
    submission["is_author_work"] = int(work != m_artworks.works.end() && work->owner == homework.owner);
    return submission;
}

// Goes through the list twice, first for the featured ones and then for the rest, and keeps the
// latest first within both. From A, B, C, D with B and D featured comes B, D, A, C. The viewer
// does not widen the choice: even owners find only accepted homeworks here.
QJsonArray Homeworks::listOf(const std::function<bool(const Homework &)> &isMeant, const Account *viewer) const
{
    QJsonArray list;
    for (const bool areFeatured : {true, false}) {
        for (const Homework &homework : homeworks) {
            if (homework.isFeatured() == areFeatured && homework.submission["status"] == accepted && isMeant(homework))
                list += submissionFor(homework, viewer);
        }
    }
    return list;
}

void Homeworks::answerLists(PathServer &server)
{
    server.answer("GET /api/artwork/*/homeworks", [this](const Request &request) {
        const Account *viewer = m_accounts.ofOptional(request);
        const qint64 artworkId = m_artworks.find(request.ids.first(), viewer).id();
        return pageOf(listOf([=](const Homework &homework) { return homework.artworkId == artworkId; }, viewer),
                      request);
    });
    server.answer("GET /api/homework/user/*", [this](const Request &request) {
        const QString owner = request.ids.first();
        return pageOf(
            listOf([=](const Homework &homework) { return homework.owner == owner; }, m_accounts.ofOptional(request)),
            request);
    });
    server.answer("GET /api/artwork/*/homework/me", [this](const Request &request) {
        const Account *viewer = m_accounts.ofOptional(request);
        const qint64 artworkId = request.ids.first().toLongLong();
        for (const Homework &homework : std::as_const(homeworks)) {
            // The status is not looked at, so owners also get their pending or refused homework
            // here.
            if (viewer && homework.owner == viewer->uuid() && homework.artworkId == artworkId)
                return QJsonObject{{"homework", submissionFor(homework, viewer)}};
        }
        // Having no homework is a normal answer with a null, not a refusal.
        return QJsonObject{{"homework", QJsonValue()}};
    });
}

// A repeated submission changes the existing entry, which keeps its place in the list and its
// likes. The returned reference holds only until the list changes.
Homeworks::Homework &Homeworks::submit(const Account &account, qint64 artworkId, const QJsonObject &fields)
{
    auto homework = std::ranges::find_if(homeworks, [&](const Homework &homework) {
        return homework.owner == account.uuid() && homework.artworkId == artworkId;
    });
    if (homework == homeworks.end()) {
        const QString now = QDateTime::currentDateTimeUtc().toString(Qt::ISODateWithMs);
        homeworks.prepend({account.uuid(), artworkId,
                           QJsonObject{{"id", ++m_latestId}, {"artwork_id", artworkId}, {"created_at", now}}});
        // Prepending invalidates the iterator, so it has to be taken anew.
        homework = homeworks.begin();
    }
    QJsonObject &submission = homework->submission;
    // Removed before the new fields go in, so that the value of an earlier submission does not
    // linger when they bring none.
    submission.remove("task_id");
    change(submission, fields);
    // The cover, the count and the status are set after the fields, so values for them among the
    // fields have no effect.
    submission["cover_url"] = fields["images"][0]["url"];
    submission["image_count"] = fields["images"].toArray().size();
    // With reviews on, a changed homework becomes pending again, even if it had been accepted.
    submission["status"] = areReviewed ? pending : accepted;
    return *homework;
}

void Homeworks::answerOwners(PathServer &server)
{
    server.answer("POST /api/artwork/*/homeworks", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        const qint64 artworkId = m_artworks.find(request.ids.first(), &account).id();
        if (request.json()["images"].toArray().isEmpty())
            throw Refusal{400};
        const Homework &homework = submit(account, artworkId, request.json());
        // The author hears of a repeated submission as well, since nothing here tells it from a
        // first one.
        m_artworks.tell(m_artworks.find(request.ids.first(), &account), Notifications::homeworkSubmitted,
                        {{"homework_id", homework.id()}, {"content", request.json()["content"]}}, &account);
        return QJsonObject{{"homework", submissionFor(homework, &account)}};
    });
    server.answer("DELETE /api/homework/*", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        const Homework &homework = find(request);
        // Both the owner of the homework and the author of the work may delete it. The work is
        // looked up only if the account is not the homework's owner.
        if (homework.owner != account.uuid()
            && m_artworks.find(QString::number(homework.artworkId), &account).owner != account.uuid())
            throw Refusal{60301};
        // The id is copied into the lambda, because homework refers into the very list that is
        // being changed.
        homeworks.removeIf([id = homework.id()](const Homework &each) { return each.id() == id; });
        return QJsonObject();
    });
}

Homeworks::Homework &Homeworks::find(const Request &request)
{
    // Text that is no number becomes 0, which matches no id given out by submit, as those begin at
    // 701.
    const auto found = std::ranges::find(homeworks, request.ids.first().toLongLong(), &Homework::id);
    if (found == homeworks.end())
        throw Refusal{60300, "no such homework", 404};
    return *found;
}

void Homeworks::tellOwner(const Homework &homework, Notifications::Type type, const Account &sender) const
{
    m_artworks.tell(homework.owner, homework.artworkId, type, {{"homework_id", homework.id()}}, &sender);
}

void Homeworks::answerVisitors(PathServer &server)
{
    server.answer("POST /api/homework/*/like", [this](const Request &request) {
        Homework &homework = find(request);
        const Account &account = m_accounts.of(request);
        const bool isLiked = toggle(homework.likes, account.uuid());
        // Taking a like back sends no message.
        if (isLiked)
            tellOwner(homework, Notifications::homeworkLiked, account);
        return QJsonObject{{"liked", isLiked}, {"likes_count", homework.likes.size()}};
    });
    server.answer("POST /api/homework/*/feature", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        Homework &homework = find(request);
        const bool isFeatured = request.json()["featured"].toBool();
        // Featuring is up to the author of the work, not the owner of the homework.
        if (m_artworks.find(QString::number(homework.artworkId), &account).owner != account.uuid())
            throw Refusal{60301};
        const auto others = std::ranges::count_if(
            homeworks, [&](const Homework &each) { return each.artworkId == homework.artworkId && each.isFeatured(); });
        // With three featured for a work, a fourth is refused. Taking the mark away is possible at
        // any count.
        if (isFeatured && others >= mostFeatured)
            throw Refusal{60314};
        homework.submission["is_featured"] = int(isFeatured);
        if (isFeatured)
            tellOwner(homework, Notifications::homeworkFeatured, account);
        return QJsonObject();
    });
}

} // namespace standin
