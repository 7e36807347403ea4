/*
 * Takes the poster of a work from the action "sharePoster" to the saved PNG file. share() fetches
 * the work and runs the action, the test then presses the buttons of the dialog, and the answerer
 * set in SetUp() stands for the file dialog by returning a path or nothing. The tests cover the
 * content of the file, a cancelled save, long titles and a picture that can't be loaded at first.
 */
#include "community/CommunityProgram.h"
#include "community/artworks/ArtworkActions.h"
#include "components/files/FileDialogs.h"
#include "components/links/WebPages.h"
#include "support/ReadCode.h"

namespace {

class Poster : public testing::Test {
protected:
    void SetUp() override
    {
        program.shared<FileDialogs>().answerer = [this](const FileQuestion &question) {
            // An empty list means that no file was chosen. A question that suggests no file name
            // gets the same answer as a cancelled one, so a save succeeds only if the program
            // proposes a name.
            return question.fileName.isEmpty() || cancels ? QStringList() : QStringList(path);
        };
    }

    void share(const standin::Artworks::Work &work)
    {
        const Artwork artwork = await(program.artworks().fetchArtwork(work.id()));
        program.shared<ArtworkActions>().run("sharePoster", artwork);
    }

    StandInServer server;
    const Account &user = server.accounts.add("guild", "guild123");
    CommunityProgram program{server, user};
    // This needs the profile folder of the program, so it has to be declared after it.
    const QString path = program.profile().filePath("poster.png");
    bool cancels = false;
};

} // namespace

TEST_F(Poster, LeadsAPhoneToTheWork)
{
    standin::Artworks::Work &work = server.artworks.add(user, "Heart", {".r.r.", "rrrrr", ".rrr.", "..r.."});
    // The server puts alpha last, while Qt reads eight digits as #AARRGGBB. "#E0202080" must
    // become "#E02020"; taken as it is, it would be the blue #202080 with alpha E0. A text that is
    // no colour, such as "reddish", becomes the grey "#BDBDBD".
    work.summary["color_group"] = QJsonArray{QJsonObject{{"code", "F5"}, {"hex", "#E0202080"}, {"count", 11}},
                                             QJsonObject{{"code", "F6"}, {"hex", "reddish"}, {"count", 1}}};
    const QList<ArtworkColor> colors = await(program.artworks().fetchArtwork(work.id())).colorGroup;
    EXPECT_EQ(colors[0].color, "#E02020") << "with alpha first it would be blue";
    EXPECT_EQ(colors[1].color, "#BDBDBD");
    share(work);
    program.answer("Save the poster");
    ASSERT_TRUE(program.shows("Your poster is ready to print or to send."));
    const QImage poster(path);
    EXPECT_EQ(poster.size(), QSize(1080, 1440));
    EXPECT_EQ(poster.pixelColor(0, 0), QColor("#FFF9EF")) << "paper has no holes at its corners";
    // The code is read back only where a reader is available. It has to hold the web link of this
    // very work.
    if (canReadCodes())
        EXPECT_EQ(codeIn(path),
                  program.shared<WebPages>().linkInto("/artworks/" + QString::number(work.id())).toStdString());
}

TEST_F(Poster, StaysOpenUntilItIsSaved)
{
    standin::Artworks::Work &work = server.artworks.add(user, "Heart", {"r"});
    // A cancelled file dialog must leave the poster open, so the second press below works without
    // another share().
    cancels = true;
    share(work);
    program.answer("Save the poster");
    EXPECT_EQ(program.toast(), "Not saved");
    cancels = false;
    program.answer("Save the poster");
    EXPECT_TRUE(program.shows("Your poster is ready to print or to send."));
}

TEST_F(Poster, HasRoomForALongTitleInEveryWindow)
{
    const QString longest = "A title that is much longer than anybody would give to a heart, but somebody did";
    for (const QString &title : {QString("Marmalade the ginger cat"), QString("邻居家的橘猫和他的朋友们"), longest}) {
        share(server.artworks.add(user, title, {"r"}));
        ASSERT_TRUE(program.shows(title));
        for (const int width : {360, 1280}) {
            program.window().resize(width, 700);
            // The lines are laid out anew after the resize, so the event loop has to run before
            // they are counted.
            QTest::qWait(50);
            for (const QQuickItem *text : program.texts()) {
                if (text->property("text") != title)
                    continue;
                EXPECT_EQ(text->property("lineCount"), 2);
                // All three titles wrap to two lines at both widths, but only the longest may be
                // cut off.
                EXPECT_EQ(text->property("truncated").toBool(), title == longest) << title.toStdString();
            }
        }
        program.closeLayers();
    }
}

TEST_F(Poster, IsTriedAgainOnceThePictureCanBeLoaded)
{
    standin::Artworks::Work &work = server.artworks.add(user, "Heart", {"r"});
    // The server now delivers bytes that are no picture, while the real ones are kept to be put
    // back before "Try again".
    const QByteArray picture = std::exchange(work.picture, "nothing");
    share(work);
    ASSERT_TRUE(program.shows("The poster couldn't be made. Try again."));
    work.picture = picture;
    program.answer("Try again");
    EXPECT_TRUE(program.hides("The poster couldn't be made. Try again."));
    program.answer("Save the poster");
    EXPECT_TRUE(program.shows("Your poster is ready to print or to send."));
}
