/*
 * Carries one message in two forms: what() has it behind the class name, message has it bare.
 */
#pragma once

#include <QString>
#include <stdexcept>

/// Project data that cannot be read.
class PxaFormatException : public std::runtime_error {
public:
    explicit PxaFormatException(const QString &message)
        : std::runtime_error("PxaFormatException: " + message.toStdString())
        , message(message)
    {
    }

    const QString message;
};
