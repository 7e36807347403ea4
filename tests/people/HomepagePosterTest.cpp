/*
 * Has the program make a homepage poster from given figures and covers, saves it to a file and
 * reads the code printed on it.
 */
#include "components/files/FileDialogs.h"
#include "components/layers/Layers.h"
#include "support/ReadCode.h"
#include "support/TestProgram.h"

#include <gtest/gtest.h>

TEST(HomepagePoster, LeadsAPhoneToTheHomepage)
{
    TestProgram program({800, 700});
    const QString path = program.profile().filePath("poster.png");
    // This answers the question for a file name in place of the user, so it must be set before the
    // poster is saved.
    program.shared<FileDialogs>().answerer = [&](const FileQuestion &) { return QStringList(path); };
    const Account &user = program.server.accounts.add("ann", "ann12345");
    const auto &work = program.server.artworks.add(user, "Heart", {".r.", "rrr"});
    const QVariantMap person{{"displayName", "Ann"}, {"publicId", 1042}};
    const QVariantMap figures{{"works", 3}, {"fans", 12'000}, {"likes", 42}};
    // A work without a picture, and one whose picture is gone.
    const QVariantList covers{"", work.summary["preview_url"].toString(), "/gone.png"};
    program.shared<Layers>().open("Tessellane.People/HomepagePosterDialog",
                                  {{"person", person}, {"figures", figures}, {"covers", covers}});
    EXPECT_TRUE(program.shows("12,000"));
    program.answer("Save the poster");
    ASSERT_TRUE(program.shows("Your poster is ready to print or to send."));
    // The code has to carry the alternative base address of the deployment and the public number
    // 1042. It is checked only where codes can be read.
    if (canReadCodes())
        EXPECT_EQ(codeIn(path), program.server.deployment().alternativeBaseUrl->toStdString() + "/app/users/1042");
}
