/*
 * Checks a document before it is published and collects the findings. Size, frames and colors are
 * only looked at, while mendLayers() also clears cells, so the returned document may differ from
 * the one given. Errors come from the size and from a lack of frames; cleared cells are reported
 * as autoFix, and the rest are warnings.
 */
#include "PublishValidator.h"

#include <QJsonObject>
#include <QSet>

static void add(QList<PublishCheckIssue> &issues, IssueSeverity severity, const QString &textKey,
                const QJsonObject &values = {})
{
    issues += {severity, textKey, values};
}

static void addCount(QList<PublishCheckIssue> &issues, IssueSeverity severity, const QString &textKey, qsizetype count)
{
    if (count > 0)
        add(issues, severity, textKey, {{"count", count}});
}

static void checkSize(QList<PublishCheckIssue> &issues, int width, int height)
{
    constexpr int smallest = 8;
    constexpr int largest = 512;
    const QJsonObject size{{"width", width}, {"height", height}};
    const auto withLimit = [&](const QString &name, int limit) {
        QJsonObject values = size;
        values[name] = limit;
        return values;
    };
    // Ends here, or a width of 0 would be reported as too small as well.
    if (width <= 0 || height <= 0) {
        add(issues, IssueSeverity::error, "validateCanvasSizeInvalid", size);
        return;
    }
    // Both limits can be broken at once: 4 by 600 gives two findings, as 4 is below 8 and 600
    // above 512.
    if (std::min(width, height) < smallest)
        add(issues, IssueSeverity::error, "validateCanvasTooSmall", withLimit("min", smallest));
    if (std::max(width, height) > largest)
        add(issues, IssueSeverity::error, "validateCanvasTooLarge", withLimit("max", largest));
}

static void checkFrames(QList<PublishCheckIssue> &issues, const QList<PatternFrame> &frames)
{
    if (frames.isEmpty())
        add(issues, IssueSeverity::error, "validateNoFrames");
    QStringList empty;
    for (const PatternFrame &frame : frames) {
        if (frame.layers.isEmpty())
            empty += frame.name.isEmpty() ? frame.id : frame.name;
    }
    if (!empty.isEmpty())
        add(issues, IssueSeverity::warning, "validateEmptyFrames",
            {{"count", empty.size()}, {"names", empty.join(", ")}});
}

/// Leaves only the cells that the community can show.
static void mendLayers(QList<PublishCheckIssue> &issues, PatternDocument &document)
{
    QSet<QString> codes;
    for (const PixelColor &color : std::as_const(document.colors))
        codes.insert(color.code);
    qsizetype outside = 0;
    qsizetype unknown = 0;
    qsizetype emptyLayers = 0;
    qsizetype emptiedLayers = 0;
    for (PatternFrame &frame : document.frames) {
        for (PatternLayer &layer : frame.layers) {
            // The number of a cell is its index in this list. Entry 0 is put in front for the
            // empty cell, so with the texts A and B, number 2 asks for B.
            QList<bool> isKnown{false};
            // A document without colors has nothing to compare with, so each code passes.
            for (const QString &code : layer.pixels.texts())
                isKnown += codes.isEmpty() || codes.contains(code);
            // The canvas as the layer sees it: with an offset of 3 and a width of 10, the columns
            // -3 to 6 are visible.
            const QRect canvas(-layer.offsetX, -layer.offsetY, document.width, document.height);
            // A copy, because the loop clears cells of the layer while it visits, and the old
            // state is needed again below.
            const TileGrid<LayerCells::Number> before = layer.pixels.numbers();
            qsizetype left = 0;
            before.visit([&](int x, int y, LayerCells::Number number) {
                const bool isInside = canvas.contains(x, y);
                // A cell counts once: one with an unknown code outside the canvas is unknown, not
                // outside.
                left += isKnown[number] && isInside;
                unknown += !isKnown[number];
                outside += isKnown[number] && !isInside;
                if (!isKnown[number] || !isInside)
                    layer.pixels.editNumbers().set(x, y, 0);
            });
            emptyLayers += left == 0;
            // A layer that had cells and lost all of them counts here and among the empty ones.
            emptiedLayers += left == 0 && !before.isEmpty();
        }
    }
    addCount(issues, IssueSeverity::autoFix, "validateOobPixelsFixed", outside);
    addCount(issues, IssueSeverity::autoFix, "validateInvalidCodePixelsFixed", unknown);
    addCount(issues, IssueSeverity::warning, "validateEmptyLayers", emptyLayers);
    addCount(issues, IssueSeverity::warning, "validateInvisibleLayers", emptiedLayers);
}

static void checkColors(QList<PublishCheckIssue> &issues, const QList<PixelColor> &colors)
{
    if (colors.isEmpty())
        add(issues, IssueSeverity::warning, "validateEmptyColorGroup");
    QSet<QString> codes;
    for (const PixelColor &color : colors)
        codes.insert(color.code);
    // The codes A, A and B give 3 - 2 = 1.
    addCount(issues, IssueSeverity::warning, "validateDuplicateColorCodes", colors.size() - codes.size());
}

PublishCheckResult validateForPublish(PatternDocument document)
{
    QList<PublishCheckIssue> issues;
    checkSize(issues, document.width, document.height);
    checkFrames(issues, document.frames);
    mendLayers(issues, document);
    checkColors(issues, document.colors);
    return {issues, document};
}
