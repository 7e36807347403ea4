#include "artwork/Visitor.h"
#include "core/pictures/PngFile.h"
#include "core/settings/Preferences.h"
#include "exports/watermark/Watermark.h"

#include <QClipboard>
#include <QDir>
#include <QGuiApplication>
#include <gmock/gmock.h>

namespace {

class PromotionKitsTest : public testing::Test {
protected:
    /// Made by somebody else than the one who opens its kit.
    qint64 publish(const QJsonObject &fields = {})
    {
        standin::Artworks::Work &work = server.artworks.add(author, "Cat", {"rrk", "r.k"}, 8);
        // The artwork is free unless the given fields say otherwise. They are applied afterwards
        // and so replace this price.
        work.summary["download_price"] = 0;
        for (auto field = fields.begin(); field != fields.end(); ++field)
            work.summary[field.key()] = field.value();
        return work.id();
    }
    void openKit(qint64 id)
    {
        visitor.run("promote", id);
        visitor.answer("Start for 2 credits");
    }
    /// Once there is one.
    std::string copied(const QString &part = "Copy the title")
    {
        visitor.press(part);
        return QGuiApplication::clipboard()->text().toStdString();
    }
    std::string nextFailure()
    {
        std::string toast;
        do
            toast = visitor.toast();
        while (toast == "Copied");
        return toast;
    }
    auto timesAsked() { return server.requestsTo(model).size(); }

    StandInServer server;
    const Account &author = server.accounts.add("mei", "secret");
    Account &user = server.accounts.add("ana", "secret");
    Visitor visitor{server, user};
    const QString model = "/api/vision/analyze";
    const std::string written = "🧩Cat也太可爱了吧！";
};

} // namespace

TEST_F(PromotionKitsTest, AsksBeforeCreditsAreSpent)
{
    const qint64 id = publish({{"download_price", 5}});
    // With 1 credit the user can't pay the 2 that a text costs, and the question leads to earning
    // some.
    user.ledger = {{1}}; // spent elsewhere
    visitor.run("promote", id);
    visitor.answer("Earn credits");
    EXPECT_TRUE(visitor.comesTo("/profile/credits"));
    visitor.leavePage();

    user.ledger = {{7}};
    // The balance can't be loaded, so the program doesn't know whether 2 credits are there. It has
    // to ask all the same and leave the refusal to the server.
    server.disturb("/api/credit/balance", {.times = 9, .code = 500}); // then the server decides
    visitor.run("promote", id);
    EXPECT_TRUE(visitor.shows("The AI needs 2 credits to write about your artwork.\nIt writes in Chinese."));
    visitor.answer("Start for 2 credits");
    // The pattern itself costs 5 credits. Choosing the preview avoids them, so only the text is
    // paid: 7 - 2 = 5.
    visitor.answer("Use the preview");
    EXPECT_EQ(copied(), written);
    EXPECT_EQ(user.credits(), 5);
    visitor.closeLayers();

    visitor.run("promote", id); // its text is there already
    // The kept text needs no question and costs nothing. This time the pattern is bought, which
    // takes the remaining 5 credits.
    visitor.answer("Get it for 5 credits");
    EXPECT_EQ(copied(), written);
    EXPECT_EQ(user.credits(), 0);
    visitor.closeLayers();

    visitor.run("promote", publish({{"preview_url", ""}})); // the AI has nothing to look at
    EXPECT_THAT(copied(), testing::StartsWith("✨超治愈拼豆图纸分享！Cat"));
    EXPECT_TRUE(visitor.controlsNamed("Write a new one").isEmpty());
    // Of the three kits only the first has asked the AI: the second used the kept text, the third
    // a ready-made one, which even a user with 0 credits gets.
    EXPECT_EQ(timesAsked(), 1);
}

TEST_F(PromotionKitsTest, KeepsWhatIsPaidAndNeverLosesItToAFailure)
{
    const qint64 id = publish();
    server.disturb(model, {.code = 500});
    openKit(id);
    EXPECT_THAT(nextFailure(), testing::StartsWith("The AI couldn't write the text. "));
    EXPECT_THAT(copied(), testing::StartsWith("✨超治愈拼豆图纸分享！Cat"));
    visitor.closeLayers();

    // It was no text of the AI, so nobody takes it for one later. Who leaves meanwhile finds what he has paid for.
    server.disturb(model, {.delay = std::chrono::milliseconds(400)});
    openKit(id);
    ASSERT_TRUE(visitor.shows("The AI is writing…"));
    visitor.closeLayers();
    visitor.run("promote", id);
    EXPECT_EQ(copied(), written);
    // One request failed and one was slow. Opening the kit again has joined or used the second one
    // and not started a third.
    EXPECT_EQ(timesAsked(), 2);

    // This answer has both headings but no title, so it counts as a failure and must not replace
    // the text that is there.
    server.aiTexts.post = "【爆款标题】\n\n【正文文案】\n没有标题";
    visitor.press("Write a new one");
    visitor.answer("Start for 2 credits");
    EXPECT_THAT(nextFailure(), testing::StartsWith("The AI couldn't write the text. "));
    EXPECT_EQ(copied(), written);
    // The answer starts with a phrase that belongs to neither part, and its title has brackets
    // like a heading. The first must be dropped and the second kept.
    server.aiTexts.post = "好的！\n【爆款标题】\n【新款】小猫\n【正文文案】\n第一行\n第二行";
    visitor.press("Write a new one");
    visitor.answer("Start for 2 credits");
    // The old text can still be copied until the new one arrives, so copying is repeated until the
    // title changes.
    ASSERT_TRUE(QTest::qWaitFor([&] { return copied() == "【新款】小猫"; }));
    EXPECT_EQ(copied("Copy all"), "【新款】小猫\n\n第一行\n第二行\n\n#拼豆 #拼豆图纸 #像素画 #解压手作 #自制小礼物");
}

