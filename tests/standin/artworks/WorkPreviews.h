#pragma once

#include "standin/artworks/Artworks.h"

namespace standin {

/// What the covers of albums and collections show.
inline QJsonArray previewsOf(const QList<const Artworks::Work *> &works)
{
    QJsonArray previews;
    for (const Artworks::Work *work : works.mid(0, 3))
        previews += QJsonObject{{"id", work->id()}, {"preview_url", work->summary["preview_url"]}};
    return previews;
}

} // namespace standin
