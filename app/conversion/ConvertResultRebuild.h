#pragma once

#include "conversion/ImageConvertResult.h"

/// The same pattern with other cells: the palette keeps only what they use; counts and thumbnail follow. Cells outside
/// the subject become empty. Both lists need one entry for each cell, and the cells refer to the old palette.
ImageConvertResult rebuildConvertResult(const ImageConvertResult &previous, const QList<qint16> &cells,
                                        const QList<bool> &externalCells);
