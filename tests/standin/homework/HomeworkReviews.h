#pragma once

#include "standin/accounts/Administrators.h"
#include "standin/homework/Homeworks.h"

namespace standin {

/// How moderators look at what users have made after published works.
class HomeworkReviews {
public:
    HomeworkReviews(Administrators &administrators, Artworks &artworks, Homeworks &homeworks);
};

} // namespace standin
