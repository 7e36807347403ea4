/*
 * Runs the whole program on its start page and checks the list of recent documents. Documents go
 * straight into the library with chosen times, and the test then reads which names are shown and
 * in what order. It also checks that a click opens one, and that the list keeps its place when a
 * save reorders it.
 */
#include "editor/support/TestEditor.h"

#include "components/texts/LanguageController.h"
#include "editor/document/NewDocument.h"

#include <QTest>
#include <gtest/gtest.h>

TEST(RecentDocuments, ShowsTheNewestFirstAndOpensThem)
{
    TestEditor program({1280, 800});
    EXPECT_TRUE(program.shows("Let's make your first pattern"));
    for (const QString name : {"Rose", "Cat", "Tree"}) {
        PatternDocument document = newDocument(name, {9, 9}, {}, program.shared<LanguageController>());
        // Stored as Rose, Cat, Tree but dated 2000, 3000, 1000, so the order of storing would give
        // a wrong list.
        document.updatedAt = QDateTime::fromSecsSinceEpoch(name == "Cat" ? 3000 : name == "Rose" ? 2000 : 1000);
        program.store(document);
    }
    EXPECT_TRUE(program.shows("Tree"));
    QStringList names = program.words();
    names.removeIf([](const QString &word) { return word != "Rose" && word != "Cat" && word != "Tree"; });
    EXPECT_EQ(names, QStringList({"Cat", "Rose", "Tree"}));

    program.click("Rose");
    EXPECT_TRUE(QTest::qWaitFor([&] { return program.isOpen() && program.editor().title() == "Rose (9x9)"; }));
}

TEST(RecentDocuments, StayWhereTheReaderIsWhenOneIsSaved)
{
    TestEditor program({1280, 800});
    const auto save = [&](int number, int second) {
        PatternDocument document =
            newDocument(QString::number(number), {8, 8}, {}, program.shared<LanguageController>());
        // With the number as its id, saving 31 again replaces that document instead of adding
        // another.
        document.id = document.name;
        document.updatedAt = QDateTime::fromSecsSinceEpoch(second);
        program.store(document);
    };
    for (int number = 0; number < 60; ++number)
        save(number, 1000 - number);
    ASSERT_TRUE(program.shows("0"));
    for (int page = 0; page < 3; ++page)
        QTest::keyClick(&program.window(), Qt::Key_PageDown);
    ASSERT_TRUE(program.shows("30") && program.hides("0"));

    const QQuickItem *card = program.control("30");
    const QPointF place = card->mapToScene({});
    save(31, 2000);
    ASSERT_TRUE(program.hides("31")) << "it is the first one now";
    // The same item must still be there, not a new one for the same document, although 31 has
    // moved ahead of it.
    EXPECT_EQ(program.control("30"), card);
    EXPECT_EQ(card->mapToScene({}).y(), place.y());
    QTest::keyClick(&program.window(), Qt::Key_Home);
    EXPECT_TRUE(program.shows("31"));
}
