#pragma once

#include <QString>
#include <stdexcept>

/// A bead task that cannot be carried out as asked.
class BeadTaskException : public std::runtime_error {
public:
    explicit BeadTaskException(const QString &message)
        : std::runtime_error("BeadTaskException(" + message.toStdString() + ")")
        , message(message)
    {
    }

    const QString message;
};
