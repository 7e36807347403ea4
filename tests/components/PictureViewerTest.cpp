/*
 * Serves a still PNG and a moving GIF from a local HTTP server, opens the viewer on both as a
 * layer and watches single pixels of the rendered window. Red is the still picture, while green
 * and blue are the two frames of the moving one, so seeing both tells that it plays. Loading takes
 * time, which is why the tests poll for a colour and do not look just once.
 */
#include "components/layers/Layers.h"
#include "components/pictures/PictureLoader.h"
#include "components/theme/AppColors.h"
#include "core/pictures/PngFile.h"
#include "patterns/gif/GifWriter.h"
#include "support/TestView.h"

#include <QHttpServer>
#include <gtest/gtest.h>

namespace {

class PictureViewer : public testing::Test {
protected:
    PictureViewer()
    {
        http.route("/moving", [] {
            GifWriter film({30, 30});
            // Blue is the first frame and green the second, so a test that waits for green and
            // then for blue sees the film start over.
            for (const QColor color : {Qt::blue, Qt::green}) {
                QImage picture(30, 30, QImage::Format_ARGB32);
                picture.fill(color);
                film.add(picture, 5);
            }
            return QHttpServerResponse("image/gif", film.finish());
        });
        http.route("/still", [] {
            QImage picture(30, 30, QImage::Format_RGB32);
            picture.fill(Qt::red);
            return QHttpServerResponse("image/png", pngOf(picture));
        });
        // Without a port in the call the system picks a free one, which address() needs for its
        // URLs.
        port = http.listen(QHostAddress::LocalHost);
    }

    QString address(const char *name) const { return QStringLiteral("http://127.0.0.1:%1/%2").arg(port).arg(name); }
    QObject *open(QVariantMap properties)
    {
        QVariantList pictures;
        // The order gives the indices: 0 is the still picture, 1 the moving one.
        for (const char *name : {"still", "moving"})
            pictures += QVariantMap{{"url", address(name)}};
        properties.insert("pictures", pictures);
        return view.shared<Layers>().open("Tessellane.Components/PictureViewer", properties);
    }
    bool shows(QColor color)
    {
        return TestView::waitUntil([&] { return view.picture().pixelColor(200, 150) == color; });
    }

    QHttpServer http;
    quint16 port = 0;
    TestView view{"LayerHost {}"};
};

} // namespace

TEST_F(PictureViewer, TurnsToTheNextPictureAndPlaysWhatMoves)
{
    open({});
    EXPECT_TRUE(shows(Qt::red));
    view.keepPicture("viewer");
    view.click(*view.button("Next picture"));
    EXPECT_TRUE(shows(Qt::green));
    EXPECT_TRUE(shows(Qt::blue)) << "it begins again";
    // Right on the last picture must change nothing, so a single Left is enough to come back to
    // red.
    view.pressKey(Qt::Key_Right);
    view.pressKey(Qt::Key_Left);
    EXPECT_TRUE(shows(Qt::red)) << "after the last one comes none";
}

TEST_F(PictureViewer, ShowsAPatternWholeOnItsOwnGround)
{
    open({{"isPattern", true}});
    EXPECT_TRUE(shows(Qt::red));
    view.keepPicture("viewer_pattern");
    const QColor ground = view.shared<AppColors>().patternBackground();
    EXPECT_EQ(view.picture().pixelColor(200, 4), ground) << "the words have room of their own";
    EXPECT_EQ(view.picture().pixelColor(4, 150), ground);
}

TEST_F(PictureViewer, PlaysWhatMovesAlsoWhenThePictureBeforeComesLate)
{
    // The still picture is already being fetched when the viewer opens and turns to index 1, so it
    // can arrive while the moving one is on show. That arrival must not stop the film.
    const auto seenElsewhere = view.shared<PictureLoader>().fetch(address("still"));
    open({})->setProperty("index", 1);
    EXPECT_TRUE(TestView::waitUntil([&] { return seenElsewhere->isFinished(); }));
    EXPECT_TRUE(shows(Qt::green));
    EXPECT_TRUE(shows(Qt::blue));
}

TEST_F(PictureViewer, ShowsNothingButThePictureOnceItIsPressed)
{
    open({{"index", 1}});
    EXPECT_TRUE(shows(Qt::green));
    view.press({200, 150});
    view.release({200, 150});
    view.click(*view.button("Switch the background"));
    // This point lies near the lower left corner, away from the picture, and so shows the ground.
    EXPECT_TRUE(TestView::waitUntil([&] { return view.picture().pixelColor(10, 290) == QColor(Qt::white); }));
    view.keepPicture("viewer_alone");
    view.click(*view.button("Back"));
    view.waitUntilGone("Back");
}
