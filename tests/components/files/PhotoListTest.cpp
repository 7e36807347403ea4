/*
 * Checks pictures on their way from the user to the server: what photoToSend and pictureToSend
 * leave of a file, how the grid adds, removes and sorts photos, and what PhotoList uploads. The
 * helpers at the top build files with known colours and hidden texts, so that a test can look for
 * the first and for the absence of the second. The PhotoGrid fixture answers file questions from
 * chosen and gathers messages in told; its tests pick files and compare the order of their names.
 * The last test does without the grid and sends to a test server whose connection breaks once.
 */
#include "components/files/PhotoList.h"

#include "api/client/ApiException.h"
#include "api/session/AuthNotifier.h"
#include "components/files/FileDialogs.h"
#include "components/layers/Layers.h"
#include "components/motion/Motion.h"
#include "core/pictures/PictureFile.h"
#include "patterns/gif/GifWriter.h"
#include "support/Await.h"
#include "support/PhonePhoto.h"
#include "support/TestProgram.h"
#include "support/TestView.h"

#include <QQmlComponent>
#include <QTest>
#include <gtest/gtest.h>

namespace {

/// Red above blue, in many shades if it is a photo, with a text in the file.
QByteArray picture(QSize size, const char *format, int alpha = 255, bool isPhoto = false)
{
    QImage image(size, QImage::Format_ARGB32);
    image.fill(QColor(0, 0, 255, alpha));
    // Blocks of 20 by 20 pixels get shades of their own. Their red and green stay below 100 and
    // their blue at 255, so colorAt still calls them blue.
    for (int y = size.height() / 2; isPhoto && y < size.height(); ++y) {
        for (int x = 0; x < size.width(); ++x)
            image.setPixelColor(x, y, QColor(x / 20 % 100, y / 20 % 100, 255));
    }
    for (int y = 0; y < size.height() / 2; ++y) {
        for (int x = 0; x < size.width(); ++x)
            image.setPixelColor(x, y, QColor(255, 0, 0, alpha));
    }
    // This text is written into the file beside the pixels, and the tests look for "Baker" in what
    // is sent.
    image.setText("Comment", "Baker Street");
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    image.save(&file, format);
    return file.data();
}

/// As a camera writes it that was turned to the right: its maker, and which way is up.
QByteArray cameraPhoto(QSize size)
{
    const QByteArray notes = QByteArray::fromHex("457869660000" // "Exif"
                                                 "49492a0008000000" // numbers have their low byte first
                                                 "0200"
                                                 "0f0102000c00000026000000" // the maker stands at byte 38
                                                 "120103000100000006000000"
                                                 "00000000")
        + QByteArray("Holmes & Co", 12);
    // The length of a JPEG segment counts its own two bytes but not the marker before it: 56 bytes
    // of notes give 58. It is written with the high byte first, unlike the numbers inside the
    // notes.
    const qsizetype length = notes.size() + 2;
    QByteArray photo = picture(size, "jpg");
    // The first two bytes mark the start of a JPEG, so the notes go in right behind them.
    return photo.insert(2, QByteArray::fromHex("ffe1") + char(length >> 8) + char(length) + notes);
}

// Takes the place in shares of the width and height, from 0 to just below 1. The limit of 150
// leaves room for what JPEG does to a colour; one that is neither red nor blue comes back as its
// code, which then shows in the failure.
QString colorAt(const QImage &image, double x, double y)
{
    const QColor color = image.pixelColor(int(x * image.width()), int(y * image.height()));
    return color.red() > 150 ? "red" : color.blue() > 150 ? "blue" : color.name();
}

} // namespace

