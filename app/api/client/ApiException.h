#pragma once

#include "core/failure/Failure.h"

/// Why a request failed: the server's code, the HTTP status of an unreadable answer, or -1 when none came.
class ApiException : public Failure {
public:
    ApiException(int code, const QString &textKey)
        : Failure(QString("ApiException(%1): %2").arg(code).arg(textKey), textKey)
        , m_code(code)
    {
    }

    int code() const { return m_code; }
    /// Whether the server has understood what it was asked, and not done it. Lower codes are those of the connection
    /// and of the session.
    bool isRefusal() const { return m_code >= 10000; }

private:
    int m_code;
};
