/*
 * Wraps a converted pattern in a new document with one frame and one layer. The palette becomes
 * the document's colours, and the cells go into the layer under the numbers that it gives to the
 * colour codes. A picture that shows a pattern already passes through the converter first and then
 * takes the same way.
 */
#include "ConvertedDocument.h"

#include "conversion/engine/ImageConverter.h"
#include "patterns/document/DocumentIds.h"

static LayerCells layerCellsOf(const ImageConvertResult &result)
{
    LayerCells cells;
    // The cells refer to places in the palette, the layer to its own numbers. Asking once for each
    // colour leaves a mere index for each cell.
    QList<LayerCells::Number> numbers;
    for (const PixelColor &entry : result.palette)
        numbers += cells.numberOf(entry.code);
    for (int y = 0, place = 0; y < result.height; ++y) {
        for (int x = 0; x < result.width; ++x, ++place) {
            if (const int color = result.cells[place]; color >= 0)
                cells.editNumbers().set(x, y, numbers[color]);
        }
    }
    return cells;
}

PatternDocument documentFromConvertResult(const ImageConvertResult &result, const ConvertedNames &names)
{
    // Taken once, so that the document and its frame bear the same time.
    const QDateTime now = QDateTime::currentDateTime();
    PatternDocument document{.id = newId(),
                             .name = names.document,
                             .width = result.width,
                             .height = result.height,
                             .colors = result.palette,
                             .createdAt = now,
                             .updatedAt = now};
    if (!result.thumbnail.isEmpty())
        document.thumbnail = QString::fromLatin1(result.thumbnail.toBase64());
    document.frames += PatternFrame{.id = newId(), .name = names.frame, .createdAt = now};
    document.frames.last().layers += PatternLayer{.id = newId(), .name = names.layer, .pixels = layerCellsOf(result)};
    return document;
}

PatternDocument documentFromPatternPicture(const QByteArray &picture, QSize cells, const ConvertedNames &names)
{
    // Levels that lie 1 apart keep even the closest colours separate, and the limit is the most
    // that a document takes.
    const ImageConvertRequest everyColor{.imageBytes = picture,
                                         .target = cells,
                                         .sourceColorLimit = PatternDocument::mostColors,
                                         .sourceColorSimilarityThreshold = 1};
    return documentFromConvertResult(convertImageToPattern(everyColor), names);
}
