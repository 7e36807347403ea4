/*
 * Checks how a Surface is drawn, first in a window and then as bare layers. A table of looks
 * drives one parameterized test, which puts a row's properties into QML, grabs the window and
 * compares single pixels. The other tests change properties after a first picture, measure the
 * softness of what shadowLayer() paints, and compare the looks that bodyLayer() gives to different
 * sizes, where equal looks stand for one shared picture.
 */
#include "components/surfaces/SurfaceLayer.h"
#include "support/TestView.h"

#include <QQuickItem>
#include <gtest/gtest.h>

namespace {

/// How far two colours differ in their least equal channel.
int difference(QColor a, QColor b)
{
    // Alpha is left out, so colours that differ in opacity alone count as equal.
    return std::max({std::abs(a.red() - b.red()), std::abs(a.green() - b.green()), std::abs(a.blue() - b.blue())});
}

struct Look {
    const char *what;
    const char *properties;
    struct Pixel {
        // May be negative or beyond 100 by 60, which is how shadows outside the bounds are looked
        // at.
        QPoint place; // from the surface's top left corner
        const char *color;
    };
    std::vector<Pixel> pixels;
};

// GoogleTest finds this by argument-dependent lookup, so it must stay in the namespace of Look.
// Without it a failure would print the raw bytes of the row.
void PrintTo(const Look &look, std::ostream *stream) { *stream << look.what; }

class SurfaceLook : public testing::TestWithParam<Look> { };

// On white, 100 wide and 60 high.
const Look looks[] = {
    {"round corners", "color: 'red'; radius: 20", {{{2, 2}, "white"}, {{97, 57}, "white"}, {{50, 0}, "red"}}},
    {"a stadium when the radius is too large",
     "color: 'red'; radius: 500",
     {{{6, 6}, "white"}, {{0, 30}, "red"}, {{32, 0}, "red"}}},
    {"single corners",
     "color: 'red'; radius: 20; topLeftRadius: 0; bottomRightRadius: 0",
     {{{0, 0}, "red"}, {{99, 0}, "white"}, {{99, 59}, "red"}, {{0, 59}, "white"}}},
    {"a border inside the bounds",
     "color: 'red'; borderWidth: 2; borderColor: 'blue'",
     {{{1, 30}, "blue"}, {{2, 30}, "red"}, {{-1, 30}, "white"}}},
    {"half a pixel of border",
     "color: 'white'; borderWidth: 0.5; borderColor: 'black'; radius: 20",
     {{{50, 0}, "#808080"}, {{20, 0}, "#808080"}, {{50, 1}, "white"}}},
    {"a diagonal gradient",
     "gradientColors: ['red', 'lime', 'blue']; gradientEnd: Qt.point(1, 1)",
     {{{1, 1}, "red"}, {{50, 30}, "lime"}, {{98, 58}, "blue"}}},
    {"a gradient with places",
     "gradientColors: ['red', 'blue', 'blue']; gradientStops: [0, 0.1, 1]; gradientEnd: Qt.point(1, 0)",
     {{{0, 30}, "#F2000D"}, {{12, 30}, "blue"}, {{90, 30}, "blue"}}},
    {"a hard shadow beside the shape",
     "color: 'red'; shadows: Shadow { color: 'black'; y: 4 }",
     {{{50, 62}, "black"}, {{50, 64}, "white"}, {{50, 30}, "red"}}},
    {"a spread that runs round the shape",
     "color: 'red'; shadows: Shadow { color: 'black'; spread: 3 }",
     {{{-3, 30}, "black"}, {{-4, 30}, "white"}, {{50, -3}, "black"}}},
    {"several shadows, the first one lowest",
     "color: 'red'; shadows: [ Shadow { color: 'black'; y: 8 }, Shadow { color: 'blue'; y: 4 } ]",
     {{{50, 62}, "blue"}, {{50, 66}, "black"}}},
    {"nothing without a colour", "", {{{50, 30}, "white"}}},
};

} // namespace

