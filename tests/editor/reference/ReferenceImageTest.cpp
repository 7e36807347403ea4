/*
 * Tests the reference picture that lies on the canvas or in a small window: how it is added,
 * placed, faded, stored and removed. ReferenceEditor adds pictures through the dialogs and lets a
 * test compare the state in memory, the entry in the preferences file and what is on the screen.
 * OtherProgram puts a second store on the same file, as if two programs shared a profile. A change
 * reaches the file later than the state, so tests wait for the entry or send aboutToQuit where
 * they compare the two.
 */
#include "components/files/FileDialogs.h"
#include "components/files/PlatformImageService.h"
#include "components/layers/Layers.h"
#include "core/settings/Preferences.h"
#include "editor/reference/ReferenceImageStore.h"
#include "editor/support/TestEditor.h"
#include "support/FullDisk.h"
#include "support/TestView.h"
#include "support/Warnings.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

// Searches depth first, beginning with the item itself. An item without a source property yields
// an empty URL, so an empty source would match the first such item.
const QQuickItem *findPicture(const QQuickItem &item, const QUrl &source)
{
    if (item.property("source").toUrl() == source)
        return &item;
    for (const QQuickItem *child : item.childItems()) {
        if (const QQuickItem *found = findPicture(*child, source))
            return found;
    }
    return nullptr;
}

class ReferenceEditor : public TestEditor {
public:
    explicit ReferenceEditor(QSize canvas = {10, 10}, QSize window = {1000, 600})
        : TestEditor(window)
    {
        openNew(canvas);
    }

    ReferenceImageStore &store() const { return shared<ReferenceImageStore>(); }
    const ReferenceImageState &state() const { return store().state(); }
    QString settingsFile() const { return profile().filePath("preferences.ini"); }
    // Opens the file anew on each call, so it tells what has been written and not what the running
    // program holds. A missing entry and an empty one both give "".
    QString entry() const { return Preferences(settingsFile()).text(key).value_or(""); }
    /// What the next start finds.
    ReferenceImageState stored() const
    {
        return StoredReferenceImage(std::make_shared<SettingsFile>(settingsFile())).read();
    }

    /// Chooses a new blue picture in the dialogs.
    void add(const QString &place, QSize size = {40, 20}, const QString &name = "Cat.PNG")
    {
        const QString path = profile().filePath(name);
        QImage picture(size, QImage::Format_RGB32);
        picture.fill(Qt::blue);
        picture.save(path, "png");
        // The path is captured by value because the answerer outlives this call: it goes on
        // choosing the same file until the next add().
        shared<FileDialogs>().answerer = [path](const FileQuestion &) { return QStringList(path); };

        // The message of an earlier add() may still be on the screen, so a picture that differs
        // from this copy is needed as well to tell that the new one has arrived.
        const auto before = state().image;
        store().addReferenceImage(&drawing());
        QTest::qWait(20);
        answer(place);
        EXPECT_TRUE(QTest::qWaitFor([&] { return shows("Reference picture added") && state().image != before; }));
        EXPECT_TRUE(QTest::qWaitFor([&] { return !sizeInMemory().isEmpty(); }));
    }

    // Gives the implicit size, which does not depend on how large the item is drawn. Without an
    // item the result is -1 × -1, and isEmpty() is true for that as well as for 0 × 0, so add()
    // can wait for either to end.
    QSizeF sizeInMemory() const
    {
        const QQuickItem *shown = findPicture(*window().contentItem(), store().source());
        return shown ? QSizeF(shown->implicitWidth(), shown->implicitHeight()) : QSizeF();
    }

    QColor colorAt(QPoint cell) const { return picture().pixelColor(placeOf(cell)); }

    // The pointer moves in three steps, since a drag usually begins only after some pixels: a way
    // of (-300, 90) passes (-90, 27) and (-180, 54).
    void drag(QPoint from, QPoint way)
    {
        QTest::mousePress(&window(), Qt::LeftButton, {}, from);
        for (const double part : {0.3, 0.6, 1.0})
            QTest::mouseMove(&window(), from + (QPointF(way) * part).toPoint());
        QTest::mouseRelease(&window(), Qt::LeftButton, {}, from + way);
        QTest::qWait(20);
    }

    // Has to be the key that the store itself uses, as tests both read its entry and write their
    // own under it.
    static inline const QString key = "reference_images_v1";
};

