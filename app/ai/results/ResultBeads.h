#pragma once

#include "conversion/ConvertedDocument.h"
#include "patterns/colors/PaletteMatcher.h"
#include "patterns/document/PatternDocument.h"

#include <QCoro/QCoroTask>

class InventoryController;
class LanguageController;

/// How a picture of the AI becomes beads.
struct ResultBeads {
    /// Of the pattern. A picture of another size is made to fit.
    QSize size;
    /// The beads that it may have.
    QList<PixelColor> palette;
    PaletteMatchAlgorithm algorithm = PaletteMatchAlgorithm::ciede2000;
    /// The most colours, or 0 to leave that to us.
    int mostColors = 0;
    ConvertedNames names{};
};

/// Makes a pattern with one frame and one layer beside the caller. Its palette has the colours that it uses. Fails with
/// a Failure when the picture cannot be read.
[[nodiscard]] QCoro::Task<PatternDocument> patternFromResult(QByteArray picture, ResultBeads beads);

/// The same as a new pattern in the beads that the user works with. Opening it in the editor is left to do.
[[nodiscard]] QCoro::Task<PatternDocument> newPatternFromResult(QByteArray picture, QSize size, QString name,
                                                                InventoryController &inventory,
                                                                const LanguageController &language);

/// A part of a picture, as a PNG in its own pixels. What lies outside of it is transparent. Throws a Failure when it
/// cannot be read.
QByteArray cropImageToBox(const QByteArray &picture, const QRect &box);
