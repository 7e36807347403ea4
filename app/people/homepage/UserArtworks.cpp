/*
 * Starts both lists anew when the trimmed keyword differs, and gathers the works' previews.
 */
#include "UserArtworks.h"

void UserArtworks::setKeyword(const QString &keyword)
{
    if (std::exchange(m_keyword, keyword.trimmed()) == m_keyword)
        return;
    emit keywordChanged();
    m_works.startOver();
    m_albums.startOver();
}

QStringList UserArtworks::covers() const
{
    QStringList covers;
    // A work without a preview adds an empty text.
    for (int row = 0; row < m_works.rowCount(); ++row)
        covers += m_works.item(row).previewUrl.value_or(QString());
    return covers;
}
