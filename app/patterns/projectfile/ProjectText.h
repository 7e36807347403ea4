#pragma once

#include "patterns/cells/LayerCells.h"

#include <QJsonObject>

/// The JSON of a project, whose painted cells were read apart as they are nearly all of it. In their place, under
/// "pixels", stands their number in the list.
struct ProjectText {
    QJsonObject json;
    QList<LayerCells> cells;
};

/// Throws JsonError, or RecordError for more than a project can hold.
ProjectText readProjectText(QByteArrayView json);
