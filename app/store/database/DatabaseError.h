#pragma once

#include <QString>
#include <stdexcept>

class QSqlError;

/// Why the database refused something. textKey() names the text for the user; what() has the driver's own words
/// and the statement, for the log and for whoever helps.
class DatabaseError : public std::runtime_error {
public:
    explicit DatabaseError(const QString &message);
    DatabaseError(const QSqlError &error, const QString &statement);

    const QString &textKey() const { return m_textKey; }

private:
    QString m_textKey = "databaseFailed";
};
