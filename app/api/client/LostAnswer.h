#pragma once

#include "api/client/ApiException.h"

/// Nobody knows then whether the server has done what it was asked.
inline bool isAnswerLost(const ApiException &error)
{
    return error.code() == -1 || (error.code() >= 500 && error.code() < 600) || error.textKey() == "apiInvalidResponse";
}
