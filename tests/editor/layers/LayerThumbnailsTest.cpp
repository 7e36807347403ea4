/*
 * Checks the small square pictures that LayerThumbnails makes of the layers of a Drawing it
 * follows. They are ready only some time after a change, so each test waits for a pixel or an
 * image instead of reading it at once. The first test looks at what a picture shows, the second at
 * how seldom pictures are made.
 */
#include "editor/layers/LayerThumbnails.h"

#include <gtest/gtest.h>

static constexpr QRgb red = 0xFFFF0000;
static constexpr int side = LayerThumbnails::side;

static EditorLayer layerWith(const QString &id, QPoint cell)
{
    EditorLayer layer;
    layer.id = id;
    layer.pixels.set(cell.x(), cell.y(), red);
    return layer;
}

TEST(LayerThumbnails, ShowWhatLiesOnTheCanvasStretchedToASquare)
{
    EditorLayer moved = layerWith("moved", {0, 0});
    moved.pixels.set(1, 0, red);
    // Shifts the cell 0 off the canvas and the cell 1 to column 0, where it is the only one to be
    // seen. The layer is also hidden, which must not empty its picture.
    moved.offsetX = -1;
    moved.isVisible = false;
    Drawing drawing;
    LayerThumbnails thumbnails;
    thumbnails.follow(&drawing);

    drawing.open({4, 2}, {moved});
    ASSERT_TRUE(QTest::qWaitFor([&] { return !thumbnails.of("moved").isNull(); }));
    const QImage image = thumbnails.of("moved");
    // One of four columns and one of two rows. The points below lie just inside and outside its
    // edges: 16 and 17 across, 33 and 34 down.
    const QRect expected(0, 0, side / 4, side / 2);
    for (const QPoint pixel : {QPoint(0, 0), QPoint(16, 33), QPoint(17, 0), QPoint(0, 34), QPoint(67, 0)})
        EXPECT_EQ(image.pixel(pixel), expected.contains(pixel) ? red : 0) << pixel.x() << ", " << pixel.y();

    drawing.open({512, 512}, {layerWith("moved", {300, 0})});
    // Many cells share one pixel here, so the one painted cell must not be lost. The layer has the
    // same id as before, hence the wait for a red pixel and not merely for an image.
    EXPECT_TRUE(QTest::qWaitFor([&] { return thumbnails.of("moved").pixel(300 * side / 512, 0) == red; }))
        << "a single cell of a large canvas shows too";
}

TEST(LayerThumbnails, AreMadeAgainOnlyForTheLayerThatChanged)
{
    Drawing drawing;
    LayerThumbnails thumbnails;
    thumbnails.follow(&drawing);
    drawing.open({4, 4}, {layerWith("quiet", {0, 0}), layerWith("busy", {0, 0})});
    ASSERT_TRUE(QTest::qWaitFor([&] { return !thumbnails.of("busy").isNull(); }));
    // A QImage gets another key when it is replaced or changed, so an equal key later means that
    // this one was left alone.
    const qint64 before = thumbnails.of("quiet").cacheKey();

    int times = 0;
    QObject::connect(&thumbnails, &LayerThumbnails::changed, [&] { ++times; });
    drawing.setActiveLayerIndex(1);
    // The first 15 steps already reach every cell but (0, 0), which was red before; the rest only
    // add changes.
    for (int x = 1; x < 100; ++x)
        drawing.draw([x](EditorLayer &layer) { layer.pixels.set(x % 4, x / 4 % 4, red); });
    EXPECT_TRUE(QTest::qWaitFor([&] { return thumbnails.of("busy").pixel(side - 1, side - 1) == red; }));
    EXPECT_EQ(thumbnails.of("quiet").cacheKey(), before);
    // The 99 changes must be gathered into one or two rounds, not drawn one by one.
    EXPECT_LE(times, 2);
}
