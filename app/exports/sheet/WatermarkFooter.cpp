/*
 * Draws the footer of a sheet: a rounded badge in the middle with avatar, name and subtitle, and a
 * decorated line on either side. The measures come from the layout, the texts and the picture from
 * the decoration. The width of the texts decides that of the badge, and the badge decides how much
 * room the lines have, so the texts are measured before anything is drawn. Colours are fixed and
 * don't follow the style.
 */
#include "WatermarkFooter.h"

#include <QFontMetricsF>
#include <QPainter>
#include <QPainterPath>
#include <QTextBoundaryFinder>

static constexpr QColor badgeColor(0xF8, 0xFA, 0xFC);

struct FooterTexts {
    QString name;
    QString subtitle;
};

// Only a custom name can be missing and gets a substitute; a custom subtitle may stay empty and
// then takes no room.
static FooterTexts textsOf(const SheetDecoration &decoration)
{
    const BlueprintExportSettings &style = decoration.style;
    if (style.watermarkType == BlueprintWatermarkType::appDefault)
        return {decoration.programName, decoration.slogan};
    const QString name = style.customWatermarkText.trimmed();
    return {name.isEmpty() ? decoration.unnamedMaker : name, style.customWatermarkSubtitle.trimmed()};
}

static void drawSparkle(QPainter &painter, QPointF center, double radius)
{
    // Both shapes have four points, with sides that bend inwards because the centre is their
    // control point. For a radius of 10 the upright one reaches 10 up and down but 3.2 sideways;
    // the lying one is the same, turned.
    const double waist = 0.32 * radius;
    QPainterPath upright(center - QPointF(0, radius));
    upright.quadTo(center, center + QPointF(waist, 0));
    upright.quadTo(center, center + QPointF(0, radius));
    upright.quadTo(center, center - QPointF(waist, 0));
    upright.closeSubpath();
    QPainterPath lying(center - QPointF(radius, 0));
    lying.quadTo(center, center + QPointF(0, waist));
    lying.quadTo(center, center + QPointF(radius, 0));
    lying.quadTo(center, center - QPointF(0, waist));
    lying.closeSubpath();
    for (const QPainterPath &path : {upright, lying})
        painter.fillPath(path, QColor(0xA7, 0x8B, 0xFA, 217));
    const double spot = 0.26 * radius;
    painter.fillRect(QRectF(center - QPointF(spot / 2, spot / 2), QSizeF(spot, spot)), Qt::white);
}

/// A thin line with a sparkle between the badge and the edge of the sheet, where there is room for it.
static void drawSeparator(QPainter &painter, double edge, double badge, double y, double avatar)
{
    // Negative on the left side, so the same steps serve both sides. With the badge at 200, the
    // edge at 100 and an avatar of 48, the line runs from 189.44 to 107.2 and the sparkle sits at
    // 155.
    const double distance = edge - badge;
    if (std::abs(distance) < 28)
        return;
    const double outwards = distance < 0 ? -1 : 1;
    const double start = badge + outwards * std::max(10.0, 0.22 * avatar);
    const double end = edge - outwards * std::max(6.0, 0.15 * avatar);
    painter.setPen(QPen(QColor(0xE2, 0xE8, 0xF0), std::max(1.0, 0.032 * avatar)));
    painter.drawLine(QPointF(start, y), QPointF(end, y));
    drawSparkle(painter, {badge + 0.45 * distance, y}, std::max(6.5, 0.22 * avatar));
    if (std::abs(distance) > 75) {
        const double side = std::max(2.8, 0.08 * avatar);
        painter.fillRect(QRectF(badge + 0.78 * distance - side / 2, y - side / 2, side, side),
                         QColor(0xCB, 0xD5, 0xE1));
    }
}

static QString firstLetter(const QString &text)
{
    // Goes by graphemes, so that an emoji or an accented letter made of several code units isn't
    // cut apart. An empty text has no next boundary, and left() then returns it empty.
    const auto end = QTextBoundaryFinder(QTextBoundaryFinder::Grapheme, text).toNextBoundary();
    return text.left(std::max<qsizetype>(end, 1));
}

