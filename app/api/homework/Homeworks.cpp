/*
 * Fetches, submits, removes, features and likes what people have made after a work. Submitting,
 * removing and featuring tell listeners only once the server has answered, and only if this object
 * still exists by then. After submitting or removing, the work is fetched again for its count.
 * Likes go through Switches, which gets a way to ask for the present state.
 */
#include "Homeworks.h"

#include "api/artworks/Artworks.h"
#include "api/client/FetchPage.h"
#include "core/tasks/Attempt.h"

// The same path as for submitting, but reading it doesn't require a sign-in.
static constexpr Endpoint<1> ofArtwork{"/api/artwork/*/homeworks", Authentication::optional};
static constexpr Endpoint<1> submitting{"/api/artwork/*/homeworks"};
static constexpr Endpoint<1> own{"/api/artwork/*/homework/me", Authentication::optional};
static constexpr Endpoint<1> ofUser{"/api/homework/user/*", Authentication::optional};
static constexpr Endpoint<1> single{"/api/homework/*"};
static constexpr Endpoint<1> liking{"/api/homework/*/like"};
static constexpr Endpoint<1> featuring{"/api/homework/*/feature"};

Homeworks::Homeworks(HttpClient &client, Switches &switches, Artworks &artworks, QObject *parent)
    : ServerRecords(parent)
    , m_client(client)
    , m_switches(switches)
    , m_artworks(artworks)
{
}

QCoro::Task<ListPage<HomeworkSubmission>> Homeworks::fetchOfArtwork(qint64 artworkId, int page, int pageSize)
{
    return fetchPage<HomeworkSubmission>(m_client, ofArtwork.of({artworkId}), page, pageSize, {{"sort", "featured"}});
}

QCoro::Task<ListPage<HomeworkSubmission>> Homeworks::fetchOfUser(QString uuid, int page, int pageSize)
{
    return fetchPage<HomeworkSubmission>(m_client, ofUser.of({uuid}), page, pageSize);
}

QCoro::Task<std::optional<HomeworkSubmission>> Homeworks::fetchOwn(qint64 artworkId)
{
    // Anything but an object here means that there is no homework, which is not an error.
    const QJsonValue homework = (co_await m_client.getApi(own.of({artworkId})))["homework"];
    co_return homework.isObject() ? std::optional(readRecord<HomeworkSubmission>(homework.toObject())) : std::nullopt;
}

static QJsonObject bodyOf(const HomeworkSubmission &homework)
{
    QJsonObject body{
        {"content", homework.content.trimmed()},  {"images", FieldForm<QList<PhotoImage>>::write(homework.images)},
        {"spent_seconds", homework.spentSeconds}, {"total_beads", homework.totalBeads},
        {"brand_key", homework.brandKey},         {"brand_name", homework.brandName.trimmed()}};
    // A blank task id is left out of the body altogether.
    if (const QString taskId = homework.taskId.value_or(QString()); !taskId.trimmed().isEmpty())
        body["task_id"] = taskId;
    return body;
}

QCoro::Task<HomeworkSubmission> Homeworks::submit(HomeworkSubmission homework)
{
    const QPointer self(this);
    const QJsonObject answer = co_await m_client.postApi(submitting.of({homework.artworkId}), bodyOf(homework));
    // Thrown before any listener hears of a change.
    if (!answer["homework"].isObject())
        throw Failure("invalid homework response", "apiInvalidResponse");
    const QJsonObject values = answer["homework"].toObject();
    const auto submitted = readRecord<HomeworkSubmission>(values);
    if (self) {
        tellChange(submitted.id, values);
        // A homework sent with id 7 that comes back as 7 was replaced. One sent with 0 that comes
        // back as 8 is new, so lists have to take it in.
        if (submitted.id != homework.id)
            emit added();
        countAnew(homework.artworkId);
    }
    co_return submitted;
}

// Nobody waits for this, so submit and remove finish before the new count is there.
void Homeworks::countAnew(qint64 artworkId) { runAlone(attempt(m_artworks.fetchArtwork(artworkId))); }

QCoro::Task<> Homeworks::remove(HomeworkSubmission homework)
{
    const QPointer self(this);
    co_await m_client.remove(single.of({homework.id}));
    if (!self)
        co_return;
    emit removed(homework.id);
    countAnew(homework.artworkId);
}

QCoro::Task<> Homeworks::setFeatured(qint64 id, bool isFeatured)
{
    const QPointer self(this);
    co_await m_client.postApi(featuring.of({id}), QJsonObject{{"featured", isFeatured}});
    // The request calls it "featured", but the record reads "is_featured", so listeners get the
    // latter.
    if (self)
        tellChange(id, {{"is_featured", isFeatured}});
}

QCoro::Task<std::optional<Switches::State>> Homeworks::askFor(HomeworkSubmission homework)
{
    if (homework.user) { // one homework alone cannot be asked for
        // Looks only through the first 50 of that user.
        for (const HomeworkSubmission &present : (co_await fetchOfUser(homework.user->uuid, 1, 50)).items) {
            if (present.id == homework.id)
                co_return Switches::State{present.isLiked, present.likesCount};
        }
    }
    // Reached without a user, or when it isn't among those 50: the mark stays empty, and the count
    // is the one that was shown.
    co_return Switches::State{{}, homework.likesCount};
}

QCoro::Task<bool> Homeworks::toggleLike(HomeworkSubmission homework)
{
    // The lambda keeps its own copy of the homework, as it may run after this method has returned.
    return m_switches.turn({.path = liking.of({homework.id}),
                            .answerKey = "liked",
                            .countKey = "likes_count",
                            .ask = [=, this] { return askFor(homework); }},
                           {homework.isLiked, homework.likesCount}, tellMark(homework.id, "is_liked", "likes_count"));
}
