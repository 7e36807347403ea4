/*
 * Calculates where on a canvas the AI draws, checks the size of that region and puts its place
 * into words. placeAtAnchor makes a region from a word, while growRegionToMinimum and evenRegion
 * adapt a given one and use within to keep it on the canvas. placeName goes the other way: it
 * calls placeAtAnchor for the known anchors and looks for one that lands close to the region.
 */
#include "TargetRegion.h"

#include "components/texts/LanguageController.h"
#include "core/failure/TextKey.h"
#include "core/pictures/PngFile.h"

#include <QPainter>
#include <cmath>

/// Moves a region of a size that fits onto the canvas.
static QRect within(QSize canvas, QPoint corner, QSize size)
{
    // The inner max keeps the range of the clamp valid for a region wider than the canvas, which
    // then starts at 0.
    return {{std::clamp(corner.x(), 0, std::max(canvas.width() - size.width(), 0)),
             std::clamp(corner.y(), 0, std::max(canvas.height() - size.height(), 0))},
            size};
}

QRect placeAtAnchor(const QString &anchor, QSize wanted, QSize canvas)
{
    // With 40 x 40 wanted on a canvas of 100 x 80, right is 60 and bottom is 40, so the centred
    // region starts at (30, 20).
    const QSize size = wanted.expandedTo({1, 1}).boundedTo(canvas);
    const int right = canvas.width() - size.width();
    const int bottom = canvas.height() - size.height();
    QPoint corner(right / 2, bottom / 2);
    if (anchor == "top-left")
        corner = {0, 0};
    else if (anchor == "top-right")
        corner = {right, 0};
    else if (anchor == "bottom-left")
        corner = {0, bottom};
    else if (anchor == "bottom-right")
        corner = {right, bottom};
    return {corner, size};
}

QRect growRegionToMinimum(const QRect &region, QSize canvas)
{
    // One short side of the canvas is enough to leave the region as it is, in both directions.
    if (canvas.width() < shortestAiSide || canvas.height() < shortestAiSide)
        return region;
    const QSize size = region.size().expandedTo({shortestAiSide, shortestAiSide}).boundedTo(canvas);
    const auto corner = [](int start, int length, int wanted) {
        // Halved as a double, so that an odd difference is rounded: 11 cells from 50 grow to 32
        // from 50 - 10.5 = 39.5, which becomes 40.
        return int(std::lround(start + (length - wanted) / 2.0));
    };
    return within(
        canvas, {corner(region.x(), region.width(), size.width()), corner(region.y(), region.height(), size.height())},
        size);
}

// Drops an odd last column or row and keeps the corner: 45 x 33 becomes 44 x 32.
QRect evenRegion(const QRect &region, QSize canvas)
{
    constexpr int shortestEven = 16;
    const QSize size(region.width() / 2 * 2, region.height() / 2 * 2);
    // A side of 15 would shrink to 14, so such a region comes back unchanged, odd sides included.
    if (size.width() < shortestEven || size.height() < shortestEven)
        return region;
    return within(canvas, region.topLeft(), size);
}

QString checkGenerateRegion(const QRect &region)
{
    const auto tell = [&](const QString &textKey, int side) {
        return textKeyWith(textKey, {{"side", side}, {"w", region.width()}, {"h", region.height()}});
    };
    // The minimum comes first, so 20 x 300 is reported as too small.
    if (std::min(region.width(), region.height()) < shortestAiSide)
        return tell("voziruroErrGenerateMinRegion", shortestAiSide);
    if (std::max(region.width(), region.height()) > longestAiSide)
        return tell("voziruroErrGenerateMaxRegion", longestAiSide);
    return {};
}

static const QMap<QString, QString> &anchorNames()
{
    // Built at the first call and then reused. A QMap is sorted by key, which sets the order in
    // which placeName tries the anchors.
    static const QMap<QString, QString> names{{"bottom-left", "voziruroAnchorBottomLeft"},
                                              {"bottom-right", "voziruroAnchorBottomRight"},
                                              {"center", "voziruroAnchorCenter"},
                                              {"top-left", "voziruroAnchorTopLeft"},
                                              {"top-right", "voziruroAnchorTopRight"}};
    return names;
}

QString regionSummary(const LanguageController &language, const QRect &region, const QString &anchor)
{
    QVariantMap values{{"w", region.width()}, {"h", region.height()}};
    if (anchor.isEmpty())
        return language.translate("voziruroSummarySelection", values);
    // An unknown anchor is called the centre, which is where placeAtAnchor puts it.
    values["anchor"] = language.translate(anchorNames().value(anchor, "voziruroAnchorCenter"));
    return language.translate("voziruroSummaryAnchor", values);
}

QString placeName(const LanguageController &language, const QRect &region, QSize canvas)
{
    if (region.contains(QRect({}, canvas)))
        return language.translate("voziruroWholeCanvas");
    const auto isThere = [&](const QString &anchor) {
        // Take 45 x 33 at the bottom right of 100 x 80, so at (55, 47). Made even, it is 44 x 32
        // at the same corner, while the anchor now gives (56, 48): a distance of 2, which still
        // counts.
        const QPoint corner = placeAtAnchor(anchor, region.size(), canvas).topLeft();
        return (region.topLeft() - corner).manhattanLength() <= 2; // an even region may lie a bit beside it
    };
    const auto &names = anchorNames();
    const auto anchor = std::find_if(names.keyBegin(), names.keyEnd(), isThere);
    return language.translate(anchor == names.keyEnd() ? "voziruroSelectionLabel" : names[*anchor]);
}

QByteArray buildRegionMask(const QRect &region, QSize canvas, QSize padded)
{
    // The default QSize is -1 x -1, so without a padded size the mask is as large as the canvas.
    QImage mask(canvas.expandedTo(padded), QImage::Format_RGB888);
    mask.fill(Qt::black);
    // Clipped to the canvas, so the margin stays black. The painter is a temporary and ends with
    // this statement, before the image is read.
    QPainter(&mask).fillRect(region & QRect({0, 0}, canvas), Qt::white);
    return pngOf(mask);
}
