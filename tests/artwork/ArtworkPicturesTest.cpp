/*
 * Checks how two QML views of a work present its pictures: the card that tells how the review of
 * photos went, and the media view that can fill the window. Each test edits the summary that the
 * server holds for one work and then calls show(), which fetches the work again and builds the
 * view from the answer. An edit therefore has no effect until the next show().
 */
#include "community/CommunityProgram.h"

namespace {

class ArtworkPictures : public testing::Test {
protected:
    /// Shows a view of this room with the work as the server tells it now.
    void show(const QByteArray &name)
    {
        // The view of the previous case has to go first, or its words could satisfy the
        // expectations of the next one. The first call deletes a null pointer, which does nothing.
        delete view;
        QQmlComponent component(qmlEngine(&program.window()));
        component.setData("import Tessellane.Artwork\n" + name + " { width: 500 }", QUrl("qrc:/test/Test.qml"));
        const Artwork artwork = await(program.artworks().fetchArtwork(work.id()));
        view = component.createWithInitialProperties({{"parent", QVariant::fromValue(program.window().contentItem())},
                                                      {"artwork", QVariant::fromValue(artwork)}});
        ASSERT_TRUE(view) << component.errorString().toStdString();
        // The "parent" set above is only the visual parent. This one gives the view an owner, so
        // the last view goes with the window.
        view->setParent(&program.window());
    }

    StandInServer server;
    const Account &user = server.accounts.add("guild", "guild123");
    standin::Artworks::Work &work = server.artworks.add(user, "Heart", {".r.", "rrr"});
    CommunityProgram program{server, user};
    QPointer<QObject> view;
};

} // namespace

TEST_F(ArtworkPictures, TellHowTheReviewOfThePhotosGoes)
{
    const QString address = work.summary["preview_url"].toString();
    const struct {
        QJsonObject photos;
        const char *text;
    } cases[] = {
        {{{"status", 1}, {"ai_review_status", 2}}, "Verified"},
        {{}, "In review"},
        {{{"ai_review_status", 2}, {"ai_review_reason", " Too dark "}}, "These photos weren't accepted: Too dark"},
        {{{"ai_review_status", 2}, {"ai_review_reason", "  "}}, "These photos weren't accepted. Choose others."},
        {{{"ai_review_status", 3}}, "Someone still has to look at these photos."},
    };
    for (const auto &[photos, text] : cases) {
        QJsonObject all = photos;
        all["images"] = QJsonArray{QJsonObject{{"url", address}}, QJsonObject{{"url", address}}};
        work.summary["real_photos"] = all;
        show("RealPhotosCard");
        EXPECT_TRUE(program.shows(text));
        EXPECT_TRUE(program.shows("2 photos"));
        // Comparing the two booleans demands the words in the case without any status and forbids
        // them in the four others.
        EXPECT_EQ(program.words().contains("In review"), QString("In review") == text);
    }
    program.click("Made for real");
    EXPECT_TRUE(program.shows("1/2"));
}

TEST_F(ArtworkPictures, CanBeSeenOverTheWholeWindow)
{
    show("ArtworkMediaView");
    program.click("View full size");
    EXPECT_TRUE(program.shows("Heart"));
    program.answer("Back");

    // Without a preview there is nothing to enlarge, so the button must be gone too.
    work.summary["preview_url"] = QJsonValue();
    show("ArtworkMediaView");
    EXPECT_FALSE(program.words().contains("View full size"));
}
