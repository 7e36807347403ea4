/*
 * Renders a row of four coloured pixels in a black square and compares single pixels of the result
 * with what fit, alignment and radius call for. Each case builds a view of its own.
 */
#include "support/TestView.h"

#include <QQuickItem>
#include <gtest/gtest.h>

namespace {

/// A picture of four pixels in a row: red, green, blue, white.
QImage fourColors()
{
    QImage image(4, 1, QImage::Format_RGB32);
    const QColor colors[] = {Qt::red, Qt::green, Qt::blue, Qt::white};
    for (int x = 0; x < 4; ++x)
        image.setPixelColor(x, 0, colors[x]);
    return image;
}

/// What a view of 40 by 40 on black shows of it.
QImage shown(const QByteArray &properties)
{
    TestView view("Rectangle { color: 'black'; PictureView { objectName: 'view'; width: 40; height: 40; " + properties
                      + "} }",
                  {40, 40});
    // Set from here, as the picture is made in C++ and not in the QML text.
    view.find("view")->setProperty("image", fourColors());
    return view.picture();
}

} // namespace

TEST(PictureView, FitsThePictureWithSharpPixels)
{
    // With Contain a source pixel becomes 10 by 10, a band from y 15 to 25 when centred: x 9 is
    // red and x 10 green. Without it the picture fills the height and is 160 wide. Centred, its
    // part from 60 to 100 shows, green up to x 19 and blue from x 20; aligned left, the square is
    // all red.
    const struct {
        const char *properties;
        QPoint place;
        QColor color;
    } cases[] = {
        {"fit: PictureView.Contain; smooth: false", {20, 10}, Qt::black},
        {"fit: PictureView.Contain; smooth: false", {9, 20}, Qt::red},
        {"fit: PictureView.Contain; smooth: false", {10, 20}, Qt::green},
        {"fit: PictureView.Contain; smooth: false; alignment: Qt.AlignTop", {39, 0}, Qt::white},
        {"fit: PictureView.Contain; smooth: false; alignment: Qt.AlignBottom", {39, 39}, Qt::white},
        {"smooth: false; alignment: Qt.AlignLeft", {39, 0}, Qt::red},
        {"smooth: false; alignment: Qt.AlignRight", {0, 39}, Qt::white},
        {"smooth: false", {0, 39}, Qt::green},
        {"smooth: false", {39, 39}, Qt::blue},
        {"smooth: false; radius: 20", {2, 2}, Qt::black},
        {"smooth: false; radius: 20", {1, 20}, Qt::green},
        {"smooth: false; radius: 20", {38, 20}, Qt::blue},
        {"fit: PictureView.Contain; radius: 1", {0, 20}, Qt::red},
        {"fit: PictureView.Contain; radius: 1", {39, 20}, Qt::white},
    };
    for (const auto &[properties, place, color] : cases)
        EXPECT_EQ(shown(properties).pixelColor(place), color) << properties << " at " << place.x() << "," << place.y();
}
