/*
 * Fetches and changes community works on the server and tells listeners what came of it. A fetched
 * work passes through the change log of ServerRecords, so that older data does not undo what was
 * told while it was under way. Publishing, changing or losing a work sets off a new count of the
 * user's own. Likes and favourites share one path, in which Switches does the turning and asks
 * back here when the mark is in doubt.
 */
#include "Artworks.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/session/AuthNotifier.h"
#include "core/json/JsonText.h"
#include "core/tasks/Attempt.h"

static constexpr Endpoint<1> single{"/api/artwork/*", Authentication::optional};
static constexpr Endpoint<1> importFile{"/api/artwork/*/import"};
static constexpr Endpoint<1> blueprintFile{"/api/artwork/*/blueprint"};
static constexpr Endpoint<1> history{"/api/artwork/*/history"};
static constexpr Endpoint<1> ofUser{"/api/user-homepage/*/artworks", Authentication::optional};
static constexpr Endpoint<2> rollback{"/api/artwork/*/rollback/*"};

/// What a user can give a work and take back.
struct Artworks::Reaction {
    Endpoint<1> path;
    QString answerKey;
    QString countName;
    Mark ArtworkSummary::*mark;
    qint64 ArtworkSummary::*count;

    Switches::State in(const ArtworkSummary &artwork) const { return {artwork.*mark, artwork.*count}; }
};

Artworks::Artworks(HttpClient &client, Switches &switches, AuthNotifier &auth, QObject *parent)
    : ServerRecords(parent)
    , m_client(client)
    , m_switches(switches)
    , m_auth(auth)
    , m_myCounts([this] { return fetchMyCounts(); })
{
    // Counts and lists of the former user must not stay for the next one.
    connect(&auth, &AuthNotifier::userChanged, this, [this] {
        m_myCounts.forget();
        emit myWorksChanged();
    });
    // Connected to its own signals, so a work that askFor() finds gone is counted anew as well.
    connect(this, &Artworks::added, this, &Artworks::countAnew);
    connect(this, &Artworks::removed, this, &Artworks::countAnew);
}

QCoro::Task<ListPage<ArtworkSummary>> Artworks::fetchMyWorks(int page, int pageSize, ArtworkSearch search)
{
    const bool isPart = search.visibility != ArtworkVisibility::all;
    const Query query{{"visibility", isPart ? QVariant(nameOf(search.visibility)) : QVariant()},
                      {"keyword", unlessEmpty(search.keyword)},
                      {"sort", search.sort}};
    // Read before the wait: the works belong to whoever asked, even if another user signs in
    // meanwhile.
    const QString user = m_auth.uuid().toString();
    auto works = co_await fetchPage<ArtworkSummary>(m_client, ApiPath::artworkMine, page, pageSize, query);
    for (ArtworkSummary &work : works.items)
        work.userUuid = user; // the server need not repeat it
    co_return works;
}

QCoro::Task<ListPage<ArtworkSummary>> Artworks::fetchProfileWorks(RequestPath list, int page, int pageSize,
                                                                  QString keyword)
{
    return fetchPage<ArtworkSummary>(m_client, list, page, pageSize,
                                     {{"keyword", unlessEmpty(keyword)}, {"sort", "latest"}});
}

QCoro::Task<ListPage<ArtworkSummary>> Artworks::fetchOfUser(qint64 publicId, int page, int pageSize, QString keyword)
{
    return fetchPage<ArtworkSummary>(m_client, ofUser.of({publicId}), page, pageSize,
                                     {{"keyword", unlessEmpty(keyword)}});
}