/// Another program on the same profile, which shows the same picture.
class OtherProgram {
public:
    // Has its own Preferences and its own store, but borrows the image service and the layers of
    // the editor, which therefore has to outlive it.
    explicit OtherProgram(const ReferenceEditor &editor)
        : preferences(editor.settingsFile())
        , store(preferences, editor.shared<PlatformImageService>(), editor.shared<Layers>())
    {
        store.loadReferenceState();
        EXPECT_TRUE(QTest::qWaitFor([&] { return store.state().image.has_value(); }));
    }

    // Stays in front of the store, which is built from it and has to be destroyed before it.
    Preferences preferences;
    ReferenceImageStore store;
};

} // namespace

TEST(ReferenceImage, LiesOnTheCanvasLetsDrawThroughAndComesBack)
{
    ReferenceEditor editor;
    editor.add("On the canvas");
    // The chosen file is called Cat.PNG, so the ending of the stored path is put in small letters.
    EXPECT_TRUE(editor.state().image->localPath.endsWith(".png"));
    // The blue picture lies in the middle of the 10 × 10 cells and covers (4, 4) but not (1, 1).
    // At an opacity of 0.55 over a neutral background it lifts blue above red by about 0.55 × 255
    // = 140.
    EXPECT_GT(editor.colorAt({4, 4}).blue(), editor.colorAt({4, 4}).red() + 60);
    EXPECT_EQ(editor.colorAt({1, 1}).blue(), editor.colorAt({1, 1}).red());
    editor.dot(4, 4);
    EXPECT_EQ(editor.cell(4, 4), 0xFFFF0000);

    // Values out of range are moved to the nearest limit and not refused: 0.01 becomes 0.1, and
    // 5000 becomes 4096.
    editor.store().change({{"opacity", 0.01}, {"canvasOffsetX", -3}, {"canvasWidth", 5000}});
    EXPECT_EQ(editor.state().opacity, 0.1);
    EXPECT_EQ(editor.state().canvasWidth, 4096);
    EXPECT_TRUE(QTest::qWaitFor([&] { return editor.entry().contains("4096"); }));
    EXPECT_EQ(editor.stored(), editor.state());
}

TEST(ReferenceImage, StartsInItsOwnShapeInTheMiddleOfTheCanvas)
{
    // The places fit a picture scaled to 60 % of the side that limits it, in whole cells and no
    // less than 4: 128 × 0.6 = 76.8 gives 77, and 5 × 0.6 = 3 gives 4. On 100 × 50 the height
    // limits the upright picture to 30, so it is 15 wide. Half of the rest lies on each side, (100
    // - 15) / 2 = 42.5, so offsets may be half cells.
    const struct {
        QSize canvas;
        QSize picture;
        QRectF place;
        QString mode = "On the canvas";
    } cases[] = {
        {{5, 5}, {20, 20}, {0.5, 0.5, 4, 4}},
        {{128, 128}, {30, 30}, {25.5, 25.5, 77, 77}},
        {{100, 50}, {20, 40}, {42.5, 10, 15, 30}},
        {{50, 50}, {40, 20}, {10, 17.5, 30, 15}},
        {{50, 50}, {40, 20}, {10, 17.5, 30, 15}, "In a small window"}, // from where it may be put on the canvas
    };
    for (const auto &[canvas, picture, place, mode] : cases) {
        ReferenceEditor editor(canvas);
        editor.add(mode, picture);
        const ReferenceImageState state = editor.state();
        EXPECT_EQ(QRectF(state.canvasOffsetX, state.canvasOffsetY, state.canvasWidth, state.canvasHeight), place);
        EXPECT_EQ(state.opacity, 0.55);
    }
}

TEST(ReferenceImage, KeepsTheOpacityThatTheUserGaveIt)
{
    ReferenceEditor editor;
    editor.add("On the canvas");
    editor.store().change({{"opacity", 0.8}});
    // Neither another mode nor another picture may bring back the 0.55 with which a first picture
    // starts.
    editor.store().setReferenceDisplayMode("window");
    EXPECT_EQ(editor.state().opacity, 0.8);
    editor.add("In a small window");
    EXPECT_EQ(editor.state().opacity, 0.8);
}

