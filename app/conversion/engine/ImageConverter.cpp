/*
 * Turns the bytes of a picture into a pattern, step by step. The picture is shrunk to one pixel
 * for each cell, a palette is drawn from the small picture, and each pixel is mapped to a place in
 * it. Then the colours that no cell has taken are dropped and the rest get their codes.
 */
#include "ImageConverter.h"

#include "conversion/ConvertResultRebuild.h"
#include "conversion/engine/PaletteMapping.h"
#include "conversion/engine/PictureColors.h"
#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PictureReader.h"
#include "core/failure/Failure.h"
#include "patterns/colors/HexColor.h"

static void check(const ImageConvertRequest &request)
{
    // QSize counts as empty as soon as one side is zero or less.
    if (request.target.isEmpty())
        throw Failure("a pattern needs at least one cell");
    if (request.sourceColorLimit < 0)
        throw Failure("the limit of colours is negative");
}

static QList<QRgb> paletteFor(const QImage &picture, const ImageConvertRequest &request, const Progress &progress)
{
    const bool isAdaptive = request.paletteMode == ImagePaletteMode::adaptive;
    const int most = PatternDocument::mostColors;
    // Both ways stop at the number of colours that a document can hold. The adaptive one also gets
    // at least 2, whatever was asked for.
    const QList<QRgb> palette = isAdaptive
        ? buildAdaptivePalette(picture, std::clamp(request.adaptiveColorCount, 2, most), progress)
        : extractSourcePalette(picture, std::min(request.sourceColorLimit, most),
                               request.sourceColorSimilarityThreshold);
    // Without a colour the mapping would have nothing to choose from.
    if (palette.isEmpty())
        throw Failure(isAdaptive ? "Failed to extract adaptive palette" : "Failed to extract source palette");
    return palette;
}

ImageConvertResult convertImageToPattern(const ImageConvertRequest &request, const Progress &progress)
{
    check(request);
    progress.reach(0);
    const QImage picture = resizeByArea(readPicture(request.imageBytes, request.target), request.target);
    const QList<QRgb> colors = paletteFor(picture, request, progress.part(0.4, 0.7));
    const PaletteTable table(colors, request.colorDistanceMethod);
    const QList<qint16> cells = mapToPalette(picture, table, request.algorithm, progress.part(0.7, 1));

    // Holds all candidates, still without codes: some may go unused, and codes given now would
    // leave gaps.
    ImageConvertResult whole{.width = picture.width(), .height = picture.height()};
    for (const QRgb color : colors)
        whole.palette += {QString(), hexOf(color)};
    // The rebuild wants an entry for each cell, so none is marked as outside. The list is emptied
    // afterwards, since nobody has looked for a subject.
    ImageConvertResult result = rebuildConvertResult(whole, cells, QList<bool>(cells.size(), false));
    result.externalCells.clear();
    // Two digits at least: place 0 becomes P01, place 99 becomes P100.
    for (qsizetype place = 0; place < result.palette.size(); ++place)
        result.palette[place].code = QString("P%1").arg(place + 1, 2, 10, QChar('0'));
    return result;
}
