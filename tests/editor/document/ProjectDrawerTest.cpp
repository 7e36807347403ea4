/*
 * Runs a whole program with three stored patterns and works its drawer of patterns as a user
 * would, by clicks, keys and answers. The fixture fills the library first; each test then opens
 * "apple" and the drawer over it. What the list offers is read from the words on the screen, so
 * content and order are compared in one step. One test looks at search, order and folders, the
 * other at what becomes of the open document when another is chosen.
 */
#include "canvas/tools/ToolBox.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "editor/document/NewDocument.h"
#include "editor/support/TestEditor.h"
#include "store/database/Database.h"
#include "store/folders/LibraryFolders.h"
#include "support/Await.h"

#include <QTest>
#include <gtest/gtest.h>

namespace {

using namespace std::chrono;

class ProjectDrawer : public testing::Test {
protected:
    ProjectDrawer()
    {
        program.shared<ToolBox>().change({{"tool", "pen"}});
        // Cats lies inside Animals, so a look into Animals can show whether patterns from a nested
        // folder come along.
        for (const auto &[id, parent] : {std::pair("Animals", ""), std::pair("Cats", "Animals")}) {
            LibraryFolder folder;
            folder.id = folder.name = id;
            folder.parentId = parent;
            await(program.shared<Database>().run(saveFolder, folder));
        }
        // The times are picked so that each order gives another list: by change apple, cherry,
        // Banana, by creation cherry, Banana, apple. The capital B would put Banana first if names
        // were sorted by character code.
        keep("apple", "", 3, 1);
        keep("Banana", "Cats", 1, 2);
        keep("cherry", "Animals", 2, 3);
    }

    void keep(const QString &name, const QString &folder, int changed, int created)
    {
        PatternDocument document = newDocument(name, {8, 8}, {{"R1", "#FF0000"}}, program.shared<LanguageController>());
        document.id = name;
        document.category = folder;
        document.updatedAt = QDateTime::fromSecsSinceEpoch(changed);
        document.createdAt = QDateTime::fromSecsSinceEpoch(created);
        program.store(document);
    }
    void openDrawer()
    {
        program.click("Menu");
        program.answer("Open another pattern");
        EXPECT_TRUE(program.shows("3 patterns"));
        QTest::qWait(20);
    }
    QStringList offered() const
    {
        QStringList names = program.words();
        // The match is exact, so a title such as "Banana (8x8)" isn't taken for an entry of the
        // list.
        names.removeIf([](const QString &word) { return word != "apple" && word != "Banana" && word != "cherry"; });
        return names;
    }
    bool willOffer(const QStringList &names) const
    {
        // Asks again until the list fits or the default five seconds of qWaitFor are over, as the
        // list may follow a click later.
        return QTest::qWaitFor([&] { return offered() == names; });
    }

    TestEditor program{{1280, 800}};
};

} // namespace

TEST_F(ProjectDrawer, OffersWhatTheUserLooksFor)
{
    program.openStored("apple");
    openDrawer();
    EXPECT_TRUE(willOffer(QStringList({"apple", "cherry", "Banana"})));
    const auto search = [&](const std::string &text) {
        for (const char letter : text)
            QTest::keyClick(&program.window(), letter);
        QTest::qWait(20);
    };
    search("  "); // right away
    EXPECT_TRUE(program.shows("0 patterns"));
    EXPECT_TRUE(program.shows("No patterns here"));
    program.click("Clear the search");
    search("BAN");
    EXPECT_TRUE(willOffer(QStringList("Banana")));
    program.click("Clear the search");
    struct {
        const char *order;
        QStringList names;
    } const orders[] = {
        {"Longest unchanged first", {"Banana", "cherry", "apple"}},
        {"By name", {"apple", "Banana", "cherry"}},
        {"Newest first", {"cherry", "Banana", "apple"}},
    };
    const char *before = "Last changed first";
    for (const auto &[order, names] : orders) {
        // Hands back the order shown until now, whose label is clicked, and keeps the new one for
        // the next round, which starts from it.
        program.click(std::exchange(before, order));
        program.answer(order);
        EXPECT_TRUE(willOffer(names)) << order;
    }
    // "Newest first" still holds from the last round: cherry (3) comes before Banana (2), and
    // apple drops out because it lies in no folder.
    program.click("Animals");
    EXPECT_TRUE(willOffer(QStringList({"cherry", "Banana"}))) << "with those of its folders";
}

TEST_F(ProjectDrawer, ChangesTheDocumentWithoutLosingAnything)
{
    program.openStored("apple");
    program.dot(1, 1);
    program.drawing().selection().chooseAll();
    // The red cell now floats in the selection instead of lying in its layer, which is the state
    // most easily lost on a switch.
    program.drawing().selection().cutOut();

    openDrawer();
    program.answer("Banana");
    QTest::qWait(50);
    program.answer("Cancel");
    EXPECT_EQ(program.editor().id(), "apple");
    EXPECT_EQ(program.cell(1, 1), 0xFFFF0000);
    EXPECT_TRUE(program.drawing().canUndo());

    openDrawer();
    program.answer("Banana");
    QTest::qWait(50);
    program.answer("Save");
    ASSERT_TRUE(QTest::qWaitFor([&] { return program.isOpen() && program.editor().title() == "Banana (8x8)"; }));
    // Neither the history nor the floating cells of "apple" may pass over to "Banana", or an undo
    // there would bring in foreign cells.
    EXPECT_FALSE(program.drawing().canUndo());
    EXPECT_FALSE(program.drawing().selection().hasCells());
    EXPECT_EQ(program.cell(1, 1), 0u);
    EXPECT_EQ(program.stored("apple")->frames.first().layers.first().pixels.at(1, 1), "R1");
    // The floating cell went back into the one layer it came from before the save; it was neither
    // dropped nor given a layer of its own.
    EXPECT_EQ(program.stored("apple")->frames.first().layers.size(), 1);
    EXPECT_TRUE(program.shared<Router>().location().startsWith("/editor/doc/Banana"));

    openDrawer();
    program.answer("Banana"); // which is open already
    QTest::qWait(50);
    program.editor().leave();
    QTest::qWait(50);
    EXPECT_FALSE(program.isOpen()) << "the other one must not wait below";
}