TEST(ReferenceImage, WindowMovesGrowsAndLetsThePointerThroughOncePinned)
{
    ReferenceEditor editor({40, 40}, {800, 600});
    editor.add("In a small window");
    // The button to remove the picture moves with the window, so its centre stands for the place
    // of the window. The title is taken 100 pixels to the left of it.
    const auto place = [&] { return TestView::centreOf(*editor.control("Remove the picture")); };
    const QPoint home = place();
    const QPoint title = home - QPoint(100, 0);

    editor.drag(title, {-300, 90});
    EXPECT_EQ(place(), home + QPoint(-300, 90));
    // From 90 below home, 400 upwards would lead to -310, but the window stops at -54.
    editor.drag(title + QPoint(-300, 90), {0, -400}); // no further than the bar at the top
    EXPECT_EQ(place(), home + QPoint(-300, -54));
    // Starts 201 pixels below the title and makes the window grow instead of moving it: the button
    // goes 50 to the right, while the 30 downwards leave the top at -54.
    editor.drag(title + QPoint(-300, -54 + 201), {50, 30});
    EXPECT_EQ(place(), home + QPoint(-250, -54));

    editor.click("Make the window small");
    EXPECT_TRUE(editor.controlsNamed("Remove the picture").isEmpty());
    editor.click("Open the reference picture");
    EXPECT_EQ(place(), home + QPoint(-250, -54));

    const QPoint below = place() + QPoint(-100, 100);
    QTest::mouseClick(&editor.window(), Qt::LeftButton, {}, below);
    EXPECT_FALSE(editor.drawing().canUndo());
    editor.click("Picture options");
    editor.answer("Pin, and click through it");
    // The same point as before the pinning: then the window kept the click, now it reaches the
    // canvas and leaves a step to undo.
    QTest::mouseClick(&editor.window(), Qt::LeftButton, {}, below);
    EXPECT_TRUE(editor.drawing().canUndo());

    // A pinned picture has no button to remove it. Putting it on the canvas does not unpin it, so
    // the button is still missing in the second round and comes back only after "Unpin".
    for (const char *entry : {"Put it on the canvas", "Unpin"}) {
        EXPECT_TRUE(editor.controlsNamed("Remove the picture").isEmpty()) << entry;
        editor.click("Picture options");
        editor.answer(entry);
    }
    EXPECT_FALSE(editor.controlsNamed("Remove the picture").isEmpty());
}

TEST(ReferenceImage, WindowStartsClearOfTheButtonThatBringsTheColorsBack)
{
    ReferenceEditor editor;
    editor.add("In a small window");
    // Several controls may have this name; the last one folds the colours away, as the missing
    // "Filter" shows.
    editor.click(*editor.controlsNamed("Collapse").last());
    QTest::qWait(20);
    EXPECT_TRUE(editor.controlsNamed("Filter").isEmpty());
    editor.click("Palette");
    EXPECT_FALSE(editor.controlsNamed("Filter").isEmpty());
}

TEST(ReferenceImage, LargePhotoIsKeptSmallInMemory)
{
    ReferenceEditor editor;
    editor.add("In a small window", {5000, 2500});
    // The longer side is brought down to 2048 and the shape of 2:1 is kept.
    EXPECT_EQ(editor.sizeInMemory(), QSizeF(2048, 1024));
}

TEST(ReferenceImage, HiddenWindowComesBackFromTheMenuOfTheEditor)
{
    ReferenceEditor editor;
    editor.add("In a small window");
    // The same entry switches both ways: the first round hides the window and expects no button,
    // the second shows it again and expects one.
    for (const bool isShown : {false, true}) {
        editor.click("Menu");
        editor.answer("Reference picture");
        editor.answer("Show the picture");
        editor.closeLayers();
        EXPECT_EQ(editor.controlsNamed("Remove the picture").size(), int(isShown));
    }
    // Copied now, because the state no longer has the path once the picture is removed.
    const QString file = editor.state().image->localPath;
    editor.click("Remove the picture");
    EXPECT_TRUE(QTest::qWaitFor([&] { return !QFile::exists(file) && editor.entry().isEmpty(); }));
}

