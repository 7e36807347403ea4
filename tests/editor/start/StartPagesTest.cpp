#include "editor/support/TestEditor.h"

#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "editor/document/NewDocument.h"
#include "editor/start/CanvasCreator.h"

#include <QTest>
#include <gtest/gtest.h>

static void type(TestEditor &program, const QString &text)
{
    QTest::keyClick(&program.window(), Qt::Key_A, Qt::ControlModifier);
    QTest::keyClick(&program.window(), Qt::Key_Backspace);
    for (const QChar letter : text)
        QTest::keyClick(&program.window(), letter.toLatin1());
}

TEST(NewCanvasPage, OpensACanvasOfTheGivenSizeInTheEditor)
{
    TestEditor program({1280, 800});
    program.press(*program.control("New canvas"));
    const std::pair<QString, QString> refused[] = {
        {"7", "From 8 to 512"}, {"513", "From 8 to 512"}, {"", "Enter a whole number"}};
    for (const auto &[width, problem] : refused) {
        type(program, width);
        QTest::keyClick(&program.window(), Qt::Key_Return);
        EXPECT_TRUE(program.shows(problem)) << width.toStdString();
        EXPECT_FALSE(program.isOpen());
    }
    type(program, "40");
    QTest::keyClick(&program.window(), Qt::Key_Tab);
    QTest::keyClick(&program.window(), Qt::Key_8); // in place of what was there
    QTest::keyClick(&program.window(), Qt::Key_Return);
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.isOpen(); }));
    EXPECT_EQ(program.drawing().size(), QSize(40, 8));
    EXPECT_GT(program.drawing().colors().size(), 100) << "the colours of the active brand";
    EXPECT_EQ(program.shared<CanvasCreator>().usualSize(), QSize(40, 8));

    program.editor().leave();
    EXPECT_EQ(program.shared<Router>().pages()->depth(), 0) << "back to where the user came from";
}

TEST(RecentDocuments, ShowsTheNewestFirstAndOpensThem)
{
    TestEditor program({1280, 800});
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shows("Your patterns will live here"); }));
    for (const QString name : {"Rose", "Cat", "Tree"}) {
        PatternDocument document = newDocument(name, {9, 9}, {}, program.shared<LanguageController>());
        document.updatedAt = QDateTime::fromSecsSinceEpoch(name == "Cat" ? 3000 : name == "Rose" ? 2000 : 1000);
        program.store(document);
    }
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shows("Tree"); }));
    QStringList names = program.words();
    names.removeIf([](const QString &word) { return word != "Rose" && word != "Cat" && word != "Tree"; });
    EXPECT_EQ(names, QStringList({"Cat", "Rose", "Tree"}));

    program.click(*program.control("Rose"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.isOpen() && program.editor().title() == "Rose (9x9)"; }));
}

TEST(RecentDocuments, StayWhereTheReaderIsWhenOneIsSaved)
{
    TestEditor program({1280, 800});
    const auto save = [&](int number, int second) {
        PatternDocument document = newDocument(QString::number(number), {8, 8}, {}, program.shared<LanguageController>());
        document.id = document.name;
        document.updatedAt = QDateTime::fromSecsSinceEpoch(second);
        program.store(document);
    };
    for (int number = 0; number < 60; ++number)
        save(number, 1000 - number);
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.shows("0"); }));
    QTest::keyClick(&program.window(), Qt::Key_PageDown);
    QTest::keyClick(&program.window(), Qt::Key_PageDown);
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.shows("30") && !program.shows("0"); }));

    const QQuickItem *card = program.control("30");
    const QPointF place = card->mapToScene({});
    save(31, 2000);
    ASSERT_TRUE(QTest::qWaitFor([&] { return !program.shows("31"); })) << "it is the first one now";
    EXPECT_EQ(program.control("30"), card);
    EXPECT_EQ(card->mapToScene({}).y(), place.y());
    QTest::keyClick(&program.window(), Qt::Key_Home);
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.shows("31"); }));
}
