#include "AlbumForm.h"

#include "api/albums/Albums.h"

bool AlbumForm::isChanged() const
{
    const auto before = m_album.value<AlbumSummary>();
    return title() != before.title.trimmed() || m_isPublic != before.isPublic
        || description() != before.description.value_or("").trimmed();
}

QCoro::Task<AlbumSummary> AlbumForm::send()
{
    auto &albums = shared<Albums>();
    return m_album.isValid() ? albums.update(m_album.value<AlbumSummary>().id, title(), description(), m_isPublic)
                             : albums.create(title(), description(), m_isPublic);
}

void AlbumForm::save()
{
    saving->run([this] { return send(); },
                [this](const AlbumSummary &album) {
                    forget();
                    tell(m_album.isValid() ? "albumFormUpdated" : "albumFormCreated");
                    emit saved(album);
                });
}
