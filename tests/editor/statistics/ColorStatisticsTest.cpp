/*
 * Opens the color statistics over a real drawing and checks what they show, copy and save. The
 * dialog gets the drawing of the open editor, so each test opens a document first and then the
 * dialog. Questions for a file are answered by a function that the test puts in place of the user.
 */
#include "components/files/FileDialogs.h"
#include "components/layers/Layers.h"
#include "editor/support/TestEditor.h"

#include <QClipboard>
#include <QTest>
#include <gtest/gtest.h>

namespace {

class Statistics : public testing::Test {
protected:
    void open()
    {
        program.shared<Layers>().open("Tessellane.Editor/ColorStatisticsDialog",
                                      {{"drawing", QVariant::fromValue(&program.drawing())}});
    }

    TestEditor program{{900, 700}};
};

} // namespace

TEST_F(Statistics, ShowCopyAndSaveWhatThePictureTakes)
{
    program.openNew({8, 5}, {{"R1", "#FF0000"}});
    program.drawing().changeActiveLayer([](EditorLayer &layer) {
        // Four of the 40 cells are filled, which makes the 10.0% below. The first has no code and
        // is therefore listed by the name of its color.
        for (int x = 0; x < 4; ++x)
            layer.pixels.set(x, 0, x ? CellColor("R1", 0xFFFF0000) : CellColor(0xFF0000FF));
    });
    open();
    ASSERT_TRUE(program.shows("10.0%"));
    EXPECT_TRUE(program.shows("8×5"));
    program.answer("Copy");
    EXPECT_EQ(QGuiApplication::clipboard()->text(), "R1 3 (FF0000)\nBlue 1 (0000FF)\n");

    QString path;
    // Keeps the path for reading the picture back and puts the file into the profile of the test.
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &question) {
        path = program.profile().filePath(question.fileName);
        return QStringList{path};
    };
    program.answer("Save picture");
    ASSERT_TRUE(program.shows("Statistics image saved"));
    const QImage picture(path);
    EXPECT_EQ(picture.pixelColor(3 * 40, 3 * 95), QColor("#FF0000")) << "the first colour stands there";
    EXPECT_TRUE(program.shows("Saved to")) << "else nobody finds it";
    program.answer("OK");
    ASSERT_TRUE(program.hides("Statistics image saved"));

    // An empty list stands for a dialog that was cancelled.
    program.shared<FileDialogs>().answerer = [](const FileQuestion &) { return QStringList(); };
    program.answer("Save picture");
    QTest::qWait(300);
    EXPECT_TRUE(program.shows("Not saved")) << "the user cancelled";
}

TEST_F(Statistics, SayThatTheCanvasIsEmpty)
{
    program.openNew();
    open();
    EXPECT_TRUE(program.shows("Canvas is empty"));
}
