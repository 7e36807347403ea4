/*
 * Tests the crop pages as a user meets them, and the PictureCropper behind them on its own. The
 * fixture pushes a crop page over a plain one and collects what it answers when it closes, so a
 * test can check both the answer and the number of pages left. The pictures are made of four
 * coloured quarters, whose corners tell how the result was turned or flipped.
 */
#include "support/TestView.h"

#include "components/cropping/PictureCropper.h"
#include "components/motion/Motion.h"
#include "components/navigation/Router.h"

#include <QBuffer>
#include <QQuickWindow>
#include <QSignalSpy>
#include <QTest>
#include <gtest/gtest.h>

namespace {

const QColor red(255, 0, 0), green(0, 255, 0), blue(0, 0, 255), white(255, 255, 255);

/// Four quarters: red and green above, blue and white below.
QByteArray quarters(QSize size)
{
    QImage image(2, 2, QImage::Format_RGB32);
    image.setPixelColor(0, 0, red);
    image.setPixelColor(1, 0, green);
    image.setPixelColor(0, 1, blue);
    image.setPixelColor(1, 1, white);
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    // Scaling without smoothing keeps the quarters sharp, and PNG keeps their colours exact, so
    // corners can be compared without a tolerance.
    image.scaled(size).save(&file, "png", 80);
    return file.data();
}

/// A page over another one, which keeps what it is answered.
class CropPageTest : public testing::Test {
protected:
    // The page is a piece of QML source that begins inside a string: it ends the name with its own
    // quote and brings the page's properties along.
    void open(const QByteArray &page, const QByteArray &bytes, QSize size = {800, 600})
    {
        view = std::make_unique<TestView>(R"(
            Item {
                property var bytes
                property var answers: []
                LayerHost {}
                PageStackView { anchors.fill: parent; focus: true; stack: Router.pages }
                function open() {
                    Router.pushView("Tessellane.Components/Divider")
                    Router.pushView("Tessellane.)"
                                              + page + R"(, answer => answers = [...answers, answer])
                }
            })",
                                          size);
        view->shared<Motion>().setReduced(true);
        // Must come before open() is invoked, which hands the bytes to the page.
        view->root()->setProperty("bytes", bytes);
        QMetaObject::invokeMethod(view->root(), "open");
    }

    int pages() const { return view->shared<Router>().pages()->depth(); }
    // A list made in QML arrives wrapped in a QJSValue and has to be unpacked first.
    QVariantList answers() const { return view->root()->property("answers").value<QJSValue>().toVariant().toList(); }
    // Also checks that there is exactly one answer. The image is null when the answer holds no
    // picture.
    QImage answer() const
    {
        EXPECT_TRUE(view->waitUntil([&] { return !answers().isEmpty(); }));
        EXPECT_EQ(answers().size(), 1);
        return QImage::fromData(answers().value(0).toByteArray());
    }
    // Waits because a page may need time to load its picture before its buttons can be used. The
    // button is returned even if the wait fails.
    QQuickItem *whenReady(const QString &button)
    {
        QQuickItem *item = view->button(button);
        EXPECT_TRUE(view->waitUntil([&] { return item->isEnabled(); }));
        return item;
    }

    std::unique_ptr<TestView> view;
};

const QByteArray avatarPage = R"(Account/ImageCropPage", {imageBytes: bytes})";
const QByteArray adjustPage =
    R"(Components/ImageAdjustCropPage", {imageBytes: bytes, title: "Crop", tip: "Close around it"})";

} // namespace

TEST_F(CropPageTest, AnswersWhatIsFramedAsItLies)
{
    struct Case {
        QStringList buttons;
        QList<QColor> corners; // from the upper left one to the right
    };
    // Rotate turns clockwise, so blue comes from the lower left to the upper left. Flip before it
    // has put white there instead, which shows that the steps apply in the order they were
    // pressed.
    const Case cases[] = {
        {{}, {red, green, blue, white}},
        {{"Flip"}, {green, red, white, blue}},
        {{"Rotate"}, {blue, red, white, green}},
        {{"Flip", "Rotate"}, {white, green, blue, red}},
        {{"Rotate", "Flip", "Reset"}, {red, green, blue, white}},
    };
    for (const auto &[buttons, corners] : cases) {
        SCOPED_TRACE(buttons.join(", ").toStdString());
        open(adjustPage, quarters({400, 200}), {buttons.size() == 1 ? 719 : 720, 600}); // either layout
        for (const QString &button : buttons)
            view->click(*whenReady(button));
        view->click(*whenReady("Apply"));
        const QImage image = answer();
        const int right = image.width() - 1;
        const int bottom = image.height() - 1;
        // A quarter turn swaps the sides. In the only case with three buttons, Reset has undone
        // it.
        EXPECT_EQ(image.size(), buttons.contains("Rotate") && buttons.size() < 3 ? QSize(200, 400) : QSize(400, 200));
        EXPECT_EQ((QList<QColor>{image.pixelColor(0, 0), image.pixelColor(right, 0), image.pixelColor(0, bottom),
                                 image.pixelColor(right, bottom)}),
                  corners);
    }
}