TEST(PhotoToSend, TellsNothingButItsPixels)
{
    // The ending of the sent name follows the format that is chosen, not the old name:
    // "pattern.webp" holds a PNG, and "cut" has no ending at all. Of "cat.2.JPEG" just the last
    // part is replaced. The picture with many shades stays a JPEG and is made to fit 2048: 2500 *
    // 2048 / 5000 = 1024. The camera's 60 by 40 becomes 40 by 60, since it is stored upright.
    const struct {
        QString name;
        QByteArray file;
        QString sentName;
        QSize size;
        const char *colors; // above, below, left and right
    } cases[] = {
        {"IMG_1.HEIC", phonePhoto(), "IMG_1.png", {8, 16}, ""},
        {"cat.2.JPEG", cameraPhoto({60, 40}), "cat.2.png", {40, 60}, "blue red"},
        {"large.jpg", picture({5000, 2500}, "jpg", 255, true), "large.jpg", {2048, 1024}, "red blue"},
        {"pattern.webp", picture({30, 20}, "png"), "pattern.png", {30, 20}, "red blue"},
        {"cut", picture({30, 20}, "png", 200), "cut.png", {30, 20}, "red blue"},
    };
    for (const auto &[name, file, sentName, size, colors] : cases) {
        SCOPED_TRACE(name.toStdString());
        const PickedImage sent = photoToSend(file, name);
        EXPECT_EQ(sent.name, sentName);
        // The last two are the names under which JPEG and PNG files keep a colour profile.
        for (const char *secret : {"Exif", "Holmes", "Baker", "ICC_PROFILE", "iCCP"})
            EXPECT_FALSE(sent.bytes.contains(secret)) << secret;
        PictureFile read(sent.bytes);
        // The pixels themselves must be turned, because the note that told which way is up is
        // gone.
        EXPECT_EQ(read.reader.transformation(), QImageIOHandler::TransformationNone);
        const QImage image = read.reader.read();
        EXPECT_EQ(image.size(), size);
        // The phone's photo has no colours listed, so its size is all that is compared.
        if (*colors)
            EXPECT_TRUE(QString(colors).contains(colorAt(image, 0.1, 0.5))) << "it is one of its colours";
    }
    // Turned to the right, what was above lies on the right.
    const QImage upright = QImage::fromData(photoToSend(cameraPhoto({60, 40}), "").bytes);
    EXPECT_EQ(colorAt(upright, 0.9, 0.5), "red");
    EXPECT_EQ(colorAt(upright, 0.1, 0.5), "blue");
}

TEST(PictureToSend, GoesOnMoving)
{
    GifWriter gif({2, 1});
    QImage cells(2, 1, QImage::Format_ARGB32);
    for (const QRgb color : {0xFFB5482A, 0xFF2A48B5}) {
        cells.fill(color);
        // The delay is in hundredths of a second, so 30 comes back as 300 milliseconds below.
        gif.add(cells, 30);
    }
    QByteArray file = gif.finish();
    // The last byte ends a GIF, so the comment has to go in front of it. 0C is 12, the length of
    // the text, and the zero closes the comment.
    file.insert(file.size() - 1, QByteArray::fromHex("21FE0C") + "Baker Street" + char(0));
    const PickedImage sent = pictureToSend(file, "cat.GIF");
    EXPECT_EQ(sent.name, "cat.gif");
    EXPECT_FALSE(sent.bytes.contains("Baker"));
    PictureFile read(sent.bytes);
    ASSERT_EQ(read.reader.imageCount(), 2);
    // Each read goes on to the next frame, so the order of these lines matters: first colour, its
    // delay, second colour.
    EXPECT_EQ(read.reader.read().pixel(1, 0), 0xFFB5482A) << "as sharp as before";
    EXPECT_EQ(read.reader.nextImageDelay(), 300);
    EXPECT_EQ(read.reader.read().pixel(0, 0), 0xFF2A48B5);
    EXPECT_EQ(pictureToSend(picture({30, 20}, "png"), "still.png").name, "still.png");
}

namespace {

// Shows a grid on a page that can scroll, with files from a temporary folder. The view is declared
// after chosen and told, which its callbacks use, so it is destroyed before them; photos refers
// into the view and has to come after it.
class PhotoGrid : public testing::Test {
protected:
    PhotoGrid()
    {
        // The tests press at the places that tile() works out, where the tiles are at rest.
        view.shared<Motion>().setReduced(true);
        // Takes the place of the file dialog: whatever is asked, the answer is the present content
        // of chosen.
        view.shared<FileDialogs>().answerer = [this](const FileQuestion &) { return chosen; };
        QObject::connect(&view.shared<Layers>(), &Layers::toastWanted, [this](const QString &text) { told += text; });
    }

