/*
 * Checks which addresses WebPages passes on to its opener, with open() and with the stricter
 * openLink().
 */
#include "components/links/WebPages.h"
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(WebPages, OpensOnlyWhatLiesOnTheWeb)
{
    TestView view("Item {}");
    auto &pages = view.shared<WebPages>();
    QStringList opened;
    // Replaces the opener, so no browser starts and the addresses can be compared.
    pages.opener = [&](const QUrl &url) {
        opened += url.toString();
        return true;
    };
    const QStringList harmless{"https://beads.example/a?b=1", "http://beads.example", "mailto:help@beads.example"};
    for (const QString &address :
         harmless + QStringList{"file:///bin/sh", "/bin/sh", "C:\\Windows\\notepad.exe", "javascript:1", ""})
        pages.open(address);
    EXPECT_EQ(opened, harmless);

    opened.clear();
    // Here even mail is refused, and so is a web scheme without a host.
    for (const char *address : {"mailto:help@beads.example", "file:///bin/sh", "https:", "beads"})
        EXPECT_FALSE(pages.openLink(address)) << "somebody else has written it";
    // Surrounding spaces are removed first.
    EXPECT_TRUE(pages.openLink(" https://beads.example "));
    EXPECT_EQ(opened, QStringList("https://beads.example"));
}
