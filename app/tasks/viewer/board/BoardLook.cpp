#include "BoardLook.h"

#include "canvas/view/LineStrip.h"
#include "patterns/colors/HexColor.h"

constexpr QRgb emptyCell = 0xFFF8FAFC;
constexpr double fading = 0.62;

static QRgb mix(QRgb from, QRgb to, double share)
{
    const auto channel = [share](int a, int b) { return int(std::lround(a + (b - a) * share)); };
    return qRgb(channel(qRed(from), qRed(to)), channel(qGreen(from), qGreen(to)), channel(qBlue(from), qBlue(to)));
}

/// As light, but without its hue.
static QRgb withoutHue(QRgb color)
{
    const auto [least, most] = std::minmax({qRed(color), qGreen(color), qBlue(color)});
    const int lightness = (least + most + 1) / 2;
    return qRgb(lightness, lightness, lightness);
}

QRgb BoardLook::fillOf(int place) const
{
    QRgb color = place < 0 ? emptyCell : parseHexColor(pattern.colors[place].hex).value_or(neutralColor);
    if (selected >= 0 && place != selected)
        color = mix(color, withoutHue(color), settings.grayscaleStrength);
    return done.contains(place) ? mix(color, settings.canvasBackgroundColor, fading) : color;
}

QImage boardPicture(const BoardLook &look)
{
    QList<QRgb> fills;
    for (int place = -1; place < look.pattern.colors.size(); ++place)
        fills += place >= 0 && place == look.selected ? 0 : look.fillOf(place);
    const QSize size = look.pattern.size;
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    const int *place = look.pattern.places.constData();
    const QRgb *fill = fills.constData() + 1;
    for (int y = 0; y < size.height(); ++y) {
        auto *row = reinterpret_cast<QRgb *>(image.scanLine(y));
        for (int x = 0; x < size.width(); ++x)
            row[x] = fill[*place++];
    }
    return image;
}

/// Draws across the board, along both of its sides. The function gets a strip, the place of the first cell in it and
/// the numbers of the first and the last border in sight.
template <class Draw>
static QList<ViewPicture> drawAcross(const QSize &board, const ViewPlace &place, QSizeF view, double pixelRatio,
                                     Draw draw)
{
    const QRectF seen = QRectF({}, view) & place.toView(QRectF({}, board));
    if (seen.isEmpty())
        return {};
    const auto strip = [&](double from, double to, double origin, int cells) {
        LineStrip strip(from, to, pixelRatio);
        const int first = std::clamp(int((from - origin) / place.cell()), 0, cells);
        const int last = std::clamp(int(std::ceil((to - origin) / place.cell())), 0, cells);
        draw(strip, origin, first, last);
        return strip;
    };
    return {strip(seen.left(), seen.right(), place.origin.x(), board.width())
                .picture(Qt::Horizontal, seen.top(), seen.bottom()),
            strip(seen.top(), seen.bottom(), place.origin.y(), board.height())
                .picture(Qt::Vertical, seen.left(), seen.right())};
}

QList<ViewPicture> outlinedCells(const BoardLook &look, const ViewPlace &place, QSizeF view, double pixelRatio)
{
    if (look.selected < 0)
        return {};
    const double cell = place.cell();
    // A line beside each border, a part of the cell away from it.
    const auto frame = [&](double inset, double width, QRgb color) {
        return drawAcross(look.pattern.size, place, view, pixelRatio,
                          [&](LineStrip &strip, double origin, int first, int last) {
                              for (int i = first; i < last; ++i) {
                                  strip.draw(origin + (i + inset) * cell, width * cell, color, false);
                                  strip.draw(origin + (i + 1 - inset) * cell, width * cell, color, false);
                              }
                          });
    };
    QImage fill(1, 1, QImage::Format_ARGB32_Premultiplied);
    fill.setPixel(0, 0, mix(look.fillOf(look.selected), 0xFFFFFFFF, 0.22));
    const QList<ViewPicture> ground{{place.toView(QRectF({}, look.pattern.size)) & QRectF({}, view), fill}};
    return ground + frame(0.085, 0.045, 0xF2FFFFFF) + frame(0.03, 0.06, 0xF20F172A);
}

QList<ViewPicture> boardLines(const BoardLook &look, const ViewPlace &place, QSizeF view, double pixelRatio)
{
    const ViewerSettings &settings = look.settings;
    const bool isSharp = place.cell() * pixelRatio >= 4;
    const auto draw = [&](LineStrip &strip, double origin, int first, int last) {
        for (const bool isMajor : {false, true}) { // the stronger ones lie above
            for (int i = first; i <= last; ++i) {
                if ((i % settings.majorStep == 0) == isMajor)
                    strip.draw(origin + i * place.cell(),
                               (isMajor ? settings.majorGridStrokeWidth : settings.gridStrokeWidth) * place.lineScale(),
                               isMajor ? settings.majorGridColor : settings.gridColor, isSharp);
            }
        }
    };
    return drawAcross(look.pattern.size, place, view, pixelRatio, draw);
}
