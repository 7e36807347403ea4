#pragma once

#include "core/failure/Failure.h"

class QSqlError;

/// Why the database refused something, in the driver's own words and with the statement.
class DatabaseError : public Failure {
public:
    explicit DatabaseError(const QString &message);
    DatabaseError(const QSqlError &error, const QString &statement);
};
