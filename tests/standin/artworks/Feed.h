#pragma once

#include "standin/artworks/Artworks.h"

namespace standin {

/// The works of all, as people look through them.
class Feed {
public:
    Feed(PathServer &server, Accounts &accounts, const People &people, const Artworks &artworks);
};

} // namespace standin
