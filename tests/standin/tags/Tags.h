#pragma once

#include "standin/artworks/Artworks.h"

namespace standin {

/// The tags that works have, with the number of those works.
class Tags {
public:
    Tags(PathServer &server, const Artworks &artworks);

    /// Those that the home page offers.
    QStringList preset{"猫咪", "森林", "星空", "花朵", "海边", "礼物"};
};

} // namespace standin
