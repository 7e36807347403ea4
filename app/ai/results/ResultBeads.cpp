/*
 * Makes bead patterns out of the pictures of the AI. Both ways to a pattern end in makePattern,
 * which works in the background: it checks the wishes, reads the picture, matches it to the
 * palette and builds the document.
 */
#include "ResultBeads.h"

#include "beads/inventory/InventoryController.h"
#include "components/texts/PatternNames.h"
#include "conversion/extractor/PixelArt.h"
#include "conversion/picture/PictureReader.h"
#include "core/failure/Failure.h"
#include "core/pictures/PngFile.h"
#include "core/tasks/InBackground.h"
#include "patterns/remapping/RemapDocument.h"

static PatternDocument makePattern(const QByteArray &picture, const ResultBeads &beads)
{
    // The cheap checks come before the picture is read, and each has its own text for the user.
    if (beads.palette.isEmpty())
        throw Failure("there are no beads", "convertErrEmptyPalette");
    if (!PatternDocument::isPossibleSide(beads.size.width()) || !PatternDocument::isPossibleSide(beads.size.height()))
        throw Failure("the size is out of range", "convertErrSideRange");
    const ImageConvertResult art = beadPixelArt(readPicture(picture), beads.size, prepareTargetPalette(beads.palette),
                                                beads.algorithm, beads.mostColors);
    const PatternDocument pattern = documentFromConvertResult(art, beads.names);
    // The limit is applied to the finished document once more. With 0 the pattern stays as it was
    // converted.
    return beads.mostColors > 0 ? limitDocumentColors(pattern, beads.mostColors, beads.algorithm) : pattern;
}

QCoro::Task<PatternDocument> patternFromResult(QByteArray picture, ResultBeads beads)
{
    // Captured by value, since the work must not depend on what the caller keeps.
    return inBackground([=] { return makePattern(picture, beads); });
}

QCoro::Task<PatternDocument> newPatternFromResult(QByteArray picture, QSize size, QString name,
                                                  InventoryController &inventory, const LanguageController &language)
{
    // Read before the co_await, together with the colours: if the user changes the brand
    // meanwhile, the pattern still notes the one that its beads come from.
    const QString brandKey = inventory.activeBrand().key;
    const ResultBeads beads{.size = size, .palette = inventory.activeColors(), .names = patternNames(language, name)};
    PatternDocument pattern = co_await patternFromResult(picture, beads);
    pattern.noteBeads(brandKey);
    co_return pattern;
}

QByteArray cropImageToBox(const QByteArray &picture, const QRect &box)
{
    const QImage image = readPicture(picture);
    // The whole picture goes back byte for byte, without being encoded again.
    if (image.rect() == box)
        return picture;
    return pngOf(image.copy(box));
}
