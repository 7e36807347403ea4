#pragma once

#include "patterns/document/PatternDocument.h"

#include <QVariantMap>

// Documents as the rows of the tables documents, animation_frames and layers: values by the names of their columns, an
// invalid one for NULL. The cloud and the backups hold the same rows. Reading throws RecordError when a required
// column is missing or a value is of the wrong kind.

QVariantMap documentToRow(const PatternDocument &document);
PatternDocument readDocumentRow(const QVariantMap &row, const QList<PatternFrame> &frames = {});

QVariantMap frameToRow(const PatternFrame &frame, const QString &documentId);
PatternFrame readFrameRow(const QVariantMap &row, const QList<PatternLayer> &layers = {});

/// "pixels" is the JSON as a QByteArray, and nearly all of the work. Layers may be written and read in several threads.
QVariantMap layerToRow(const PatternLayer &layer, const QString &frameId);
PatternLayer readLayerRow(const QVariantMap &row);
