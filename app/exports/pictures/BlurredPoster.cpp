/*
 * Composes a poster from back to front: a blurred backdrop in the pattern's colours, a soft
 * shadow, a white outline and the sharp motif. The motif is the pattern without its edge
 * background where that could be removed, and its alpha values decide the shape of both outline
 * and shadow. Backdrop and shadow are painted on smaller images with a correspondingly smaller
 * blur and enlarged afterwards. Lengths are derived from the poster's size, so a small preview and
 * a large file look alike.
 */
#include "BlurredPoster.h"

#include "components/surfaces/GaussianBlur.h"
#include "exports/pictures/EdgeBackground.h"

#include <QPainter>
#include <QPainterPath>
#include <cmath>
#include <span>

static QRectF centeredIn(QSizeF area, QSizeF size)
{
    return {QPointF((area.width() - size.width()) / 2, (area.height() - size.height()) / 2), size};
}

// Views the row in place, without a copy: the image needs 32 bits per pixel and must outlive the
// span.
static std::span<const QRgb> lineOf(const QImage &cells, int y)
{
    return {reinterpret_cast<const QRgb *>(cells.constScanLine(y)), size_t(cells.width())};
}

/// The colour that most cells have, if any has one.
static std::optional<QColor> mainColor(const QImage &cells, bool withBlackAndWhite)
{
    QHash<QRgb, int> counts;
    for (int y = 0; y < cells.height(); ++y) {
        for (const QRgb cell : lineOf(cells, y)) {
            const auto [darkest, brightest] = std::minmax({qRed(cell), qGreen(cell), qBlue(cell)});
            // Nearly black cells (no channel above 27) and nearly white ones (all channels above
            // 242) count only on request. Forcing the alpha to 255 in the key lets cells that
            // differ only in alpha count as one colour.
            if (qAlpha(cell) >= 36 && (withBlackAndWhite || (brightest > 27 && darkest <= 242)))
                ++counts[cell | 0xFF000000];
        }
    }
    const auto most = std::max_element(counts.cbegin(), counts.cend());
    return most == counts.cend() ? std::nullopt : std::optional(QColor(most.key()));
}

/// Two pale tones of the pattern's main colour.
static std::pair<QColor, QColor> posterBackdropColors(const QImage &cells)
{
    std::optional<QColor> color = mainColor(cells, false);
    // A pattern of nothing but black and white gets a second try that admits them. The fixed tones
    // remain for one without any cell of alpha 36 or more.
    if (!color)
        color = mainColor(cells, true);
    if (!color)
        return {QColor(0xF6F8F5), QColor(0xE2EBE2)};
    const auto tone = [&](double saturation, double lightness) {
        // Qt gives greys the hue -1, which fromHslF does not accept, so it becomes 0.
        return QColor::fromHslF(std::max(0.0f, color->hslHueF()), float(saturation), float(lightness));
    };
    const double saturation = color->hslSaturationF();
    const double lightness = color->lightnessF();
    // The clamps keep both tones pale. A main colour with saturation 0.8 and lightness 0.5 gives
    // 0.6 and 0.795, raised to 0.85, for the first, and 0.68 and 0.675, raised to 0.72, for the
    // second.
    return {tone(std::clamp(0.75 * saturation, 0.2, 0.65), std::clamp(0.35 * lightness + 0.62, 0.85, 0.97)),
            tone(std::clamp(0.85 * saturation, 0.25, 0.75), std::clamp(0.45 * lightness + 0.45, 0.72, 0.9))};
}

static QImage saturated(QImage cells)
{
    constexpr double more = 1.15;
    for (int y = 0; y < cells.height(); ++y) {
        for (QRgb &cell : std::span(reinterpret_cast<QRgb *>(cells.scanLine(y)), size_t(cells.width()))) {
            const double gray = 0.2126 * qRed(cell) + 0.7152 * qGreen(cell) + 0.0722 * qBlue(cell);
            // Moves a channel 15 % further from the cell's grey: with a grey of 100, 200 becomes
            // 215, while 250 would become 273 and stops at 255.
            const auto channel = [&](int value) {
                return std::clamp(int(std::lround(gray + more * (value - gray))), 0, 255);
            };
            cell = qRgba(channel(qRed(cell)), channel(qGreen(cell)), channel(qBlue(cell)), qAlpha(cell));
        }
    }
    return cells;
}

