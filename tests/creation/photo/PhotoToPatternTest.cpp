/*
 * Turns a drawn picture into a bead pattern on two pages, one that frames the photo and one that
 * converts it, and checks the answer that the opener gets back. open() builds a new view with a
 * small page of its own, which pushes the framing page and collects its answers; the tests then
 * click buttons by their names or change the PhotoPattern behind the pages directly. Conversion
 * runs in the background, so the checks wait for its state, and abandoned pages answer once with
 * an empty value.
 */
#include "support/TestView.h"
#include "support/Warnings.h"

#include "components/layers/Layers.h"
#include "components/motion/Motion.h"
#include "components/navigation/Router.h"
#include "creation/photo/PhotoPattern.h"

#include <QBuffer>
#include <QPainter>
#include <gtest/gtest.h>

namespace {

// Has the four colours of drawnPicture() exactly, so a quarter keeps its colour in the pattern.
const QList<PixelColor> beads = {{"R", "#FF0000"}, {"G", "#00C000"}, {"B", "#0000FF"}, {"W", "#FFFFFF"}};

/// Four quarters: red and green above, blue and white below.
QByteArray drawnPicture()
{
    QImage image(800, 600, QImage::Format_RGB32);
    image.fill(Qt::white);
    QPainter painter(&image);
    painter.fillRect(0, 0, 400, 300, "#FF0000");
    painter.fillRect(400, 0, 400, 300, "#00C000");
    painter.fillRect(0, 300, 400, 300, "#0000FF");
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    image.save(&file, "png");
    return file.data();
}

/// The first item with a property, and its value.
QVariant propertyIn(const QQuickItem &item, const char *name)
{
    // A property that an item doesn't have reads as invalid, and then the search goes on through
    // its children, depth first.
    QVariant value = item.property(name);
    for (const QQuickItem *child : item.childItems()) {
        if (value.isValid())
            break;
        value = propertyIn(*child, name);
    }
    return value;
}

class PhotoToPatternTest : public testing::Test {
protected:
    // Replaces the view of an earlier call, so a test can open several pictures in a row; told is
    // not emptied by this.
    void open(const QByteArray &picture, const QList<PixelColor> &palette = beads, QSize size = {900, 800})
    {
        view = std::make_unique<TestView>(R"(
            Item {
                property var answers: []
                LayerHost {}
                PageStackView { anchors.fill: parent; focus: true; stack: Router.pages }
                function open(input) {
                    Router.pushView("Tessellane.Creation/ImageToPixelCropPage", {input},
                                    answer => answers = [...answers, answer])
                }
            })",
                                          size);
        view->shared<Motion>().setReduced(true);
        // Is connected before the page opens, so a toast about the photo itself isn't missed.
        QObject::connect(&view->shared<Layers>(), &Layers::toastWanted, view->root(),
                         [this](const QString &text) { told += text; });
        const ImageToPixelInput input{picture, palette, "mard"};
        QMetaObject::invokeMethod(view->root(), "open", Q_ARG(QVariant, QVariant::fromValue(input)));
    }

    void click(const QString &button)
    {
        QQuickItem *item = view->button(button);
        // Next stays disabled until the photo is open, so a click has to wait for that.
        ASSERT_TRUE(view->waitUntil([&] { return item->isEnabled(); })) << button.toStdString();
        view->click(*item);
    }
    bool isChosen(const QString &chip) const { return view->button(chip)->property("selected").toBool(); }
    PhotoPattern &photo() const { return *propertyIn(*view->root(), "photo").value<PhotoPattern *>(); }
    PictureFrame frame() const { return propertyIn(*view->root(), "frame").value<PictureFrame>(); }

    // The QML array arrives as a QJSValue and has to be converted before C++ can take it as a
    // list.
    QVariantList answers() const { return view->root()->property("answers").value<QJSValue>().toVariant().toList(); }
    PatternDocument pattern() const
    {
        // Waits for the one answer, by which time both pages must have closed.
        EXPECT_TRUE(view->waitUntil([&] { return !answers().isEmpty(); }));
        EXPECT_EQ(answers().size(), 1);
        EXPECT_EQ(view->shared<Router>().pages()->depth(), 0);
        return answers().value(0).value<PatternDocument>();
    }

    /// The toasts so far.
    QStringList told;
    std::unique_ptr<TestView> view;
};

} // namespace

