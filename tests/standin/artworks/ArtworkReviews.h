#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/artworks/Artworks.h"

namespace standin {

/// How moderators look at works, decide on them and tag them.
class ArtworkReviews {
public:
    ArtworkReviews(Administrators &administrators, Artworks &artworks);

private:
    void answerDecisions(Administrators &administrators);
    void answerTags(Administrators &administrators);

    QJsonObject recordFor(const Artworks::Work &work) const;
    Artworks::Work &find(const Request &request);

    Artworks &m_artworks;
};

} // namespace standin
