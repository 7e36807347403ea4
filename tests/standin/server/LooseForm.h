#pragma once

#include "standin/server/Answer.h"

namespace standin {

/// The same answer as the server writes it at times: wrapped a second time, with ids as texts, and with "" or [] where
/// there is nothing in a list or an object.
Answer inLooseForm(const Answer &answer);

} // namespace standin