QCoro::Task<ArtworkCounts> Artworks::fetchMyCounts()
{
    // With nobody signed in, all counts are 0 without a request.
    if (!m_auth.state().user)
        co_return {};
    // They are under way at the same time.
    const auto all = fetchMyWorks(1, 1);
    // Pages of one work suffice, since only the total is read; a missing one counts as 0.
    const auto publicWorks = fetchMyWorks(1, 1, {.visibility = ArtworkVisibility::public_});
    const auto privateWorks = fetchMyWorks(1, 1, {.visibility = ArtworkVisibility::private_});
    ArtworkCounts counts;
    counts.all = (co_await all).total.value_or(0);
    counts.publicWorks = (co_await publicWorks).total.value_or(0);
    counts.privateWorks = (co_await privateWorks).total.value_or(0);
    co_return counts;
}

void Artworks::countAnew() { runAlone(m_myCounts.catchUp()); }

/// It may be long, and no list needs it.
static QJsonObject withoutProject(QJsonObject values)
{
    values.remove("project_json");
    return values;
}

// Passes the answer or the failure on unchanged. On the way, if the code is isGone and somebody is
// signed in, it emits removed(), which also starts a new count.
template <class Answer> QCoro::Task<Answer> Artworks::askFor(qint64 id, QCoro::Task<Answer> request)
{
    // The object may be gone once the request ends.
    const QPointer self(this);
    try {
        co_return co_await request;
    } catch (const ApiException &error) {
        // Whoever is signed out does not see his own private works either.
        if (self && error.code() == isGone && m_auth.state().user)
            emit removed(id);
        throw;
    }
}

QCoro::Task<Artwork> Artworks::fetchArtwork(qint64 id)
{
    const QPointer self(this);
    // Marks the start before the request goes out; what is told from here on may be newer than the
    // answer.
    const qsizetype then = startAsking();
    const QJsonObject answer = foundIn(co_await askFor(id, m_client.getApi(single.of({id}))));
    Artwork artwork = readRecord<Artwork>(answer);
    if (self) {
        // If a like is told while the answer is under way, the answer may lack it. So it is laid
        // over both the returned record and the values that everybody hears.
        const QJsonObject later = toldSince(then, id);
        updateRecord(artwork, later);
        tellAnswer(id, withoutProject(withChanges(answer, later)), then);
    }
    co_return artwork;
}

QCoro::Task<ArtworkFileRef> Artworks::fetchArtworkImportFile(qint64 id)
{
    co_return readRecord<ArtworkFileRef>(co_await m_client.getApi(importFile.of({id})));
}

QCoro::Task<ArtworkFileRef> Artworks::fetchArtworkBlueprintFile(qint64 id)
{
    co_return readRecord<ArtworkFileRef>(co_await m_client.getApi(blueprintFile.of({id})));
}

/// The fields, and the project among them.
static QList<BodyPart> bodyOf(const QJsonObject &fields, const QByteArray &project)
{
    // Splices the project in as it is, without parsing it: {"title":"A"} loses its last brace and
    // becomes {"title":"A","project_json":...}. The comma needs a field before it.
    QByteArray start = writeJson(fields);
    if (project.isEmpty())
        return {{start}};
    start.chop(1); // the end of the object
    return {{start + ",\"project_json\":"}, {project}, {"}"}};
}

QCoro::Task<qint64> Artworks::publish(QJsonObject fields, QByteArray project)
{
    const QPointer self(this);
    const QJsonObject answer = co_await m_client.sendWritten("POST", ApiPath::artworkPublish, bodyOf(fields, project));
    if (self)
        emit added();
    co_return valueIn<qint64>(answer, "id");
}

QCoro::Task<> Artworks::update(qint64 id, QJsonObject fields, QByteArray project)
{
    const QPointer self(this);
    const QJsonObject answer =
        co_await askFor(id, m_client.sendWritten("PUT", single.of({id}), bodyOf(fields, project)));
    // The body is built already, so the server still gets null. But withChanges() passes over
    // nulls, and toldSince() would lose them.
    for (QJsonValueRef field : fields) {
        if (field.isNull())
            field = QString(); // else nobody would hear that it was emptied
    }
    if (self) {
        // Where the answer names a field, its value wins over the one that was sent.
        tellChange(id, withoutProject(withChanges(fields, answer)));
        countAnew();
    }
}

