#pragma once

#include "standin/accounts/Accounts.h"

namespace standin {

/// What users change about themselves: profile, e-mail address and worn title.
class Profiles {
public:
    Profiles(PathServer &server, Accounts &accounts);

    /// Fields that may not change now, such as "nickname".
    QStringList lockedFields;

private:
    void answerTitles(PathServer &server, Accounts &accounts);
};

} // namespace standin
