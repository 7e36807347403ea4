#pragma once

#include "beads/files/Table.h"

/// The rows of a text whose cells stand apart by tabs, semicolons or commas, whichever parts most of its lines.
Table tableOfText(const QString &text);