QCoro::Task<> Artworks::setPrivate(qint64 id, bool isPrivate)
{
    // Sends code 2 for private and 1 for normal; update() then tells everybody and counts anew.
    co_await update(id, {{"status", codeOf(isPrivate ? ArtworkStatus::private_ : ArtworkStatus::normal)}});
}

QCoro::Task<> Artworks::remove(qint64 id)
{
    const QPointer self(this);
    co_await m_client.remove(single.of({id}));
    if (self)
        emit removed(id);
}

QCoro::Task<QList<ArtworkVersion>> Artworks::fetchVersions(qint64 id)
{
    const QJsonObject answer = co_await m_client.getApi(history.of({id}));
    co_return readIntactRecords<ArtworkVersion>(answer["versions"].toArray());
}

QCoro::Task<int> Artworks::rollBack(qint64 id, int versionNo)
{
    const QPointer self(this);
    const QJsonObject answer = co_await m_client.postApi(rollback.of({id, versionNo}));
    // Fetching the work tells its restored fields to everybody; the caller does not wait for that.
    if (self)
        runAlone(attempt(fetchArtwork(id))); // so that all show it
    co_return valueIn<int>(answer, "versionNo");
}

bool Artworks::isOwn(const ArtworkSummary &artwork) const { return m_auth.isMe(artwork.userUuid); }

// The reaction is captured by reference and used after this has returned, so it must outlive the
// task; both callers pass a static one.
QCoro::Task<bool> Artworks::toggle(const Reaction &reaction, ArtworkSummary artwork)
{
    const qint64 id = artwork.id;
    // Reads mark and count from the server when Switches cannot rely on those shown.
    const auto ask = [=, this, &reaction]() -> QCoro::Task<std::optional<Switches::State>> {
        const QJsonObject answer = co_await askFor(id, m_client.getApi(single.of({id})));
        co_return reaction.in(readRecord<ArtworkSummary>(answer));
    };
    // Hears of the wish first and of the outcome later, and passes on the difference in likes
    // since the last time. From 10 a wish makes 11 and tells +1; if it fails, 10 tells -1, which
    // evens out.
    const auto tell = [=, this, &reaction, count = artwork.*reaction.count,
                       tell = tellMark(id, "is_" + reaction.answerKey, reaction.countName)](
                          const Switches::State &state, bool isWish) mutable {
        tell(state, isWish);
        // A state without a count leaves it as it was.
        const qint64 before = std::exchange(count, state.count.value_or(count));
        if (reaction.mark == &ArtworkSummary::isLiked && count != before)
            emit liked(artwork.userUuid, count - before);
    };
    return askFor(id,
                  m_switches.turn({.path = reaction.path.of({id}), .answerKey = reaction.answerKey, .ask = ask},
                                  reaction.in(artwork), tell));
}

QCoro::Task<bool> Artworks::toggleLike(ArtworkSummary artwork)
{
    static const Reaction like{
        {"/api/artwork/*/like"}, "liked", "likes_count", &ArtworkSummary::isLiked, &ArtworkSummary::likesCount};
    return toggle(like, artwork);
}

QCoro::Task<bool> Artworks::toggleFavorite(ArtworkSummary artwork)
{
    static const Reaction favorite{{"/api/artwork/*/favorite"},
                                   "favorited",
                                   "favorites_count",
                                   &ArtworkSummary::isFavorited,
                                   &ArtworkSummary::favoritesCount};
    return toggle(favorite, artwork);
}

void Artworks::like(const ArtworkSummary &artwork) { m_switches.press(toggleLike(artwork)); }

void Artworks::favorite(const ArtworkSummary &artwork) { m_switches.press(toggleFavorite(artwork)); }

void Artworks::tellCommentCount(qint64 id, qint64 count)
{
    // Told before the fetch starts. Told later, it would pass for newer than the answer and cover
    // the server's count.
    tellChange(id, {{"comments_count", count}});
    runAlone(attempt(fetchArtwork(id)));
}
