#pragma once

#include "components/navigation/Route.h"

#include <QList>

/// The top-level sections, in the order of their index.
QList<Route> sectionRoutes();

/// The pages that cover the whole window.
QList<Route> pageRoutes();
