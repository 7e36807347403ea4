#include "ResultBeads.h"

#include "beads/inventory/InventoryController.h"
#include "components/texts/LanguageController.h"
#include "conversion/ConvertedDocument.h"
#include "conversion/extractor/PixelArt.h"
#include "conversion/picture/PictureReader.h"
#include "core/failure/Failure.h"
#include "core/pictures/PngFile.h"
#include "core/tasks/InBackground.h"
#include "patterns/remapping/RemapDocument.h"

static PatternDocument makePattern(const QByteArray &picture, const ResultBeads &beads)
{
    if (beads.palette.isEmpty())
        throw Failure("there are no beads", "convertErrEmptyPalette");
    if (!PatternDocument::isPossibleSide(beads.size.width()) || !PatternDocument::isPossibleSide(beads.size.height()))
        throw Failure("the size is out of range", "convertErrSideRange");
    const ImageConvertResult art = beadPixelArt(readPicture(picture), beads.size, prepareTargetPalette(beads.palette),
                                                beads.algorithm, beads.mostColors);
    const PatternDocument pattern = documentFromConvertResult(art, {});
    return beads.mostColors > 0 ? limitDocumentColors(pattern, beads.mostColors, beads.algorithm) : pattern;
}

QCoro::Task<PatternDocument> patternFromResult(QByteArray picture, ResultBeads beads)
{
    return inBackground([=] { return makePattern(picture, beads); });
}

QCoro::Task<PatternDocument> newPatternFromResult(QByteArray picture, QSize size, QString name,
                                                  InventoryController &inventory, const LanguageController &language)
{
    const QString brandKey = inventory.activeBrand().key;
    const QString frameName = language.translate("animationRecorderFrameName", {{"index", 1}});
    const QString layerName = language.translate("editorLayerDefault");
    PatternDocument pattern = co_await patternFromResult(picture, {.size = size, .palette = inventory.activeColors()});
    pattern.name = name;
    pattern.frames[0].name = frameName;
    pattern.frames[0].layers[0].name = layerName;
    pattern.beadBrandKey = brandKey;
    pattern.paletteAdaptedAt = pattern.createdAt.toMSecsSinceEpoch();
    co_return pattern;
}

QByteArray cropImageToBox(const QByteArray &picture, const QRect &box)
{
    const QImage image = readPicture(picture);
    if (image.rect() == box)
        return picture;
    return pngOf(image.copy(box));
}
