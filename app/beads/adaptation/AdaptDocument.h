#pragma once

#include "patterns/colors/PaletteMatcher.h"
#include "patterns/document/PatternDocument.h"

// For patterns that the user has, when he changes to the beads of another brand: what he chose for a colour holds.
// RemapDocument.h is for new ones.

/// What became of one colour of the document.
struct ColorMappingRow {
    QString sourceCode;
    QRgb sourceColor = 0;
    QString targetCode;
    QRgb targetColor = 0;
    /// The user chose the target.
    bool manual = false;
};

struct AdaptationOptions {
    Q_GADGET
    FIELD(PaletteMatchAlgorithm, algorithm, PaletteMatchAlgorithm::ciede2000)
    /// Gives the cells of rare colours to the colours that stay.
    FIELD(bool, mergeRareColors)
    /// A colour with at most so many cells is rare.
    FIELD(int, rareThreshold, 3)
    /// What the user chose himself: codes of the target palette by codes of the document.
    QHash<QString, QString> manualChoices;
};

struct AdaptationResult {
    PatternDocument document;
    /// One for each colour of the original, the most used first.
    QList<ColorMappingRow> rows;
    int usedColorCount = 0;
    int mergedColorCount = 0;
    /// How many cells the merged colours had.
    int changedPixelCount = 0;
};

/// Paints a document in the colours of another bead colour system, which must have some. Cells that hold neither a
/// code of the document nor a colour stay as they are.
AdaptationResult adaptDocumentToColorSystem(const QString &brandKey, const PatternDocument &document,
                                            const QList<PixelColor> &target, const AdaptationOptions &options = {});
