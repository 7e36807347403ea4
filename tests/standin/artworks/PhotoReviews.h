#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/artworks/Artworks.h"

namespace standin {

/// How moderators look at the photos of real beads that authors have put to their works.
class PhotoReviews {
public:
    PhotoReviews(Administrators &administrators, Accounts &accounts, Artworks &artworks);
};

} // namespace standin
