#pragma once

#include "core/failure/TextKey.h"

#include <stdexcept>

/// Whatever can go wrong and reach the user. what() is for the log, textKey() names the text that a view shows.
class Failure : public std::runtime_error {
public:
    /// The values are those that the text names, as in {{"code", "A01"}}.
    explicit Failure(const QString &message, const QString &textKey = "commonLoadFailed",
                     const QVariantMap &values = {})
        : std::runtime_error(message.toStdString())
        , m_textKey(textKeyWith(textKey, values))
    {
    }

    const QString &textKey() const { return m_textKey; }
    /// Whether it says that something isn't there, or no longer. Each kind has a text of its own for that.
    bool isNotFound() const { return m_textKey.endsWith("NotFound"); }

private:
    QString m_textKey;
};
