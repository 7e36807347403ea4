#include "creation/CreationTest.h"

#include "beads/inventory/InventoryController.h"
#include "components/files/FileDialogs.h"
#include "patterns/projectfile/ProjectFile.h"
#include "store/documents/DocumentLibrary.h"
#include "support/Await.h"

namespace {

PatternDocument rose()
{
    PatternDocument document;
    document.id = "rose";
    document.name = "Rose";
    document.width = document.height = 9;
    document.frames.resize(1);
    return document;
}

/// Lets the user choose a file that holds this.
void offer(const CreationProgram &program, const QByteArray &content)
{
    QFile file(program.profile().filePath("chosen"));
    file.open(QIODevice::WriteOnly);
    file.write(content);
    program.shared<FileDialogs>().answerer = [name = file.fileName()](const FileQuestion &) {
        return QStringList(name);
    };
}

} // namespace

TEST(QuickStart, OpensAPatternFromAFile)
{
    CreationProgram program;
    const struct {
        QByteArray content;
        QString reason;
    } refused[] = {{"a letter", "This isn't a pattern file. Choose one that ends in .pxa."},
                   {R"({"frames": [], "width": -1})", "This pattern file is damaged and can't be opened."}};
    for (const auto &file : refused) {
        offer(program, file.content);
        program.press("Open a file");
        EXPECT_TRUE(QTest::qWaitFor([&] { return program.shows(file.reason); })) << file.reason.toStdString();
    }

    offer(program, encodeProjectFile(rose()));
    program.press("Open a file");
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.isInEditor(); }));
    EXPECT_EQ(program.opened().name, "Rose");
    EXPECT_EQ(program.opened().id, "rose");
}

TEST(QuickStart, LeavesThePatternInTheLibraryThatAFileWasMadeOf)
{
    CreationProgram program;
    await(program.shared<DocumentLibrary>().save(rose()));
    offer(program, encodeProjectFile(rose()));
    program.press("Open a file");
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.isInEditor(); }));
    EXPECT_NE(program.opened().id, "rose");
}

TEST(QuickStart, OpensNothingOnceTheUserHasLeft)
{
    CreationProgram program;
    offer(program, encodeProjectFile(rose()));
    QQuickItem *button = program.control("Open a file");
    QMetaObject::invokeMethod(button, "clicked"); // the file is still being read
    program.shared<Router>().push("about");
    QTest::qWait(200);
    EXPECT_FALSE(program.isInEditor());
}

TEST(QuickStart, TellsWhatIsMissing)
{
    CreationProgram program;
    program.press("Words to pattern");
    EXPECT_TRUE(program.shows("You need an account for this."));
    program.closeLayers();
    program.press("Photo to pattern");
    program.press("Smart redraw");
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shows("You need an account for this."); }));
    program.closeLayers();
    program.signIn();
    program.press("Words to pattern");
    EXPECT_TRUE(
        QTest::qWaitFor([&] { return program.shows("We're still working on this. It comes with a later version."); }));

    await(program.shared<InventoryController>().switchBrand(customBrand("1", "Empty"), {}, {}));
    QImage photo(4, 4, QImage::Format_RGB32);
    photo.fill(Qt::red);
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    photo.save(&file, "png");
    offer(program, file.data());
    program.press("Photo to pattern");
    program.press("Quick conversion");
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shows("Choose a colour system with colours in it first."); }));
}
