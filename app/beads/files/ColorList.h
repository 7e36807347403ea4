#pragma once

#include "beads/files/Table.h"
#include "patterns/colors/PixelColor.h"

/// The colours that a table lists, one in each row: a cell like "#FF0000" or "ff0000", and the first other cell as its
/// code, unless that only counts the rows. Rows without a colour, such as titles, are left out.
QList<PixelColor> colorsIn(const Table &table);
