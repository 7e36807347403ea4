#pragma once

#include "store/database/Connection.h"

/// To be raised with every change of the tables: files of this version are taken as they are.
constexpr int presentVersion = 21;

/// Gives a new file its tables and brings an older one up to date, completely or not at all.
void prepareSchema(Connection &connection);

/// Creates every table and index that is not there yet.
void createSchema(Connection &connection);

/// Takes a file from any older version to the present one; a new file has version 0.
void upgradeSchema(Connection &connection, int storedVersion);

/// Does nothing to a table that does not exist: it will be created whole.
void addColumnIfMissing(Connection &connection, const QString &table, const QString &column, const QString &definition);
