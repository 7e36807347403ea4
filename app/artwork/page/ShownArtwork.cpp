/*
 * Fills the record that its base class shows with a work, and looks up the first album holding it.
 * fetch() starts both requests, take() stores the whole work, and signals of People and Albums
 * patch the author's details or the album in between.
 */
#include "ShownArtwork.h"

#include "api/albums/Albums.h"
#include "api/people/People.h"

void ShownArtwork::classBegin()
{
    ShownRecordOf::classBegin();
    followAuthor();
    followAlbums();
}

void ShownArtwork::setRecord(const QVariant &summary)
{
    if (!summary.canConvert<ArtworkSummary>())
        return;
    // Starts from an empty Artwork, so nothing of an earlier record remains in the fields that a
    // summary doesn't set.
    m_record.emplace();
    static_cast<ArtworkSummary &>(*m_record) = summary.value<ArtworkSummary>();
    emit changed();
}

void ShownArtwork::followAuthor()
{
    connect(&shared<People>(), &People::changed, this, [this](const QVariant &uuid, const QJsonObject &values) {
        if (!m_record || uuid != m_record->userUuid)
            return;
        m_record->updateAuthor(values);
        emit changed();
    });
}

void ShownArtwork::followAlbums()
{
    const Albums &albums = shared<Albums>();
    // Both signals may change which album comes first, so the lookup is repeated; a mere change of
    // the album's values is patched below.
    connect(&albums, &Albums::worksChanged, m_findingAlbum, &ChangeFollower::catchUp);
    connect(&albums, &Albums::removed, m_findingAlbum, &ChangeFollower::catchUp);
    connect(&albums, &Albums::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (!m_album || id != m_album->id)
            return;
        updateRecord(*m_album, values);
        emit albumChanged();
    });
}

QCoro::Task<Artwork> ShownArtwork::fetch()
{
    // Not awaited: the album arrives with its own signal and doesn't hold up the work.
    m_findingAlbum->catchUp();
    return shared<Artworks>().fetchArtwork(id());
}

void ShownArtwork::take(const Artwork &artwork)
{
    m_record = artwork;
    m_isComplete = true;
}

QCoro::Task<> ShownArtwork::findAlbum()
{
    const QPointer self(this);
    const QList<AlbumSummary> albums = co_await shared<Albums>().fetchOfArtwork(id());
    if (!self)
        co_return;
    m_album = albums.isEmpty() ? std::nullopt : std::optional(albums.first());
    emit albumChanged();
}