TEST(ReferenceImage, OfAnotherProgramSurvivesChangesOfTheOneBefore)
{
    ReferenceEditor editor;
    editor.add("In a small window");
    // Both programs load the first picture and keep it in memory while the editor replaces it.
    // What they change or delete afterwards concerns a picture that is out of date, and must not
    // touch the entry of the new one.
    OtherProgram fading(editor);
    OtherProgram deleting(editor);
    editor.add("On the canvas");
    const ReferenceImageState present = editor.state();
    EXPECT_TRUE(QTest::qWaitFor([&] { return !QFile::exists(fading.store.state().image->localPath); }));

    fading.store.change({{"opacity", 0.9}});
    deleting.store.deleteReferenceImage();
    // Without this, a late write of one of the stores could come after the comparison and go
    // unnoticed.
    EXPECT_TRUE(QMetaObject::invokeMethod(qApp, "aboutToQuit")); // writes all that waits
    EXPECT_EQ(editor.stored(), present);
    fading.store.loadReferenceState(); // as the next editor does that opens there
    EXPECT_TRUE(QTest::qWaitFor([&] { return fading.store.state() == present; }));
}

TEST(ReferenceImage, ReadsOldEntriesAndSkipsWhatMakesNoSense)
{
    ReferenceEditor editor;
    const QString file = editor.settingsFile();
    const QString image = QString(R"({"id": "1", "localPath": "%1"})").arg(file); // any file that exists
    const QString lost = R"({"id": "1", "localPath": "/nowhere/ref_1.png"})";
    // hasImage tells whether reading yields a picture, isKept whether the entry is still in the
    // file afterwards. Only entries whose picture file is missing are removed; those in a wrong
    // form yield no picture but stay.
    const struct {
        QString entry;
        bool hasImage;
        bool isKept;
    } cases[] = {
        {'[' + image + ']', true, true},
        {"[]", false, true},
        {'[' + lost + ']', false, false},
        {QString(R"({"image": %1, "displayMode": "Canvas"})").arg(image), true, true},
        {QString(R"({"image": %1, "displayMode": "canvas"})").arg(lost), false, false},
        {QString(R"({"image": %1, "visible": "yes"})").arg(image), false, true},
        {R"({"image": 7})", false, true},
        {"{", false, true},
    };
    for (const auto &[entry, hasImage, isKept] : cases) {
        Preferences(file).store(editor.key, entry);
        const ReferenceImageState state = editor.stored();
        EXPECT_EQ(state.image.has_value(), hasImage) << entry.toStdString();
        // The same for all cases: "Canvas" with a capital is no known mode, and the mode "canvas"
        // is dropped together with its lost picture.
        EXPECT_EQ(state.displayMode, ReferenceImageDisplayMode::window) << entry.toStdString();
        EXPECT_EQ(!editor.entry().isEmpty(), isKept) << entry.toStdString();
    }
}

TEST(ReferenceImage, ThatCannotBeReadShowsSoAndCanBeReplaced)
{
    ReferenceEditor editor;
    // The settings file exists but is no picture, so the entry is accepted and only the reading of
    // the picture fails.
    const QString text = QString(R"({"image": {"id": "1", "localPath": "%1"}})").arg(editor.settingsFile());
    Preferences(editor.settingsFile()).store(editor.key, text);
    const ExpectedWarning warning("preferences.ini");
    editor.store().loadReferenceState();
    EXPECT_TRUE(editor.shows("broken_image"));
    editor.add("On the canvas");
    EXPECT_TRUE(editor.hides("broken_image"));
}

#ifdef Q_OS_LINUX
TEST(ReferenceImage, StaysWhenThereIsNoRoomForAnother)
{
    ReferenceEditor editor;
    editor.add("On the canvas");
    const ReferenceImageState before = editor.state();
    // The answerer of add() is still in place, so the same file is chosen again without a new one
    // being written.
    editor.store().addReferenceImage(&editor.drawing());
    QTest::qWait(20);
    QMetaObject::invokeMethod(qApp, "aboutToQuit"); // writes the settings that wait, which would fail as well
    {
        const FullDisk full(50);
        editor.answer("In a small window");
        EXPECT_TRUE(QTest::qWaitFor([&] { return editor.words().join(' ').contains("couldn't be added"); }));
    }
    EXPECT_EQ(editor.state(), before);
    EXPECT_EQ(editor.stored(), before);
    // The failed attempt must not leave a part of a copy beside the first picture.
    EXPECT_EQ(QDir(editor.profile().filePath("reference_images")).entryList(QDir::Files).size(), 1);
}
#endif
