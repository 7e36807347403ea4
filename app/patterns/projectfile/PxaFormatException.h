#pragma once

#include "core/failure/Failure.h"

/// Project data that cannot be read.
class PxaFormatException : public Failure {
public:
    explicit PxaFormatException(const QString &message)
        : Failure("PxaFormatException: " + message)
        , message(message)
    {
    }

    const QString message;
};
