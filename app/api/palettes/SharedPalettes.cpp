/*
 * Fetches shared palettes and carries out what users do with them, while keeping the loaded ones
 * up to date. Each id has one LoadedValue in m_palettes, which loads through fetchPalette. Changes
 * told here or by People reach these values through updateLoaded, and another user makes them all
 * forget what they hold. An answer may be older than a change told while it was under way, so
 * fetchPalette applies such changes on top of it.
 */
#include "SharedPalettes.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/people/People.h"
#include "api/session/AuthNotifier.h"

static constexpr Endpoint<1> single{"/api/color-group/*", Authentication::optional};
static constexpr Endpoint<1> liking{"/api/color-group/*/like"};
static constexpr Endpoint<1> sharing{"/api/color-group/*/share"};
static constexpr Endpoint<1> unsharing{"/api/color-group/*/unshare"};

/// The review of a palette is over.
static constexpr int reviewed = 2;

static void updateAuthor(SharedPalette &palette, const QString &uuid, const QJsonObject &values)
{
    if (palette.author && palette.author->uuid == uuid)
        updateRecord(*palette.author, values);
}

SharedPalettes::SharedPalettes(HttpClient &client, Switches &switches, const AuthNotifier &auth, const People &people,
                               QObject *parent)
    : ServerRecords(parent)
    , m_client(client)
    , m_switches(switches)
    , m_people(people)
{
    // The signal comes from this object itself: takeDown and relist tell a change by id, and it
    // reaches the loaded palettes here.
    connect(this, &SharedPalettes::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        updateLoaded([&](SharedPalette &palette) {
            if (palette.id == id)
                updateRecord(palette, values);
        });
    });
    // People knows users by uuid, so one change may concern the authors of several palettes.
    connect(&people, &People::changed, this, [this](const QVariant &uuid, const QJsonObject &values) {
        updateLoaded([&](SharedPalette &palette) { updateAuthor(palette, uuid.toString(), values); });
    });
    connect(&auth, &AuthNotifier::userChanged, this, [this] {
        for (LoadedValue *palette : m_palettes.values()) // views may ask for more meanwhile
            palette->forget(); // it tells what the user has to do with it
    });
}

void SharedPalettes::updateLoaded(const std::function<void(SharedPalette &)> &change)
{
    for (LoadedValue *palette : m_palettes.values())
        palette->update(change);
}

QCoro::Task<ListPage<SharedPalette>> SharedPalettes::fetchPlaza(int page, int pageSize)
{
    return fetchPage<SharedPalette>(m_client, ApiPath::colorGroupShared, page, pageSize);
}

QCoro::Task<ListPage<SharedPalette>> SharedPalettes::fetchMine(int page, int pageSize)
{
    return fetchPage<SharedPalette>(m_client, ApiPath::colorGroupMine, page, pageSize);
}

LoadedValue *SharedPalettes::palette(qint64 id)
{
    // The reference points into the hash and is null for a new id. Nothing may be inserted into
    // m_palettes until the pointer is set, as growth would leave the reference dangling.
    LoadedValue *&palette = m_palettes[id];
    if (!palette)
        palette = new LoadedValue([this, id] { return fetchPalette(id); }, this);
    return palette;
}

QCoro::Task<SharedPalette> SharedPalettes::fetchPalette(qint64 id)
{
    const QPointer self(this);
    // Both counts are taken before the request. If a palette is liked while the answer is under
    // way, toldSince still finds that change, and the older answer does not undo it.
    const qsizetype then = timesTold();
    const qsizetype thenOfPeople = m_people.timesTold();
    auto palette = readRecord<SharedPalette>(foundIn(co_await m_client.getApi(single.of({id}))));
    // This object may be gone after the wait. The palette is then answered as the server sent it.
    if (self) {
        updateRecord(palette, toldSince(then, id));
        // A copy, so that the uuid passed on stays as it is while the palette's own author is
        // being changed.
        if (const auto author = palette.author)
            updateAuthor(palette, author->uuid, m_people.toldSince(thenOfPeople, author->uuid));
    }
    co_return palette;
}

QCoro::Task<SharedPalette> SharedPalettes::importPalette(qint64 id)
{
    const QJsonObject answer = co_await m_client.postApi(ApiPath::colorGroupImport, {{"id", id}});
    co_return readRecord<SharedPalette>(answer);
}

void SharedPalettes::like(const SharedPalette &palette)
{
    // The turn starts from the mark and the count that the view shows, not from a loaded copy.
    m_switches.press(m_switches.turn({.path = liking.of({palette.id}), .answerKey = "liked"},
                                     {palette.isLiked, palette.likeCount},
                                     tellMark(palette.id, "is_liked", "like_count")));
}

QCoro::Task<> SharedPalettes::takeDown(qint64 id)
{
    const QPointer self(this);
    co_await m_client.postApi(unsharing.of({id}));
    if (!self)
        co_return;
    // Told after the request has succeeded: if it throws, loaded palettes stay shared and the
    // plaza is not announced as changed.
    tellChange(id, {{"is_shared", false}});
    emit plazaChanged();
}

QCoro::Task<bool> SharedPalettes::relist(qint64 id)
{
    const QPointer self(this);
    const QJsonObject answer = co_await m_client.postApi(sharing.of({id}));
    // An answer without a stage counts as reviewed: nothing gives 2 == 2, so it is listed, while a
    // stage of 1 is not.
    const bool isListed = valueIn(answer, "reviewStage", reviewed) == reviewed;
    if (self) {
        // A palette that still waits for its review keeps its old mark in the loaded values.
        if (isListed)
            tellChange(id, {{"is_shared", true}});
        emit plazaChanged();
    }
    co_return isListed;
}
