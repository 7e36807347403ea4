#pragma once

#include "api/client/ApiErrorText.h"
#include "api/client/ApiException.h"

/// Why the server refused a secret, without its own words: these may quote that, and failures end in the log.
inline ApiException withoutWords(const ApiException &error)
{
    const bool hasOurText =
        apiErrorTextKey(error.code()) != "apiUnknownError" || error.textKey() == "apiInvalidResponse";
    return hasOurText ? error : ApiException(error.code(), "apiUnknownError");
}
