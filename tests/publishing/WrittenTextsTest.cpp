/*
 * Checks how typed or pasted text becomes source links and tags. The first two tests use the link
 * functions and the tag entry directly; the last two open the dialogs in a program and work them
 * by keys, clipboard and labels.
 */
#include "community/CommunityProgram.h"
#include "components/layers/Layers.h"
#include "publishing/source/SourceLink.h"
#include "publishing/tags/TagEntry.h"

#include <QClipboard>

TEST(SourceLinkTest, FindsTheAddressAmongWords)
{
    struct Case {
        QString text;
        QString link;
        bool isValid = true;
    };
    // The first address wins, with its capitals kept and closing punctuation cut off. Blank text
    // is valid and gives no link. The 14 characters before the x's make 500 with 486 of them,
    // which passes, and 501 with 487, which doesn't.
    const Case cases[]{
        {"Look 【HTTPS://a.com/b?c=1】。", "HTTPS://a.com/b?c=1"},
        {"(https://a.com/b.) or http://c.com", "https://a.com/b"},
        {" ", ""},
        {"ftp://a.com", "", false},
        {"https://...", "https://", false},
        {"https://a.com/" + QString(486, 'x'), "https://a.com/" + QString(486, 'x')},
        {"https://a.com/" + QString(487, 'x'), "https://a.com/" + QString(487, 'x'), false},
    };
    for (const auto &[text, link, isValid] : cases) {
        EXPECT_EQ(SourceLink::isValid(text), isValid) << text.toStdString();
        if (isValid)
            EXPECT_EQ(SourceLink::linkIn(text), link);
    }
}

TEST(TagEntryTest, TakesWordsButChangesNoneThatAreThere)
{
    TagEntry entry;
    entry.setProperty("tags", QStringList{"复古8-bit"});
    // A space ends a word and turns it into a tag; a lone space adds none.
    entry.setText("猫 ");
    entry.setText(" ");
    entry.setText("pasted words he"); // the last one is still being written
    EXPECT_EQ(entry.text(), "he");
    // Becomes ab without its space and exclamation mark, so the next call is a duplicate and adds
    // nothing. Of the 25 x's, 20 stay.
    entry.add("a b!");
    entry.add("ab");
    entry.add(QString(25, 'x'));
    EXPECT_EQ(entry.property("tags").toStringList(),
              (QStringList{"复古8-bit", "猫", "pasted", "words", "ab", QString(20, 'x')}));
    EXPECT_EQ(entry.text(), "");
    // Six tags are there already, so four of these ten still fit under the limit of 10.
    for (int number = 0; number < 10; ++number)
        entry.add(QString::number(number));
    EXPECT_EQ(entry.property("tags").toStringList().size(), 10);
}

TEST(TagEntrySheet, SuggestsTagsUntilTheUserEmptiesTheLine)
{
    StandInServer server;
    const Account &mei = server.accounts.add("mei", "secret");
    server.artworks.add(mei, "Cat", {"r"}).summary["user_tags"] = QJsonArray{"cat", "catalogue", "dog"};
    CommunityProgram program(server, mei);
    program.shared<Layers>().open("Tessellane.Publishing/TagEntrySheet", {{"tags", QStringList()}});
    program.write("Such as cat or birthday", "ca");
    program.press("cat");
    EXPECT_TRUE(program.offers("#cat"));
    program.press("catalogue");
    EXPECT_TRUE(program.offers("#catalogue"));
    EXPECT_TRUE(program.hides("Suggested tags")) << "all are taken";
    program.press("#cat");
    EXPECT_TRUE(program.offers("cat"));
    program.write("Another tag", "d");
    QTest::keyClick(&program.window(), Qt::Key_Backspace);
    EXPECT_TRUE(program.hides("Suggested tags"));
}

TEST(SourceLinkDialog, ReplacesALinkByTheOneThatIsPasted)
{
    TestProgram program({800, 700});
    program.shared<Layers>().open("Tessellane.Publishing/SourceLinkDialog", {{"url", "https://a.com/1"}});
    ASSERT_TRUE(program.shows("Where does it come from?"));
    QQuickItem *field = fieldIn(*program.window().contentItem(), "https://…");
    ASSERT_TRUE(field);
    QGuiApplication::clipboard()->setText("See https://b.com/2 now");
    // The length is read before the first paste, but both addresses have 15 characters, so it is
    // the end of the line in the second round too. A paste that merely inserted would join the
    // two.
    for (const QVariant &place : {QVariant(0), field->property("length")}) {
        field->setProperty("cursorPosition", place);
        QMetaObject::invokeMethod(field, "paste");
        EXPECT_EQ(field->property("text"), "https://b.com/2");
    }
}