static void drawBlurred(QPainter &painter, const QImage &picture, const QRectF &place, double blur)
{
    // The picture gets a transparent layer as large as the device, so that the blur has room to
    // spread beyond the picture's own edges.
    QImage layer(painter.device()->width(), painter.device()->height(), QImage::Format_ARGB32_Premultiplied);
    layer.fill(0u);
    // This painter is a temporary: it ends with the statement, before the layer is read below.
    QPainter(&layer).drawImage(place, picture);
    painter.drawImage(0, 0, blur > 0 ? blurred(layer, blur) : layer);
}

/// Drawn as small as its blur allows, and then enlarged: nobody can tell, and a large blur takes no time.
static QImage drawBackdrop(const QImage &motif, const QImage &cells, QSize poster, double blur)
{
    // A blur of 24 shrinks the backdrop by 8 and is then drawn as a blur of 3. Blurs up to 3
    // shrink nothing.
    const double shrinking = std::max(1.0, blur / 3);
    const QSizeF size = QSizeF(poster) / shrinking;
    QImage backdrop(size.toSize().expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
    QPainter painter(&backdrop);

    // The colours come from all cells, not from the motif, whose background may be gone.
    const auto [light, dark] = posterBackdropColors(cells);
    QLinearGradient ground({}, {size.width(), size.height()});
    ground.setColorAt(0, light);
    ground.setColorAt(1, dark);
    painter.fillRect(backdrop.rect(), ground);

    const QSizeF art = motif.size();
    const double across = size.width() / art.width();
    const double down = size.height() / art.height();
    // The larger ratio makes the motif cover the whole backdrop, the smaller one makes it fit
    // inside. On a ground of 100 x 200 a motif of 10 x 10 is first drawn at 200 x 200, then at 130
    // x 130 on top; above and below that the first layer shows.
    const double cover = std::max(across, down);
    drawBlurred(painter, motif, centeredIn(size, art * cover), 0.07 * size.height());
    drawBlurred(painter, saturated(motif), centeredIn(size, art * std::min(cover, 1.3 * std::min(across, down))),
                blur / shrinking);

    // Multiplying with the darker tone ties the layers together; the white veil and the glow,
    // strongest in the middle, then lighten them again. The mode must go back to SourceOver first,
    // as multiplying with white changes nothing.
    QColor shade = dark;
    shade.setAlphaF(0.45f);
    painter.setCompositionMode(QPainter::CompositionMode_Multiply);
    painter.fillRect(backdrop.rect(), shade);
    painter.setCompositionMode(QPainter::CompositionMode_SourceOver);
    painter.fillRect(backdrop.rect(), QColor(255, 255, 255, 36));
    QRadialGradient glow({size.width() / 2, size.height() / 2}, 0.62 * size.width());
    glow.setColorAt(0, QColor(255, 255, 255, 41));
    glow.setColorAt(1, QColor(255, 255, 255, 0));
    painter.fillRect(backdrop.rect(), glow);
    painter.end();
    return backdrop.scaled(poster, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
}

/// Whether the motif has a shape of its own, not that of the canvas.
static bool hasOpenEdge(const QImage &motif)
{
    const auto isOpen = [&](int x, int y) { return qAlpha(motif.pixel(x, y)) < 250; };
    for (int x = 0; x < motif.width(); ++x) {
        if (isOpen(x, 0) || isOpen(x, motif.height() - 1))
            return true;
    }
    for (int y = 0; y < motif.height(); ++y) {
        if (isOpen(0, y) || isOpen(motif.width() - 1, y))
            return true;
    }
    return false;
}

/// All cells that one can see, in blocks: one for the runs that equal each other from row to row.
static QList<QRect> visibleBlocks(const QImage &motif)
{
    QList<QRect> blocks;
    QList<qsizetype> above; // those that reach the row before
    for (int y = 0; y < motif.height(); ++y) {
        QList<qsizetype> here;
        const std::span line = lineOf(motif, y);
        for (auto start = line.begin(); start != line.end();) {
            start = std::find_if(start, line.end(), [](QRgb color) { return qAlpha(color) >= 32; });
            const auto end = std::find_if(start, line.end(), [](QRgb color) { return qAlpha(color) < 32; });
            if (start == end)
                break;
            const QRect run(int(start - line.begin()), y, int(end - start), 1);
            // Only blocks that reach the row above may grow; otherwise a block would stretch
            // across a gap. Columns 2 to 5 in rows 0 and 1 and columns 2 to 6 in row 2 give two
            // blocks, 4 x 2 and 5 x 1.
            const auto same = std::ranges::find_if(above, [&](qsizetype block) {
                return blocks[block].left() == run.left() && blocks[block].width() == run.width();
            });
            here << (same == above.end() ? blocks.size() : *same);
            if (same == above.end())
                blocks << run;
            else
                blocks[*same].setBottom(y);
            start = end;
        }
        above = here;
    }
    return blocks;
}

/// The shape of a motif, grown by a margin with round corners. Row by row the soft edges would add up to a dashed line.
static QPainterPath outlineOf(const QImage &motif, const QRectF &place, double margin)
{
    const QSizeF cell(place.width() / motif.width(), place.height() / motif.height());
    QPainterPath outline;
    // Grown blocks overlap. The default odd-even rule would leave holes there.
    outline.setFillRule(Qt::WindingFill);
    for (const QRect &block : visibleBlocks(motif)) {
        const QRectF area(place.left() + block.x() * cell.width(), place.top() + block.y() * cell.height(),
                          block.width() * cell.width(), block.height() * cell.height());
        outline.addRoundedRect(area.adjusted(-margin, -margin, margin, margin), margin, margin);
    }
    return outline;
}

static QRect usedCells(const QImage &motif)
{
    // Stays null when no cell is visible; its size is then 0 x 0 and the outline falls to its
    // lower limit.
    QRect used;
    for (int y = 0; y < motif.height(); ++y) {
        for (int x = 0; x < motif.width(); ++x) {
            if (qAlpha(motif.pixel(x, y)) >= 32)
                used |= QRect(x, y, 1, 1);
        }
    }
    return used;
}

QImage drawBlurredPoster(const ExportSource &source, QSize poster, double blur)
{
    const QImage motif = removeEdgeBackground(source.cells).value_or(source.cells);
    QImage picture = drawBackdrop(motif, source.cells, poster, blur);

    const double side = std::min(poster.width(), poster.height());
    // Leaves 15 % of the shorter side free on each side: a poster of 1080 x 1350 has a box of 756
    // x 1026.
    const QSizeF box(poster.width() - 0.3 * side, poster.height() - 0.3 * side);
    const QRectF place = centeredIn(poster, QSizeF(motif.size()).scaled(box, Qt::KeepAspectRatio));

    // The outline and the shadow are made for a poster of this width, and grow with it.
    const double unit = side / 1080;
    const bool isShaped = hasOpenEdge(motif);
    double outline = 0.013 * side;
    if (isShaped) {
        const QSizeF used = usedCells(motif).size();
        // The outline follows the visible part, not the canvas. On a poster 1080 wide, 20 x 30
        // visible cells of a 40 x 40 motif drawn at 756 x 756 measure 378 x 567, and 5 % of 378
        // makes an outline of 18.9.
        const double smaller =
            std::min(used.width() / motif.width() * place.width(), used.height() / motif.height() * place.height());
        outline = std::clamp(0.05 * smaller, 12 * unit, 34 * unit);
    }

    // The shadow is drawn as small as its blur allows, too.
    const double shadowBlur = (isShaped ? 18 : 14) * unit;
    const double shrinking = std::max(1.0, shadowBlur / 3);
    QImage shadow((QSizeF(poster) / shrinking).toSize().expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
    shadow.fill(0u);
    QPainter shadowPainter(&shadow);
    // With this scale the outline can be given in the poster's coordinates.
    shadowPainter.scale(1 / shrinking, 1 / shrinking);
    shadowPainter.setRenderHint(QPainter::Antialiasing);
    shadowPainter.fillPath(outlineOf(motif, place.translated(0, (isShaped ? 22 : 18) * unit), 0), QColor(0, 0, 0, 41));
    shadowPainter.end();

    QPainter painter(&picture);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    painter.drawImage(picture.rect(), blurred(shadow, shadowBlur / shrinking));
    painter.fillPath(outlineOf(motif, place, outline), Qt::white);
    // Smoothing was needed to enlarge the shadow, but would smear the edges between the motif's
    // cells.
    painter.setRenderHint(QPainter::SmoothPixmapTransform, false);
    painter.drawImage(place, motif);
    return picture;
}
