/*
 * Checks the about page and the letter to the support. Pages that would open outside the program
 * are caught in a list, so the tests can look at the address instead of starting a browser or a
 * mail program. The texts of the server take precedence over the built-in ones, and the page reads
 * them when it is opened, which is why the tests leave it and come back.
 */
#include "components/links/WebPages.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "settings/about/AboutProgram.h"
#include "settings/about/Contact.h"
#include "support/TestProgram.h"
#include "support/TestView.h"

#include <QTest>
#include <QUrlQuery>
#include <gtest/gtest.h>

class AboutPageTest : public testing::Test {
protected:
    AboutPageTest()
    {
        program.shared<WebPages>().opener = [this](const QUrl &page) {
            opened << page;
            // Reports success, so the program goes on as if the page had opened.
            return true;
        };
    }

    TestProgram program{{900, 700}};
    QList<QUrl> opened;
};

TEST_F(AboutPageTest, ShowsWhatTheServerSaysElseItsOwnTexts)
{
    program.open("/about");
    EXPECT_TRUE(program.shows("support@tessellane.example"));
    EXPECT_TRUE(program.shows("Colour systems"));
    EXPECT_TRUE(program.shows("Switch a pattern to the beads you own"));

    program.server.startUpData.info = {{"intro", "Beads for everyone"}, {"contactEmail", "new@tessellane.example"}};
    program.open("/home");
    program.open("/about");
    EXPECT_TRUE(program.shows("Beads for everyone"));
    program.press("Contact us");
    ASSERT_EQ(opened.size(), 1);
    // In a mail link the path is the address of the receiver.
    EXPECT_EQ(opened[0].path(), "new@tessellane.example");

    // An object in place of a text counts as no text, and the address, which is missing now, falls
    // back to the built-in one too.
    program.server.startUpData.info = {{"intro", QJsonObject()}};
    program.open("/home");
    program.open("/about");
    EXPECT_TRUE(program.hides("Beads for everyone"));
    EXPECT_TRUE(program.shows("support@tessellane.example"));
}

TEST_F(AboutPageTest, LeadsToTheTextOfEveryLicence)
{
    program.open("/about");
    program.press("libzip");
    EXPECT_TRUE(program.shows("libzip"));
    EXPECT_TRUE(program.words().join(' ').contains("Redistribution and use in source and binary forms"));
    program.press("Show its source");
    ASSERT_EQ(opened.size(), 1);
    EXPECT_EQ(opened[0].scheme(), "https");
    program.press("Back");
    EXPECT_TRUE(program.comesTo("/about"));
}

TEST(SupportLetter, GoesToNobodyElse)
{
    // The address contains "?" and "&", which would add a receiver and a second body if they
    // weren't encoded. Strict parsing rejects a link with forbidden characters, the path must give
    // back the whole address, and the query may hold two items only, subject and body.
    const QUrl letter(supportLetter("help@beads.example?bcc=thief@web.example&body=x", "1.2.3 + 4"), QUrl::StrictMode);
    EXPECT_TRUE(letter.isValid());
    EXPECT_EQ(letter.path(QUrl::FullyDecoded), "help@beads.example?bcc=thief@web.example&body=x");
    const QUrlQuery query(letter);
    EXPECT_EQ(query.queryItems().size(), 2);
    EXPECT_EQ(query.queryItemValue("subject", QUrl::FullyDecoded), "Tessellane Guild Support");
    const QString body = query.queryItemValue("body", QUrl::FullyDecoded);
    EXPECT_EQ(body.count('\n'), 8);
    EXPECT_TRUE(body.endsWith("\nVersion: 1.2.3 + 4\nPlatform: Windows")) << body.toStdString();
}
