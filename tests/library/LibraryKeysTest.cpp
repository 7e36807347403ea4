/*
 * Checks that the keyboard works in the library right after it is chosen from the home page, with
 * no click into the page first: find, Escape and the way back out of a folder.
 */
#include "library/actions/LibraryProgram.h"

static bool waitFor(const LibraryProgram &program, const QString &text)
{
    return QTest::qWaitFor([&] { return program.words().contains(text); });
}

TEST(LibraryKeys, WorkAsSoonAsTheLibraryIsChosen)
{
    LibraryProgram program({1280, 800});
    program.store("Cat", program.addFolder("Pets"));
    program.store("Rose");
    program.open("/home");
    program.click("Library");
    ASSERT_TRUE(waitFor(program, "Pets"));

    QTest::keySequence(&program.window(), QKeySequence::Find);
    QTest::keyClick(&program.window(), Qt::Key_C);
    EXPECT_TRUE(waitFor(program, "Cat"));
    QTest::keyClick(&program.window(), Qt::Key_Escape);
    ASSERT_TRUE(waitFor(program, "Pets"));

    program.click("Pets");
    ASSERT_TRUE(waitFor(program, "Cat"));
    // Puts the focus on a card, so that Alt+Left has to work from there too.
    program.control("Cat")->forceActiveFocus(Qt::TabFocusReason);
    QTest::keyClick(&program.window(), Qt::Key_Left, Qt::AltModifier);
    EXPECT_TRUE(waitFor(program, "Rose")) << "outside of the folder";
}
