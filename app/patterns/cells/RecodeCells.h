#pragma once

#include "patterns/cells/LayerCells.h"

/// The same cells with other codes. newCode(code) is called once for each code, however many cells have it.
template <class NewCode> LayerCells recodeCells(const LayerCells &cells, NewCode newCode)
{
    LayerCells recoded;
    QList<LayerCells::Number> numbers{0};
    for (const QString &code : cells.texts())
        numbers += recoded.numberOf(newCode(code));
    recoded.editNumbers() = cells.numbers();
    for (const TilePosition position : cells.numbers().tiles()) {
        for (LayerCells::Number &number : recoded.editNumbers().edit(position).cells)
            number = numbers[number];
    }
    return recoded;
}
