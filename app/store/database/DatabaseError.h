#pragma once

#include "core/failure/Failure.h"

class QSqlError;

/// Why the database refused something, in the driver's own words and with the statement.
class DatabaseError : public Failure {
public:
    static constexpr auto damaged = "databaseDamaged";

    explicit DatabaseError(const QString &message, const QString &textKey = "databaseFailed");
    DatabaseError(const QSqlError &error, const QString &statement);

    /// Whether the file itself is broken.
    bool isDamage() const { return textKey() == damaged; }
};