TEST_F(PhotoToPatternTest, AnswersWithThePatternOfWhatIsFramed)
{
    struct Case {
        QStringList buttons;
        QSize size;
        QList<QColor> corners; // from the upper left one to the right
    };
    const QColor red("#FF0000"), green("#00C000"), blue("#0000FF"), white("#FFFFFF");
    // The number is the longer side. Full keeps 4:3, so 36 gives 36 × 27, and Flip swaps left and
    // right. Rotate turns the picture clockwise, which brings blue from the lower left to the
    // upper left and makes 52 the height: 52 × 3 / 4 = 39. For 16:9, 36 × 9 / 16 = 20.25 becomes
    // 20.
    const Case cases[] = {
        {{"Next"}, {52, 52}, {red, green, blue, white}},
        {{"Full", "Flip", "Next", "36"}, {36, 27}, {green, red, white, blue}},
        {{"Full", "Rotate", "Next"}, {39, 52}, {blue, red, white, green}},
        {{"16:9", "36", "Next"}, {36, 20}, {red, green, blue, white}},
    };
    for (const auto &[buttons, size, corners] : cases) {
        SCOPED_TRACE(buttons.join(", ").toStdString());
        open(drawnPicture(), beads, {buttons.size() == 1 ? 899 : 900, 800}); // either layout
        for (const QString &button : buttons)
            click(button);
        click("Use this pattern");
        const PatternDocument document = pattern();
        EXPECT_EQ(QSize(document.width, document.height), size);
        EXPECT_EQ(document.colors.size(), 4);
        EXPECT_EQ(document.beadBrandKey, "mard");
        EXPECT_TRUE(document.paletteAdaptedAt);
        EXPECT_TRUE(QRegularExpression("^Canvas_\\d{8}[0-9A-F]{4}$").match(document.name).hasMatch());
        const QImage image = QImage::fromData(QByteArray::fromBase64(document.thumbnail->toLatin1()));
        const int right = image.width() - 1;
        const int bottom = image.height() - 1;
        EXPECT_EQ((QList<QColor>{image.pixelColor(0, 0), image.pixelColor(right, 0), image.pixelColor(0, bottom),
                                 image.pixelColor(right, bottom)}),
                  corners);
    }
}

TEST_F(PhotoToPatternTest, ShowsAndAnswersOnlyTheNewest)
{
    open(drawnPicture());
    click("Next");
    ASSERT_TRUE(view->waitUntil([&] { return photo().hasPattern(); }));

    QList<int> shown;
    // Notes a width only when it differs from the last, so the list tells which patterns were
    // shown, in order.
    QObject::connect(&photo(), &PhotoPattern::changed, view->root(), [&] {
        if (const int width = photo().property("pattern").value<QImage>().width(); !shown.endsWith(width))
            shown << width;
    });
    photo().change({{"boardSize", 200}});
    photo().change({{"boardSize", 36}});
    // Asks for the answer while a pattern 52 wide is still there; the answer has to wait for the
    // 36.
    photo().finish();
    EXPECT_EQ(pattern().width, 36);
    view->wait(200); // the first one may still be under way
    EXPECT_EQ(shown, (QList<int>{52, 36}));
}

TEST_F(PhotoToPatternTest, HasThePatternBeforeTheUserGoesOn)
{
    open(drawnPicture());
    EXPECT_TRUE(view->waitUntil([&] { return photo().hasPattern(); }));
    click("16:9");
    const auto patternSize = [&] { return photo().property("pattern").value<QImage>().size(); };
    // The pattern follows the frame while the user is still on the first page: 52 × 9 / 16 =
    // 29.25, so 29 high.
    EXPECT_TRUE(view->waitUntil([&] { return patternSize() == QSize(52, 29); }));
}

TEST_F(PhotoToPatternTest, FirstFramesThePhotoWholeIfItHasTheShapeOfThePattern)
{
    open(drawnPicture());
    ASSERT_TRUE(view->waitUntil([&] { return photo().isOpen(); }));
    EXPECT_NEAR(frame().area.height(), 0.82, 0.01);
    click("4:3");
    EXPECT_EQ(frame().area, QRectF(0, 0, 1, 1));
    click("3:4");
    EXPECT_NEAR(frame().area.height(), 0.82, 0.01);
    // The turned photo is 600 × 800, which is 3:4 as chosen, so it fits whole again.
    click("Rotate");
    EXPECT_EQ(frame().area, QRectF(0, 0, 1, 1));
}

