/*
 * Checks the shortcuts that lead from a file, a photo or words to a pattern. offer writes the
 * content to a file in the profile and makes the file dialog answer with it, so it has to be
 * called before the button is pressed. The tests also cover what must not happen: opening a
 * pattern after the user has left, or starting without colours.
 */
#include "creation/CreationTest.h"

#include "beads/inventory/InventoryController.h"
#include "components/files/FileDialogs.h"
#include "core/pictures/PngFile.h"
#include "patterns/projectfile/ProjectFile.h"
#include "support/Await.h"

namespace {

PatternDocument rose()
{
    PatternDocument document;
    // The address of the editor ends with this id, by which the first test recognises the pattern.
    document.id = "rose";
    document.name = "Rose";
    document.width = document.height = 9;
    document.frames.resize(1);
    return document;
}

QByteArray photo()
{
    QImage photo(4, 4, QImage::Format_RGB32);
    photo.fill(Qt::red);
    return pngOf(photo);
}

/// Lets the user choose a file that holds this.
void offer(const CreationProgram &program, const QByteArray &content)
{
    QFile file(program.profile().filePath("chosen"));
    file.open(QIODevice::WriteOnly);
    file.write(content);
    // The name is copied into the answer because file is gone by the time the question is asked.
    // Its destructor also closes the file, so the content is complete by then.
    program.shared<FileDialogs>().answerer = [name = file.fileName()](const FileQuestion &) {
        return QStringList(name);
    };
}

} // namespace

TEST(QuickStart, OpensAPatternFromAFile)
{
    CreationProgram program;
    offer(program, encodeProjectFile(rose()));
    program.press("Open a file");
    EXPECT_TRUE(program.comesTo("/editor/doc/rose"));
}

TEST(QuickStart, TurnsAPhotoIntoBeadsBeforeAnythingElseWasDone)
{
    CreationProgram program("/home");
    offer(program, photo());
    program.press("Photo to pattern");
    program.press("Quick conversion");
    EXPECT_TRUE(program.shows("Frame your photo"));
}

TEST(QuickStart, OpensNothingOnceTheUserHasLeft)
{
    CreationProgram program;
    offer(program, encodeProjectFile(rose()));
    QQuickItem *button = program.control("Open a file");
    // The signal is sent directly, so the program moves on to another page before the reading can
    // end.
    QMetaObject::invokeMethod(button, "clicked"); // the file is still being read
    program.shared<Router>().push("about");
    // Time for the reading to finish. Its result must not take the user away from the new page.
    QTest::qWait(200);
    EXPECT_EQ(program.shared<Router>().location(), "/about");
}

TEST(QuickStart, TellsWhatIsMissing)
{
    CreationProgram program;
    ASSERT_TRUE(program.offers("Photo to pattern"));
    EXPECT_TRUE(program.controlsNamed("Read a pattern sheet").isEmpty()) << "nothing here can do that yet";
    // A brand without colours leaves nothing to convert with, so both ways below have to end in
    // the same message.
    await(program.shared<InventoryController>().switchBrand(customBrand("1", "Empty"), {}, {}));
    offer(program, photo());
    program.press("Photo to pattern");
    program.press("Quick conversion");
    EXPECT_EQ(program.toast(), "Choose a colour system with colours in it first.");

    program.signIn();
    program.press("Words to pattern");
    EXPECT_EQ(program.toast(), "Choose a colour system with colours in it first.");
    // The message alone is not enough; the page for words must not have opened either.
    EXPECT_TRUE(program.controlsNamed("Make a pattern").isEmpty());
}
