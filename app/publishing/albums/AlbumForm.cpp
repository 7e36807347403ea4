/*
 * Creates an album or changes an existing one with the same three fields. Whether m_album is valid
 * decides between the two, for the request as well as for the thanks.
 */
#include "AlbumForm.h"

#include "api/albums/Albums.h"

AlbumForm::AlbumForm(QObject *parent)
    : Form({textValue("title", required("albumFormNameRequired")), textValue("description"),
            choiceValue("isPublic", true)},
           parent)
{
}

void AlbumForm::setAlbum(const QVariant &album)
{
    m_album = album;
    // An undefined album leaves the fields at their defaults, so a new one begins as public.
    if (album.isValid())
        beginOwn(album.value<AlbumSummary>());
}

QCoro::Task<QVariant> AlbumForm::send()
{
    auto &albums = shared<Albums>();
    const bool isPublic = value("isPublic").toBool();
    const AlbumSummary album =
        co_await (m_album.isValid()
                      ? albums.update(m_album.value<AlbumSummary>().id, text("title"), text("description"), isPublic)
                      : albums.create(text("title"), text("description"), isPublic, this));
    // The album as the request returned it becomes the result of the form.
    co_return QVariant::fromValue(album);
}

QString AlbumForm::thanks(const QVariant &) const
{
    return m_album.isValid() ? "albumFormUpdated" : "albumFormCreated";
}
