#pragma once

#include "core/failure/Failure.h"

/// A bead task that cannot be carried out as asked.
class BeadTaskException : public Failure {
public:
    explicit BeadTaskException(const QString &message)
        : Failure("BeadTaskException(" + message + ")")
        , message(message)
    {
    }

    const QString message;
};