    // The file is closed when this returns, so it is complete before anybody picks it.
    QString write(const QString &name, const QByteArray &bytes) const
    {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(bytes) == bytes.size());
        return file.fileName();
    }
    /// Adds photos named "1", "2", …
    void add(int count)
    {
        // The numbers go on from one call to the next: after add(4), add(7) makes "5" to "11".
        // Each picture is 10 pixels higher than the one before, so no two are the same.
        chosen.clear();
        for (int i = 0; i < count; ++i) {
            const QString name = QString::number(++made);
            chosen += write(name, picture({60, 10 * made}, "png"));
        }
        pick();
    }
    void pick()
    {
        view.click(*view.button("Add a photo"));
        // Photos are still being read when the click returns, and the order would be looked at too
        // early.
        EXPECT_TRUE(view.waitUntil([&] { return !photos.isAdding(); }));
    }
    QString order() const
    {
        QStringList names;
        for (int row = 0; row < photos.count(); ++row)
            names += photos.at(row).value<AttachedPhoto>().file.name.section('.', 0, 0);
        return names.join(' ');
    }
    /// The middle of a tile.
    QPoint tile(int index) const { return {10 + 66 + index % 3 * 144, 100 + index / 3 * 144}; }
    // Goes from some handle up to the parent of the tiles and picks the tile by its place, because
    // the order of child items need not be the order on the screen. There must be a tile with this
    // index.
    QQuickItem *handle(int index)
    {
        const QString text = "Drag to change the order";
        const auto tiles = view.button(text)->parentItem()->parentItem()->childItems();
        const auto isThere = [&](QQuickItem *tile) { return tile->property("place") == index; };
        const auto parts = (*std::ranges::find_if(tiles, isThere))->findChildren<QQuickItem *>();
        return *std::ranges::find_if(parts, [&](QQuickItem *part) { return part->property("text") == text; });
    }

    QTemporaryDir folder;
    QStringList chosen;
    QStringList told;
    int made = 0;
    // The page is 900 high in a window of 560, so it has room to scroll, and contentY tells
    // whether a gesture moved the page or a photo.
    TestView view{R"(
        Rectangle {
            color: AppColors.cardBackground
            LayerHost { z: 1 }
            PhotoList { id: list; objectName: "photos" }
            Flickable {
                objectName: "page"
                anchors.fill: parent
                contentHeight: 900
                PhotoGrid { x: 10; y: 10; width: 420; title: "Photos"; hint: "Show your beads"; photos: list }
            }
        })",
                  {440, 560}};
    PhotoList &photos = *view.root()->findChild<PhotoList *>("photos");
};

} // namespace

TEST_F(PhotoGrid, TakesNinePhotosAndNoMore)
{
    add(4);
    EXPECT_EQ(order(), "1 2 3 4");
    EXPECT_TRUE(photos.isChanged());
    // Two of the three files are no pictures, yet one message is expected for both, and the good
    // one is still taken.
    chosen = {write("text", "text"), write("empty", ""), write("phone", phonePhoto())};
    pick();
    EXPECT_EQ(order(), "1 2 3 4 phone") << "the others are none";
    EXPECT_EQ(told, QStringList("This picture can't be opened. Choose another one."));
    // Five are there, so four of the seven find room and "9" to "11" are left out.
    add(7);
    EXPECT_EQ(order(), "1 2 3 4 phone 5 6 7 8");
    // With nine photos this must end at once, without starting to add.
    photos.add();
    EXPECT_FALSE(photos.isAdding());

    view.keepPicture("photo-grid");
    view.click(*view.button("Remove this photo"));
    EXPECT_EQ(order(), "2 3 4 phone 5 6 7 8");
    view.button("Add a photo");
}

TEST_F(PhotoGrid, IsSortedByDraggingAndByKeys)
{
    add(5);
    // The picture is kept while the button is still down, so it shows the tile in the air.
    const auto drag = [&](int from, int to) {
        view.press(tile(from));
        view.move((tile(from) + tile(to)) / 2);
        view.move(tile(to));
        if (from == 0)
            view.keepPicture("photo-grid-dragging");
        view.release(tile(to));
    };
    // The photo is taken out and put in at the goal, and those between move up by one; it does not
    // change places with the one at the goal.
    drag(0, 4);
    EXPECT_EQ(order(), "2 3 4 5 1");
    drag(3, 1);
    EXPECT_EQ(order(), "2 5 3 4 1");
    EXPECT_EQ(view.find("page")->property("contentY"), 0) << "the page stays where it is";

    // The focus goes along with the photo, so all steps move "5". Down means three places on: from
    // place 2 that would be 5, which is past the end, so nothing happens; from place 0 it is 3.
    handle(1)->forceActiveFocus();
    const std::pair<Qt::Key, QString> steps[] = {{Qt::Key_Right, "2 3 5 4 1"},
                                                 {Qt::Key_Down, "2 3 5 4 1"},
                                                 {Qt::Key_Home, "5 2 3 4 1"},
                                                 {Qt::Key_Down, "2 3 4 5 1"},
                                                 {Qt::Key_Left, "2 3 5 4 1"}};
    for (const auto &[key, expected] : steps) {
        view.pressKey(key);
        EXPECT_EQ(order(), expected);
    }
}

