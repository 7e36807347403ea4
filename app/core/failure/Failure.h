#pragma once

#include <QString>
#include <stdexcept>

/// Whatever can go wrong and reach the user. what() is for the log, textKey() names the text that a view shows.
class Failure : public std::runtime_error {
public:
    explicit Failure(const QString &message, const QString &textKey = "commonLoadFailed")
        : std::runtime_error(message.toStdString())
        , m_textKey(textKey)
    {
    }

    const QString &textKey() const { return m_textKey; }

private:
    QString m_textKey;
};
