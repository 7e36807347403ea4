#pragma once

#include "patterns/document/PatternDocument.h"

#include <QImage>

/// What every exported picture is made of: the first frame of a pattern, all visible layers in one.
struct ExportSource {
    QString name;
    QList<PixelColor> colors;
    /// A pixel for each cell, transparent where none is painted.
    QImage cells;
    /// What the cells name their colours by.
    LayerCells codes;

    QSize size() const { return cells.size(); }
};

/// Nothing when no cell of the pattern can be seen.
std::optional<ExportSource> exportSourceOf(const PatternDocument &document);

/// The pattern as it looks from behind.
ExportSource mirrored(const ExportSource &source);