TEST_F(PhotoToPatternTest, KeepsEveryChoiceOnTheWayBackAndForth)
{
    open(drawnPicture());
    click("3:4");
    ASSERT_TRUE(view->waitUntil([&] { return photo().isOpen(); }));
    // Moves the frame away from its first place, or else a forgotten frame would go unnoticed.
    view->pressKey(Qt::Key_Right);
    const PictureFrame framed = frame();
    click("Next");
    click("72");
    click("Drawing");
    // Takes away what nothing refers to any more, so choices that live on by luck would be lost
    // here.
    qmlEngine(view->root())->collectGarbage();
    view->click(*view->button("Back"));

    EXPECT_TRUE(isChosen("72"));
    EXPECT_TRUE(isChosen("3:4"));
    EXPECT_EQ(frame(), framed);
    click("Next");
    EXPECT_TRUE(isChosen("Drawing"));
    ASSERT_TRUE(view->waitUntil([&] { return !photo().property("isConverting").toBool(); }));
    view->shared<Router>().goHome(); // closes both pages at once
    EXPECT_EQ(answers(), QVariantList{QVariant()});
}

TEST_F(PhotoToPatternTest, TellsWhyThereIsNoPattern)
{
    open("no picture");
    view->waitUntil([&] { return !photo().opening->isRunning(); });
    EXPECT_FALSE(view->button("Next")->isEnabled());
    view->keepPicture("no-picture");
    click("Back");
    EXPECT_EQ(answers(), QVariantList{QVariant()});

    open(drawnPicture(), {});
    click("Next");
    ASSERT_TRUE(view->waitUntil([&] { return photo().property("failure") == "convertErrEmptyPalette"; }));
    EXPECT_FALSE(view->button("Use this pattern")->isEnabled());
    view->keepPicture("no-colours");
}

TEST_F(PhotoToPatternTest, TellsWhatIsMissing)
{
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    QImage::fromData(drawnPicture()).save(&file, "jpg");
    // Has to exist before the picture is decoded, since the truncated JPEG makes the decoder warn.
    const ExpectedWarning warning("premature end");
    open(file.data().first(file.size() / 2));
    EXPECT_TRUE(view->waitUntil([&] { return photo().isOpen(); }));
    EXPECT_EQ(told, QStringList{"Part of this picture is missing. Copy or download it again."});
}

TEST_F(PhotoToPatternTest, TakesAnySizeThatAPatternCanHave)
{
    open(drawnPicture());
    for (const auto &[text, isTaken] :
         {std::pair("23", false), {"24", true}, {"200", true}, {"201", false}, {"", false}}) {
        SCOPED_TRACE(text);
        // A refused number must leave this 52 as it was.
        photo().change({{"boardSize", 52}});
        click("Custom");
        view->button("Apply");
        view->pressKey(Qt::Key_Delete); // all of it is selected
        // Qt's key codes for digits equal their characters.
        for (const char *digit = text; *digit; ++digit)
            view->pressKey(Qt::Key(*digit));
        view->pressKey(Qt::Key_Return);
        // The dialog stays open after a refused number.
        if (!isTaken)
            click("Cancel");
        view->waitUntilGone("Apply");
        EXPECT_EQ(photo().settings().boardSize, isTaken ? QString(text).toInt() : 52);
    }
}

TEST_F(PhotoToPatternTest, SaysWhenThereIsNoBackgroundToRemove)
{
    QImage motif(800, 800, QImage::Format_RGB32);
    motif.fill(Qt::white);
    QPainter(&motif).fillRect(250, 250, 300, 300, "#FF0000");
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    motif.save(&file, "png");
    // The drawn picture has four colours along its edge; the red square has plain white all around
    // it.
    for (const auto &[picture, lacksBackground] : {std::pair(drawnPicture(), true), {file.data(), false}}) {
        open(picture);
        click("Next");
        click("Remove the background");
        ASSERT_TRUE(view->waitUntil([&] { return !photo().property("isConverting").toBool(); }));
        EXPECT_EQ(view->button("Remove the background")->property("detail"),
                  lacksBackground ? "There's no plain background to remove." : "");
    }
}
