#pragma once

#include "core/failure/Failure.h"

/// A picture that cannot become a pattern as asked.
class PixelConvertException : public Failure {
public:
    explicit PixelConvertException(const QString &message, const QString &textKey = "convertErrDecode")
        : Failure("PixelConvertException: " + message, textKey)
        , message(message)
    {
    }

    const QString message;
};