static void drawAvatar(QPainter &painter, const QRectF &place, const QImage &image, const QString &name)
{
    const double radius = std::round(0.22 * place.width());
    // Returns the shape, because the same outline later clips the picture and gets the border.
    const auto fill = [&](const QRectF &area, const QColor &color) {
        QPainterPath shape;
        shape.addRoundedRect(area, radius, radius);
        painter.fillPath(shape, color);
        return shape;
    };
    // The shadow lies slightly lower and must come first, so that the badge covers the rest of it.
    fill(place.translated(0, 0.04 * place.width()), QColor(0, 0, 0, 20));
    const QPainterPath shape = fill(place, image.isNull() ? QColor(0xE2, 0xE8, 0xF0) : badgeColor);
    if (image.isNull()) {
        // Without a picture the first letter of the name stands in, in the painter's own font
        // families.
        SheetText(painter, {})
            .drawFitted(firstLetter(name), place, {QColor(0x64, 0x74, 0x8B), QFont::ExtraBold, 0.48 * place.width()});
        return;
    }
    // The clip must not outlast the picture, or the border and the texts after it would be cut
    // off.
    painter.save();
    painter.setClipPath(shape);
    // The largest square from the middle: of 300 by 200 pixels, the 200 by 200 that start at x =
    // 50.
    const double side = std::min(image.width(), image.height());
    painter.drawImage(place, image, {(image.width() - side) / 2, (image.height() - side) / 2, side, side});
    painter.restore();
    painter.strokePath(shape, QPen(QColor(0, 0, 0, 26), std::max(0.75, 0.02 * place.width())));
}

void drawWatermarkFooter(QPainter &painter, const SheetText &text, const SheetLayout &layout,
                         const SheetDecoration &decoration)
{
    const SheetLayout::Footer &footer = layout.footer;
    const FooterTexts texts = textsOf(decoration);
    const QFont nameFont = text.font(footer.nameFontSize, QFont::ExtraBold);
    const QFont subtitleFont = text.font(footer.subtitleFontSize, QFont::Medium);
    const QSizeF nameSize = SheetText::sizeOf(texts.name, nameFont);
    const QSizeF subtitleSize = SheetText::sizeOf(texts.subtitle, subtitleFont);

    const double around = footer.avatar + footer.textGap + 2 * footer.padding;
    // Keeps the badge within the footer; longer texts are elided below. An avatar of 36, a gap of
    // 10 and twice a padding of 15 take 76, so an area of 384 leaves 308 for the text.
    const double textWidth = std::min(std::max(nameSize.width(), subtitleSize.width()), footer.area.width() - around);
    const double width = around + textWidth;
    const double y = footer.area.center().y();
    const QRectF badge(footer.area.center().x() - width / 2, footer.area.top(), width, footer.area.height());
    drawSeparator(painter, footer.area.left(), badge.left(), y, footer.avatar);
    drawSeparator(painter, footer.area.right(), badge.right(), y, footer.avatar);

    painter.setPen(QPen(QColor(0xE2, 0xE8, 0xF0), std::max(1.0, 0.035 * layout.cell)));
    painter.setBrush(badgeColor);
    painter.drawRoundedRect(badge, badge.height() / 2, badge.height() / 2);

    const QRectF avatar(badge.left() + footer.padding, y - footer.avatar / 2.0, footer.avatar, footer.avatar);
    const bool isCustom = decoration.style.watermarkType == BlueprintWatermarkType::custom;
    // Loaded at the first call and kept for later ones. A QImage, unlike a QPixmap, can also be
    // used outside the GUI thread.
    static const QImage logo(":/assets/image/logo_rounded.png");
    drawAvatar(painter, avatar, isCustom ? decoration.avatar : logo, texts.name);

    const double x = avatar.right() + footer.textGap;
    const auto drawLine = [&](const QString &line, const QFont &font, double top, const QColor &color) {
        const QFontMetricsF metrics(font);
        painter.setFont(font);
        painter.setPen(color);
        // drawText expects the baseline, hence the ascent on top of the line's upper edge.
        painter.drawText(QPointF(x, top + metrics.ascent()), metrics.elidedText(line, Qt::ElideRight, textWidth));
    };
    const bool hasSubtitle = !texts.subtitle.isEmpty();
    // Name and subtitle are centred as one block; without a subtitle the name alone stands in the
    // middle.
    const double height = nameSize.height() + (hasSubtitle ? footer.lineGap + subtitleSize.height() : 0);
    drawLine(texts.name, nameFont, y - height / 2, QColor(0x0F, 0x17, 0x2A));
    if (hasSubtitle)
        drawLine(texts.subtitle, subtitleFont, y - height / 2 + nameSize.height() + footer.lineGap,
                 QColor(0x64, 0x74, 0x8B));
}