TEST_F(PhotoGrid, LetsAFingerScrollUnlessItRestsOnAPhoto)
{
    add(5);
    static QPointingDevice *const screen = QTest::createTouchDevice();
    QWindow *window = view.root()->window();
    // The quick swipe comes first since it leaves the order as it was. The finger goes 144 up in
    // steps of 18, from photo 5 to photo 2; after a rest of a second the same way carries the
    // photo along.
    for (const bool rests : {false, true}) {
        QTest::touchEvent(window, screen).press(0, tile(4));
        view.wait(rests ? 1000 : 20);
        for (int step = 1; step <= 8; ++step) {
            QTest::touchEvent(window, screen).move(0, tile(4) + (tile(1) - tile(4)) * step / 8);
            view.wait(10);
        }
        QTest::touchEvent(window, screen).release(0, tile(1));
        EXPECT_EQ(order(), rests ? "1 5 2 3 4" : "1 2 3 4 5");
        EXPECT_EQ(view.find("page")->property("contentY").toDouble() > 0, !rests);
        // The page may still glide after the swipe. It has to be back at the top before the next
        // round, or tile() would point beside the photos.
        view.wait(500);
        view.find("page")->setProperty("contentY", 0);
    }
}

TEST(PhotoList, SendsOnlyWhatTheServerLacksAndGoesOnAfterAFailure)
{
    TestProgram program({600, 400});
    program.server.accounts.add("mei", "secret");
    ASSERT_TRUE(await(program.shared<AuthNotifier>().login("mei", "secret")));
    QQmlComponent component(qmlEngine(&program.window()));
    component.setData("import Tessellane.Components\nPhotoList {}", {});
    const std::unique_ptr<QObject> made(component.create());
    auto &photos = dynamic_cast<PhotoList &>(*made);

    QTemporaryDir folder;
    QStringList chosen;
    for (const char *name : {"a.png", "b.png"}) {
        QFile file(folder.filePath(name));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write(picture({20, 20}, "png"));
        chosen += file.fileName();
    }
    // This one already has an address and a number, so it must come back as it is, without an
    // upload.
    const PhotoImage old{.url = "https://example.org/old.jpg", .fileRecordId = 70};
    photos.show({old});
    EXPECT_FALSE(photos.isChanged());
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) { return chosen; };
    photos.add();

    QList<int> numbers;
    // Several signals may come with the same number, so repeats are left out. Numbers are places
    // in the list from 1: the old photo is passed over, 2 and 3 are sent, and 0 follows at the
    // end, even after a failure.
    QObject::connect(&photos, &PhotoList::sendingChanged, [&] {
        const int number = photos.property("sendingNumber").toInt();
        if (numbers.isEmpty() || numbers.last() != number)
            numbers += number;
    });
    int uploads = 0;
    // Breaks the connection on the second upload. The path is asked for again because the count
    // stays at 2 while other requests pass; the upload after that is the third and gets through.
    program.server.chance = [&](const standin::Request &request) {
        uploads += request.path == "/api/upload";
        return Disturbance{.disconnects = uploads == 2 && request.path == "/api/upload"};
    };
    EXPECT_THROW(await(photos.send("artwork_real_photo")), ApiException);
    EXPECT_EQ(numbers, QList<int>({2, 3, 0}));

    // The first photo arrived before the break, so just the second is uploaded now: two requests
    // from the first try and one from this make three.
    const QList<PhotoImage> sent = await(photos.send("artwork_real_photo"));
    ASSERT_EQ(sent.size(), 3);
    EXPECT_EQ(sent[0], old);
    EXPECT_EQ(sent[1].fileRecordId, 1);
    EXPECT_EQ(sent[2].fileRecordId, 2);
    EXPECT_NE(sent[1].url, sent[2].url);
    const auto requests = program.server.requestsTo("/api/upload");
    EXPECT_EQ(requests.size(), 3) << "what has arrived is not sent again";
    EXPECT_EQ(requests.last().formPart("scene"), "artwork_real_photo");
}
