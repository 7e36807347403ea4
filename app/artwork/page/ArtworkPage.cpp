/*
 * Keeps one work current for its page. A list's summary may fill it first, load() then fetches the
 * whole, and signals of the shared Artworks, People and Albums objects patch it or have it fetched
 * again. The album comes by a request and a signal of its own, so neither waits for the other.
 */
#include "ArtworkPage.h"

#include "api/albums/Albums.h"
#include "api/artworks/Artworks.h"
#include "api/people/People.h"
#include "core/tasks/Attempt.h"

void ArtworkPage::classBegin()
{
    PageObject::classBegin();
    followWork();
    followAuthor();
    followAlbums();
    connect(loading, &PageAction::changed, this, &ArtworkPage::changed);
}

void ArtworkPage::setSummary(const QVariant &summary)
{
    if (!summary.canConvert<ArtworkSummary>())
        return;
    // Assigns only the base part of m_artwork, so what a summary lacks keeps its value, and
    // m_isComplete stays as it is.
    static_cast<ArtworkSummary &>(m_artwork) = summary.value<ArtworkSummary>();
    m_isKnown = true;
}

bool ArtworkPage::isGone() const { return m_isRemoved || loading->failure() == "apiArtworkNotFound"; }

void ArtworkPage::followWork()
{
    const Artworks &artworks = shared<Artworks>();
    connect(&artworks, &Artworks::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (!m_isKnown || id != m_id)
            return;
        updateRecord(m_artwork, values);
        emit changed();
    });
    connect(&artworks, &Artworks::removed, this, [this](const QVariant &id) {
        if (id != m_id)
            return;
        m_isRemoved = true;
        emit changed();
    });
    connect(&artworks, &Artworks::myWorksChanged, this, [this] {
        m_isUpToDate = false;
        load();
    });
}

void ArtworkPage::followAuthor()
{
    connect(&shared<People>(), &People::changed, this, [this](const QVariant &uuid, const QJsonObject &values) {
        if (!m_artwork.author || uuid != m_artwork.author->uuid)
            return;
        updateRecord(*m_artwork.author, values);
        // These two marks are kept both in the work and in its author, so both places must change
        // together.
        m_artwork.isFollowed = m_artwork.author->isFollowed;
        m_artwork.isBlocked = m_artwork.author->isBlocked;
        emit changed();
    });
}

void ArtworkPage::followAlbums()
{
    const Albums &albums = shared<Albums>();
    // Whichever album has changed, the first one that holds this work may now be another, so it is
    // asked for again instead of patched.
    const auto findAnew = [this] { runAlone(attempt(findAlbum())); };
    connect(&albums, &Albums::worksChanged, this, findAnew);
    connect(&albums, &Albums::removed, this, findAnew);
    connect(&albums, &Albums::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (!m_album || id != m_album->id)
            return;
        updateRecord(*m_album, values);
        emit albumChanged();
    });
}

void ArtworkPage::load()
{
    // Numbers the loads so that only the latest is shown: when load 2 starts before load 1 has
    // answered, m_attempt is 2 and the answer to 1 is dropped.
    const int attempt = ++m_attempt;
    loading->runFor(
        attempt, [this] { return shared<Artworks>().fetchArtwork(m_id); },
        [=, this](const Artwork &artwork) {
            if (attempt == m_attempt)
                show(artwork);
        });
    // The :: is needed, as the local number hides the function of the same name.
    runAlone(::attempt(findAlbum()));
}

void ArtworkPage::show(const Artwork &artwork)
{
    m_artwork = artwork;
    if (m_artwork.author) { // a work tells more surely about its author than the author's record in it
        m_artwork.author->isFollowed = artwork.isFollowed;
        m_artwork.author->isBlocked = artwork.isBlocked;
    }
    m_isKnown = m_isComplete = m_isUpToDate = true;
    emit changed();
}

QCoro::Task<> ArtworkPage::findAlbum()
{
    // The page may be destroyed while the answer is awaited, so no member may be touched before
    // this pointer is checked.
    const QPointer self(this);
    const QList<AlbumSummary> albums = co_await shared<Albums>().fetchOfArtwork(m_id);
    if (!self)
        co_return;
    m_album = albums.isEmpty() ? std::nullopt : std::optional(albums.first());
    emit albumChanged();
}