TEST_P(SurfaceLook, ShowsInTheWindow)
{
    TestView view("Rectangle { Surface { x: 50; y: 50; width: 100; height: 60; " + QByteArray(GetParam().properties)
                  + " } }");
    const QImage picture = view.picture();
    for (const auto &[place, color] : GetParam().pixels) {
        // The surface stands at 50, 50 to leave room for shadows: place -3, 30 is read at 47, 80.
        const QColor shown = picture.pixelColor(place + QPoint(50, 50));
        // The tolerance takes in rounding and smoothed edges. For the gradient with places, the
        // centre of the first pixel lies at 0.005 of the width, 5% of the way to the stop at 0.1,
        // hence red 242 and blue 13, or #F2000D.
        EXPECT_LE(difference(shown, QColor(color)), 10)
            << shown.name().toStdString() << " instead of " << color << " at " << place.x() << ", " << place.y();
    }
}

INSTANTIATE_TEST_SUITE_P(Surface, SurfaceLook, testing::ValuesIn(looks));

TEST(Surface, FollowsItsPropertiesAndThoseOfItsShadows)
{
    TestView view("Rectangle { Surface { objectName: 'card'; x: 50; y: 50; width: 100; height: 60; color: 'red'; "
                  "shadows: Shadow { objectName: 'shadow'; y: 4 } } }");
    // The surface ends at y 110 and its shadow, moved by 4, at 114, so row 112 shows the shadow
    // alone.
    ASSERT_EQ(view.picture().pixelColor(100, 112), QColor("black"));

    const auto paint = [&](QColor card, QColor shadow) {
        view.find("card")->findChild<QObject *>("shadow")->setProperty("color", shadow);
        view.find("card")->setProperty("color", card);
    };
    paint(Qt::transparent, Qt::transparent);
    EXPECT_EQ(view.picture().pixelColor(100, 112), QColor("white"));

    paint("lime", "blue");
    // The surface now reaches from 50 to 250, so column 240 is covered only if body and shadow
    // have both grown.
    view.find("card")->setWidth(200);
    EXPECT_EQ(view.picture().pixelColor(240, 112), QColor("blue"));
    EXPECT_EQ(view.picture().pixelColor(240, 80), QColor("lime"));
}

TEST(Surface, SoftensAShadowLikeAGaussianCurveOfHalfItsBlur)
{
    const SurfaceShadow shadow = {{{200, 200}}, Qt::black, 16};
    const SurfaceLayer layer = shadowLayer(shadow, {}, {});
    // Brings the picture to one pixel per unit, whatever size paint() chose, so that distances can
    // be used as columns.
    const QImage picture = layer.paint().scaled(layer.size.toSize(), Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    // The layer begins left of the shape by the room its blur needs, so this is the column where
    // the shape itself starts.
    const int edge = int(-layer.place.left());
    // The share of the shadow at one deviation outside, on the edge, and one inside.
    EXPECT_NEAR(picture.pixelColor(edge - 8, 100).alphaF(), 0.159, 0.02);
    // The centre of this pixel lies about half a pixel inside, where a deviation of 8 already
    // gives about 0.525, hence the wider tolerance.
    EXPECT_NEAR(picture.pixelColor(edge, 100).alphaF(), 0.5, 0.04);
    EXPECT_NEAR(picture.pixelColor(edge + 8, 100).alphaF(), 0.841, 0.02);
    EXPECT_NEAR(picture.pixelColor(0, 100).alphaF(), 0, 0.01);
}

TEST(Surface, SharesOnePictureAmongSizesWhereTheGraphicsCardStretchesIt)
{
    const PictureRules rules = {.ratio = 1.25, .canStretch = true};
    const auto look = [&](QSizeF size, QPointF gradientEnd = {}) {
        SurfaceBody body = {
            .shape = {size, {16, 16, 16, 16}}, .color = Qt::red, .borderWidth = 1, .borderColor = Qt::blue};
        // The default point 0, 0 is null and leaves the body in plain red.
        if (!gradientEnd.isNull()) {
            body.stops = {{0, Qt::red}, {1, Qt::blue}};
            body.gradientEnd = gradientEnd;
        }
        return bodyLayer(body, rules).look;
    };
    EXPECT_EQ(look({100, 60}), look({333.3, 90}));
    // Two corners of 16 need a height of 32.
    EXPECT_NE(look({100, 60}), look({100, 20})); // too low for whole corners
    // A gradient that runs downwards allows another width but, as the next line shows, no other
    // height. A diagonal one allows neither.
    EXPECT_EQ(look({100, 60}, {0, 1}), look({333.3, 60}, {0, 1}));
    EXPECT_NE(look({100, 60}, {0, 1}), look({100, 90}, {0, 1}));
    EXPECT_NE(look({100, 60}, {1, 1}), look({333.3, 60}, {1, 1}));
}
