/*
 * Follows a photo from the file dialog through framing and conversion into the editor, while an
 * unsaved pattern is open there. Cancelling the question about that pattern must keep the
 * converted one, so that it can be used on the second try.
 */
#include "creation/CreationTest.h"

#include "components/files/FileDialogs.h"

TEST(PhotoRoad, LeadsFromThePickedPhotoToTheEditor)
{
    CreationProgram program("/home");
    QImage photo(64, 64, QImage::Format_RGB32);
    photo.fill(Qt::red);
    const QString file = program.profile().filePath("photo.png");
    photo.save(file);
    program.shared<FileDialogs>().answerer = [file](const FileQuestion &) { return QStringList(file); };

    program.openUnsaved();
    QTest::keyClick(&program.window(), Qt::Key_F2);
    program.press("Photo to pattern");
    program.press("Quick conversion");
    ASSERT_TRUE(program.shows("Frame your photo"));
    program.press("Next");
    program.press("Use this pattern");
    program.answer("Cancel"); // for the sake of the pattern in the editor
    program.press("Use this pattern");
    program.answer("Don't save");
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.isInEditor(); }));
    EXPECT_EQ(program.opened().width, 52);
    EXPECT_EQ(program.opened().beadBrandKey, "mard");
    // Neither the old editor nor the pages on the way may remain below the new editor.
    EXPECT_EQ(program.shared<Router>().pages()->depth(), 1);
}
