/*
 * Keeps the shown album in step with the shared Albums: changes are merged into it, and a removal
 * marks it as gone.
 */
#include "ShownAlbum.h"

#include "api/albums/Albums.h"

void ShownAlbum::classBegin()
{
    PageObject::classBegin();
    connect(&shared<Albums>(), &Albums::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        // Before the first fetch there is nothing to update.
        if (!m_album || id != m_id)
            return;
        updateRecord(*m_album, values);
        emit changed();
    });
    connect(&shared<Albums>(), &Albums::removed, this, [this](const QVariant &id) {
        // Once set it stays, even when another album is removed later.
        m_isGone |= id == m_id;
        emit changed();
    });
}

QCoro::Task<> ShownAlbum::fetchAlbum()
{
    const QPointer self(this);
    const AlbumSummary album = co_await shared<Albums>().fetchAlbum(m_id);
    if (!self)
        co_return;
    m_album = album;
    emit changed();
}
