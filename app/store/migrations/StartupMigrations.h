#pragma once

#include "store/database/Database.h"

/// Makes the database ready for use: call it before the first access; later calls are cheap.
/// Data that older versions stored wrongly is repaired here, after the opening, and never where it is read.
[[nodiscard]] QCoro::Task<> runStartupMigrations(Database &database);
