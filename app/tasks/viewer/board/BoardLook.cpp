/*
 * Turns a pattern and the viewer settings into what is drawn: a small image with one pixel for
 * each cell, outlines for the selected colour, and grid lines. fillOf decides every colour of the
 * cells, so the image and the outlined cells agree. Nothing is kept between calls.
 */
#include "BoardLook.h"

#include "canvas/view/Blend.h"
#include "canvas/view/LineStrip.h"
#include "patterns/colors/HexColor.h"

constexpr double fading = 0.62;

/// As light, but without its hue.
static QRgb withoutHue(QRgb color)
{
    const auto [least, most] = std::minmax({qRed(color), qGreen(color), qBlue(color)});
    // The middle between the weakest and the strongest channel, rounded up: pure red has 0 and
    // 255, which gives (0 + 255 + 1) / 2 = 128.
    const int lightness = (least + most + 1) / 2;
    return qRgb(lightness, lightness, lightness);
}

QRgb BoardLook::fillOf(int place) const
{
    QRgb color = place < 0 ? settings.emptyCellColor : parseHexColor(pattern.colors[place].hex).value_or(neutralColor);
    // Empty cells have the place -1 and so turn grey too as soon as a colour is selected.
    if (selected >= 0 && place != selected)
        color = mix(color, withoutHue(color), settings.grayscaleStrength);
    // Fading comes last, so a done colour that is not selected is first greyed and then fades.
    return done.contains(place) ? mix(color, settings.canvasBackgroundColor, fading) : color;
}

QImage boardPicture(const BoardLook &look)
{
    QList<QRgb> fills;
    // Starts at -1 for the empty cells. Without the test for place >= 0 they would become
    // transparent whenever nothing is selected, since selected is -1 then.
    for (int place = -1; place < look.pattern.colors.size(); ++place)
        fills += place >= 0 && place == look.selected ? 0 : look.fillOf(place);
    const QSize size = look.pattern.size;
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    const int *place = look.pattern.places.constData();
    // Moved on by one, so that fill[-1] is the colour of empty cells and a place can be used as it
    // is.
    const QRgb *fill = fills.constData() + 1;
    for (int y = 0; y < size.height(); ++y) {
        auto *row = reinterpret_cast<QRgb *>(image.scanLine(y));
        for (int x = 0; x < size.width(); ++x)
            row[x] = fill[*place++];
    }
    return image;
}

QList<ViewPicture> standingOut(const BoardLook &look, const ViewPlace &place, QSizeF view, double pixelRatio)
{
    if (look.selected < 0)
        return {};
    return outlinedCells(look.pattern.size, mix(look.fillOf(look.selected), 0xFFFFFFFF, 0.22),
                         {{0.085, 0.045, 0xF2FFFFFF}, {0.03, 0.06, 0xF20F172A}}, place, view, pixelRatio);
}

QList<ViewPicture> boardLines(const BoardLook &look, const ViewPlace &place, QSizeF view, double pixelRatio)
{
    const ViewerSettings &settings = look.settings;
    // Measured in device pixels: a cell of 2.5 at a ratio of 2 has 5 and gets sharp lines, one of
    // 1.5 has 3 and does not.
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
