/*
 * Ties three loaded values to the shared Tips, and drops them when the work changes, as they
 * belong to the former.
 */
#include "ArtworkTips.h"

void ArtworkTips::classBegin()
{
    PageObject::classBegin();
    for (LoadedValue *value : {&m_info, &m_latest, &m_leaders})
        value->follow(shared<Tips>());
}

void ArtworkTips::setArtworkId(qint64 id)
{
    if (m_artworkId == id)
        return;
    m_artworkId = id;
    for (LoadedValue *value : {&m_info, &m_latest, &m_leaders})
        value->forget();
    emit artworkChanged();
}
