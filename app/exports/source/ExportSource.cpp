/*
 * Makes the flat picture and codes of a document's first frame, or nothing if every pixel is
 * transparent, and can flip both from left to right.
 */
#include "ExportSource.h"

#include "patterns/rendering/FramePicture.h"

static bool isEmpty(const QImage &cells)
{
    for (int y = 0; y < cells.height(); ++y) {
        // Needs an image with 32 bits for each pixel.
        const auto line = reinterpret_cast<const QRgb *>(cells.constScanLine(y));
        if (std::any_of(line, line + cells.width(), [](QRgb cell) { return qAlpha(cell) > 0; }))
            return false;
    }
    return true;
}

std::optional<ExportSource> exportSourceOf(const PatternDocument &document)
{
    const QImage cells = renderFirstFrame(document);
    if (isEmpty(cells))
        return std::nullopt;
    return ExportSource{document.name, document.colors, cells, flattenFirstFrame(document)};
}

ExportSource mirrored(const ExportSource &source)
{
    ExportSource mirror{source.name, source.colors, source.cells.mirrored(true, false), {}};
    // Codes must move along with their pixels: in a width of 10, x = 0 becomes 9.
    source.codes.visit(
        [&](int x, int y, const QString &code) { mirror.codes.set(source.cells.width() - 1 - x, y, code); });
    return mirror;
}
