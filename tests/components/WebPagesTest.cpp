#include "components/links/WebPages.h"
#include "support/TestView.h"

#include <gtest/gtest.h>

TEST(WebPages, OpensOnlyWhatLiesOnTheWeb)
{
    TestView view("Item {}");
    auto &pages = view.shared<WebPages>();
    QStringList opened;
    pages.opener = [&](const QUrl &url) { opened += url.toString(); };
    const QStringList harmless{"https://beads.example/a?b=1", "http://beads.example", "mailto:help@beads.example"};
    for (const QString &address :
         harmless + QStringList{"file:///bin/sh", "/bin/sh", "C:\\Windows\\notepad.exe", "javascript:1", ""})
        pages.open(address);
    EXPECT_EQ(opened, harmless);
}
