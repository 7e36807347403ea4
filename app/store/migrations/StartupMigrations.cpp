#include "StartupMigrations.h"

QCoro::Task<> runStartupMigrations(Database &database) { return database.initialize(); }