TEST_F(PromotionKitsTest, TakesTheTextThatAnotherProgramHasPaid)
{
    const qint64 id = publish();
    TestProgram other(visitor.profile());
    ASSERT_TRUE(await(other.shared<AuthNotifier>().login("ana", "secret")));
    openKit(id);
    EXPECT_EQ(copied(), written);
    EXPECT_TRUE(visitor.shared<Preferences>().file()->write()); // as it does after a moment
    other.shared<ArtworkActions>().run("promote", visitor.artwork(id));
    // Without this the title copied by the first program would still be there, and the check would
    // pass even if the second one copied nothing.
    QGuiApplication::clipboard()->clear();
    other.press("Copy the title");
    EXPECT_EQ(QGuiApplication::clipboard()->text().toStdString(), written);
    EXPECT_EQ(timesAsked(), 1);
}

TEST_F(PromotionKitsTest, MakesTheSamePicturesOfAPreview)
{
    QTemporaryDir folder;
    visitor.shared<FileDialogs>().answerer = [&](const FileQuestion &) { return QStringList(folder.path()); };
    const auto saveAll = [&](qint64 id) {
        openKit(id);
        ASSERT_TRUE(visitor.offers("Save this one"));
        visitor.press("Save all pictures");
        EXPECT_TRUE(visitor.shows("All three pictures are ready to post."));
        visitor.closeLayers();
    };
    const auto pictures = [&](const QString &name) {
        QList<QImage> found;
        // Both rounds save into the same folder, and the pattern finds the pictures of a kind from
        // either round.
        for (const QFileInfo &file : QDir(folder.path()).entryInfoList({name + "_*.png"}))
            found += QImage(file.filePath());
        return found;
    };
    saveAll(publish());
    const qint64 closed = publish({{"allow_blueprint", 0}});
    QByteArray &preview = server.artworks.find(QString::number(closed), &author).picture;
    const QImage cells = QImage::fromData(preview);
    // The author doesn't give away the pattern of this work, so the kit has to read the cells from
    // the preview. Each cell is enlarged to 7 by 7 pixels without blending, and the result must
    // still equal the sheet made from the pattern.
    preview = pngOf(cells.scaled(cells.size() * 7));
    saveAll(closed);

    const QList<QImage> sheets = pictures("promo_blueprint_orig");
    const QList<QImage> mirrored = pictures("promo_blueprint_mirror");
    const QList<QImage> covers = pictures("promo_cover_poster_3x4");
    ASSERT_EQ(sheets.size(), 2);
    EXPECT_EQ(sheets[0], sheets[1]);
    EXPECT_EQ(covers[0], covers[1]);
    EXPECT_EQ(covers[0].size(), QSize(1080, 1440));
    // Its first cell is red, the last one of its row black.
    const QPoint first(120, 210);
    EXPECT_NE(sheets[0].pixel(first), mirrored[0].pixel(first));
}

TEST_F(PromotionKitsTest, TellsWhenNoPictureIsSaved)
{
    openKit(publish());
    ASSERT_TRUE(visitor.offers("Save this one"));
    // A file takes the place of the folder, so no picture can be created inside it.
    QTemporaryFile noFolder;
    ASSERT_TRUE(noFolder.open());
    visitor.shared<FileDialogs>().answerer = [&](const FileQuestion &) { return QStringList(noFolder.fileName()); };
    visitor.press("Save all pictures");
    EXPECT_EQ(nextFailure(), "The file couldn't be saved. Choose another folder, or make some room.");
}

TEST_F(PromotionKitsTest, ChangesTheWatermarkOfAllSheets)
{
    openKit(publish());
    visitor.press("Mirrored");
    visitor.press("Watermark");
    visitor.answer("Show a watermark");
    visitor.answer("Done");
    EXPECT_EQ(visitor.toast(), "The new watermark is on all your pattern sheets.");
    EXPECT_TRUE(visitor.offers("Watermark is off"));
    // The settings are read as an export would get them, which shows that the change reaches
    // beyond the kit that is open.
    BlueprintExportSettings sheet;
    visitor.shared<Watermark>().readInto(sheet);
    EXPECT_FALSE(sheet.showWatermark);
}