TEST_F(CropPageTest, CutsALargePictureFromTheFileItself)
{
    open(avatarPage, quarters({6000, 2400})); // more than any screen shows
    QQuickItem *confirm = whenReady("Use this picture");
    EXPECT_TRUE(view->root()->window()->activeFocusItem()->inherits("CropFrame")) << "the keys must move the frame";
    view->click(*confirm);
    const QSize size = answer().size();
    // The largest square in 6000 by 2400 has sides of 2400, so nothing was scaled down for
    // display. The width may be off by one through rounding.
    EXPECT_NEAR(size.width(), 2400, 1);
    EXPECT_EQ(size.height(), 2400);
}

TEST_F(CropPageTest, ClosesOnceAndNeverThePageBelow)
{
    open(avatarPage, quarters({1500, 1500}));
    QQuickItem *confirm = whenReady("Use this picture");
    view->click(*confirm);
    // Further clicks on a page that is about to close must neither answer again nor close the page
    // below it, which leaves a depth of one.
    view->click(*confirm);
    view->click(*view->button("Save"));
    EXPECT_FALSE(answer().isNull());
    EXPECT_EQ(pages(), 1);

    open(avatarPage, quarters({1500, 1500}));
    view->shared<Motion>().setReduced(false); // the page is still seen when its picture arrives
    view->click(*whenReady("Use this picture"));
    // Goes back while the crop may still be running. The one answer must then be empty, and the
    // wait gives a late picture the time to cause a second one.
    view->shared<Router>().back();
    view->wait(600);
    EXPECT_EQ(answers(), QVariantList{QVariant()});
    EXPECT_EQ(pages(), 1);
}

TEST_F(CropPageTest, TellsThatAFileIsNoPicture)
{
    open(adjustPage, "no picture");
    // The file is found unreadable only after a while, so Rotate going off is the sign to wait
    // for. Apply must be off then too.
    EXPECT_TRUE(view->waitUntil([&] { return !view->button("Rotate")->isEnabled(); }));
    view->wait(100);
    EXPECT_FALSE(view->button("Apply")->isEnabled());
    view->keepPicture("no-picture");
    view->click(*view->button("Cancel"));
    EXPECT_EQ(answers(), QVariantList{QVariant()});
}

TEST(PictureCropper, GivesUpOnlyTheCropThatTakesTooLong)
{
    PictureCropper cropper;
    const QSignalSpy failed(&cropper, &PictureCropper::cropFailed);
    const QSignalSpy cropped(&cropper, &PictureCropper::cropped);
    cropper.open(quarters({3000, 3000}));
    // Without patience the crop of this large picture is given up before it can be finished.
    cropper.setProperty("patience", 0);
    cropper.crop({});
    ASSERT_TRUE(TestView::waitUntil([&] { return failed.size() == 1; }));
    EXPECT_FALSE(cropper.property("busy").toBool());

    // What the first one still brings must not be taken for the second one, nor its end for a failure.
    cropper.setProperty("patience", 20'000);
    // The area is given in shares of the picture: 0.5 and 0.1 of 3000 make 1500 by 300. That size
    // tells this result from the one of the first crop, which takes the whole picture.
    cropper.crop({.area = {0, 0, 0.5, 0.1}});
    ASSERT_TRUE(TestView::waitUntil([&] { return !cropped.isEmpty(); }));
    // Leaves time for a late result of the abandoned crop, which would raise one of the two
    // counts.
    TestView::wait(500);
    ASSERT_EQ(cropped.size(), 1);
    EXPECT_EQ(QImage::fromData(cropped[0][0].toByteArray()).size(), QSize(1500, 300));
    EXPECT_EQ(failed.size(), 1);
}

TEST(PictureCropper, ACroppedPictureDoesNotTellWhereItWasTaken)
{
    for (const char *format : {"png", "jpg"}) {
        QImage photo(20, 20, QImage::Format_RGB32);
        photo.fill(red);
        photo.setText("XML:com.adobe.xmp", "Lake Street 7");
        QBuffer file;
        file.open(QIODevice::WriteOnly);
        photo.save(&file, format);
        // Makes sure that the format has really stored the text, or its absence later would prove
        // nothing.
        ASSERT_FALSE(QImage::fromData(file.data()).textKeys().isEmpty());

        PictureCropper cropper;
        const QSignalSpy cropped(&cropper, &PictureCropper::cropped);
        cropper.open(file.data());
        // An empty request takes the whole picture, so the size stays and only the text may be
        // missing.
        cropper.crop({});
        ASSERT_TRUE(TestView::waitUntil([&] { return !cropped.isEmpty(); }));
        const QImage picture = QImage::fromData(cropped[0][0].toByteArray());
        EXPECT_EQ(picture.size(), photo.size());
        EXPECT_EQ(picture.textKeys(), QStringList());
    }
}
