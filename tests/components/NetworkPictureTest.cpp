/*
 * Loads pictures from small HTTP servers on this machine, and checks both the pictures that arrive
 * and the requests made for them. The loader tests use two servers, one as the program's own and
 * one as a stranger, which differ in their port, so the recorded requests show where the token
 * went. Loading is asynchronous, so a picture is kept and waited for before its image is read. The
 * view tests go through QML instead and judge sizes and colours.
 */
#include "api/ServerTest.h"
#include "components/pictures/NetworkImageAuth.h"
#include "components/pictures/PictureLoader.h"
#include "core/pictures/PngFile.h"
#include "patterns/gif/GifWriter.h"
#include "support/TestView.h"

#include <QDirIterator>
#include <QHttpServer>
#include <QQuickItem>
#include <QTcpServer>
#include <gtest/gtest.h>

namespace {

// One plain colour, so that tests can recognise a picture by a single pixel.
QByteArray png(QSize size)
{
    QImage image(size, QImage::Format_RGB32);
    image.fill(Qt::red);
    return pngOf(image);
}

/// A server of pictures that notes what it was asked for.
class PictureServer {
public:
    PictureServer()
    {
        http.route("/picture.png", [this](const QHttpServerRequest &request) {
            note(request);
            QHttpServerResponse answer("image/png", png({400, 300}));
            // Lets the file be kept, so that a second loader on the same folder needs no new
            // request.
            answer.setHeader("Cache-Control", "max-age=600");
            // Contains the word that KeepsNoTokenAmongItsFiles looks for, so storing the headers
            // of an answer unfiltered would be noticed.
            answer.setHeader("X-New-Token", "next secret");
            return answer;
        });
        http.route("/v1/own.png", [this](const QHttpServerRequest &request) {
            note(request);
            QHttpServerResponse answer("image/png", png({40, 30}));
            // If the loader kept cookies, the next request to this server would bring this one
            // back and note() would record it.
            answer.setHeader("Set-Cookie", "session=secret");
            return answer;
        });
        http.route("/login.png", [this](const QHttpServerRequest &request) {
            note(request);
            QHttpServerResponse answer(QHttpServerResponse::StatusCode::Unauthorized);
            answer.setHeader("WWW-Authenticate", "NTLM");
            return answer;
        });
        // As in a hotel, whose network has its own answer until one has signed in there.
        http.route("/hotel.png", [this](const QHttpServerRequest &request) {
            note(request);
            QHttpServerResponse page("text/html", "<html>Welcome! Please sign in.</html>");
            page.setHeader("Cache-Control", "max-age=600");
            // The request is noted first, so a size of 1 means the first one since the list was
            // last cleared. The page arrives as a success that may be cached, so keeping it would
            // spoil the second attempt as well.
            return requests.size() == 1 ? std::move(page) : QHttpServerResponse("image/png", png({40, 30}));
        });
        // Red first, then blue: seeing blue proves that the animation has moved on.
        http.route("/cat.gif", [] {
            GifWriter gif({400, 300});
            for (const Qt::GlobalColor color : {Qt::red, Qt::blue}) {
                QImage frame(400, 300, QImage::Format_ARGB32);
                frame.fill(color);
                gif.add(frame, 10);
            }
            return QHttpServerResponse("image/gif", gif.finish());
        });
        http.route("/turn", [this](const QHttpServerRequest &request) {
            note(request);
            QHttpServerResponse answer(QHttpServerResponse::StatusCode::Found);
            // Sends the caller wherever the query says, so a test can build any redirect from the
            // address alone.
            answer.setHeader("Location", request.query().queryItemValue("to").toUtf8());
            return answer;
        });
        http.route("/weak.png", [this](const QHttpServerRequest &request) {
            note(request);
            return requests.size() == 1 ? QHttpServerResponse(QHttpServerResponse::StatusCode::InternalServerError)
                                        : QHttpServerResponse("image/png", png({40, 30}));
        });
        http.route("/huge.webp", [] {
            // 16383 by 16383 pixels of one colour
            return QHttpServerResponse("image/webp",
                                       QByteArray::fromHex("524946461c000000574542505650384c0f0000002ffe"
                                                           "bfff0f0710fd8ffe0722a2ff0100"));
        });
        http.route("/icon.ico", [] {
            const QByteArray picture = png({10, 10});
            QByteArray file = QByteArray::fromHex("0000010001000a0a0000010020000000000016000000");
            // The length of the picture is known only after encoding, so it is filled in here. It
            // goes into a single byte, so the picture has to stay below 256 bytes.
            file[14] = char(picture.size());
            return QHttpServerResponse("image/x-icon", file + picture);
        });
        // No port is asked for, so the system picks a free one and several servers can run side by
        // side.
        port = http.listen(QHostAddress::LocalHost);
    }

    QString address(const QString &path) const { return QStringLiteral("http://127.0.0.1:%1%2").arg(port).arg(path); }

    /// What each request told of the user, in their order.
    QStringList requests;

private:
    void note(const QHttpServerRequest &request)
    {
        // A request without either header adds an empty string. An expected list of "" therefore
        // means one request that told nothing, not that none came.
        requests << request.value("Authorization") + request.value("Cookie");
    }

    QHttpServer http;
    quint16 port = 0;
};

class PictureLoaderTest : public ServerTest {
protected:
    // Every test starts signed in, so a request without the token is the loader's decision and not
    // for want of one.
    PictureLoaderTest() { await(session.saveTokens("secret")); }

    // Loads and waits until the picture is finished, whether it succeeded or not; a failure shows
    // as a null image. A side of 0 leaves that side open, so the default asks for a width of 100.
    std::shared_ptr<SharedPicture> loaded(const QString &address, QSize size = {100, 0}, const QString &content = {},
                                          bool asUser = false)
    {
        auto picture = loader->load(address, size, content, asUser);
        EXPECT_TRUE(TestView::waitUntil([&] { return picture->isFinished(); }));
        return picture;
    }
    std::shared_ptr<SharedPicture> loadedAsUser(const QString &address) { return loaded(address, {100, 0}, {}, true); }

    PictureServer api;
    PictureServer other;
    // The base address includes /v1, so "/own.png" leads to the route /v1/own.png. The server has
    // to be declared first because its port is part of this address.
    NetworkImageAuth auth{session, api.address("/v1")};
    const HostGuard guard{deployment};
    // Uses the two members above it, so it comes last and is destroyed first.
    std::unique_ptr<PictureLoader> loader = std::make_unique<PictureLoader>(auth, guard, folder.filePath("pictures"));
};

} // namespace

TEST_F(PictureLoaderTest, GivesTheTokenOnlyToTheServerOfTheProgramAndOnlyWhenItShall)
{
    // The same path is asked for twice, first without and then with the user's token. The third
    // address is a full one outside /v1, but on the program's own server, so it gets the token
    // too.
    EXPECT_FALSE(loaded("/own.png")->image().isNull());
    EXPECT_FALSE(loadedAsUser("/own.png")->image().isNull());
    EXPECT_FALSE(loadedAsUser(api.address("/picture.png"))->image().isNull());
    EXPECT_EQ(api.requests, QStringList({"", "Bearer secret", "Bearer secret"}));

    EXPECT_TRUE(loaded(other.address("/login.png"))->image().isNull());
    EXPECT_EQ(other.requests, QStringList("")) << "Windows would answer with the login of the user";
    other.requests.clear();

    const auto picture = loadedAsUser(other.address("/picture.png"));
    EXPECT_FALSE(picture->image().isNull());
    EXPECT_EQ(other.requests, QStringList(""));
    await(session.saveTokens("new"));
    // A stranger is not sent the token, so a new token makes no difference to its pictures: the
    // same shared object comes back instead of a second load.
    EXPECT_EQ(loader->load(other.address("/picture.png"), {100, 0}, {}, true), picture);
}

TEST_F(PictureLoaderTest, TakesTheTokenAlongOnNoRedirectToAnotherServer)
{
    // The first server gets the token and sends the loader on; the second must see a request
    // without it. The picture still arrives, so the redirect was followed and only the token was
    // left behind.
    EXPECT_FALSE(loadedAsUser(api.address("/turn?to=" + other.address("/picture.png")))->image().isNull());
    EXPECT_EQ(api.requests, QStringList("Bearer secret"));
    EXPECT_EQ(other.requests, QStringList(""));

    // Nor does another server get requests with the token made.
    EXPECT_FALSE(loadedAsUser(other.address("/turn?to=" + api.address("/picture.png")))->image().isNull());
    EXPECT_EQ(api.requests.last(), "");
}

TEST_F(PictureLoaderTest, AsksNoOtherMachineOfTheUsersOwnNetwork)
{
    // The server stands at 127.0.0.1, which has a second name.
    const QString elsewhere = other.address("/picture.png").replace("127.0.0.1", "localhost");
    // The foreign name is tried directly and by way of a redirect. The first attempt reaches
    // neither server; the second makes the one request to the program's server, and its target is
    // not asked.
    for (const QString &address : {elsewhere, api.address("/turn?to=" + elsewhere)})
        EXPECT_TRUE(loaded(address)->image().isNull()) << address.toStdString();
    EXPECT_EQ(api.requests.size(), 1);
    EXPECT_TRUE(other.requests.isEmpty());
}

TEST_F(PictureLoaderTest, FollowsNoRedirectToLocalFilesOrInACircle)
{
    // A real picture that can be read, so a null image means that the address was refused and not
    // that the file was bad.
    QTemporaryFile file;
    ASSERT_TRUE(file.open());
    file.write(png({10, 10}));
    file.close();
    EXPECT_TRUE(loaded(api.address("/turn?to=file://" + file.fileName()))->image().isNull());
    EXPECT_TRUE(loaded("file://" + file.fileName())->image().isNull());

    api.requests.clear();
    // Each turn takes off one level: the first leads to /turn?to=/turn, that one to /turn, and
    // /turn answers with an empty Location. The loader must give up after a few requests instead
    // of going on.
    EXPECT_TRUE(loaded(api.address("/turn?to=/turn?to=/turn"))->image().isNull());
    EXPECT_LT(api.requests.size(), 10);
}

TEST_F(PictureLoaderTest, ShowsAPictureThatCameInAnAnswer)
{
    // A width of 100 was asked for, but a picture of 40 by 30 is not enlarged.
    EXPECT_EQ(loaded("data:image/png;base64," + png({40, 30}).toBase64())->image().size(), QSize(40, 30));
    // But a server may send nobody there.
    EXPECT_TRUE(loaded(api.address("/turn?to=data:image/png;base64," + png({2, 2}).toBase64()))->image().isNull());
}

TEST_F(PictureLoaderTest, FetchesAndDecodesOnceForAllAndKeepsTheFile)
{
    const QString address = api.address("/picture.png");
    // The first two ask for the same address and size and share one object. The third wants
    // another size, so it is decoded separately, but from the same single download.
    const auto first = loader->load(address, {100, 0});
    const auto second = loader->load(address, {100, 0});
    const auto larger = loader->load(address, {200, 0});
    EXPECT_TRUE(TestView::waitUntil([&] { return first->isFinished() && larger->isFinished(); }));
    EXPECT_EQ(first, second);
    EXPECT_EQ(api.requests.size(), 1);

    // Starts with nothing in memory, so a picture without a second request must come from the
    // folder.
    loader = std::make_unique<PictureLoader>(auth, guard, folder.filePath("pictures"));
    EXPECT_FALSE(loaded(address)->image().isNull());
    EXPECT_EQ(api.requests.size(), 1);
}

TEST_F(PictureLoaderTest, FetchesNamedContentOnceAtWhateverAddress)
{
    const auto load = [&](const QString &address, const QString &content) {
        return !loaded(other.address(address), {100, 0}, content)->image().isNull();
    };
    // The failed request is the first. The address signed=1 then makes the second, and signed=2
    // needs none, because the content has the same name.
    EXPECT_FALSE(load("/weak.png", "cat 1"));
    for (const char *address : {"/picture.png?signed=1", "/picture.png?signed=2"})
        EXPECT_TRUE(load(address, "cat 1"));
    EXPECT_EQ(other.requests.size(), 2) << "a failure is not kept";
    loader = std::make_unique<PictureLoader>(auth, guard, folder.filePath("pictures"));
    // Even a new loader finds "cat 1" in the folder under an address it has not seen. "cat 2" at
    // that same address is fetched, so the name decides and not the address.
    EXPECT_TRUE(load("/picture.png?signed=3", "cat 1"));
    EXPECT_EQ(other.requests.size(), 2);
    EXPECT_TRUE(load("/picture.png?signed=3", "cat 2"));
    EXPECT_EQ(other.requests.size(), 3);
}

TEST_F(PictureLoaderTest, KeepsNoTokenAmongItsFiles)
{
    EXPECT_FALSE(loadedAsUser(api.address("/picture.png"))->image().isNull());
    // Ends the loader first, so that its files are read when it no longer works on them.
    loader.reset();
    QDirIterator files(folder.filePath("pictures"), QDir::Files, QDirIterator::Subdirectories);
    // Without a file the loop would check nothing and the test would pass for no reason.
    ASSERT_TRUE(files.hasNext());
    while (files.hasNext()) {
        QFile file(files.next());
        EXPECT_TRUE(file.open(QIODevice::ReadOnly));
        EXPECT_FALSE(file.readAll().contains("secret"));
    }
}

TEST_F(PictureLoaderTest, GivesUpARequestOnlyWhenNobodyWaitsForIt)
{
    const QString source = api.address("/picture.png");
    auto first = loader->load(source, {100, 0});
    auto second = loader->load(source, {100, 0});
    // Both callers share one picture, so the first may leave without ending the load for the
    // second.
    first.reset();
    EXPECT_TRUE(TestView::waitUntil([&] { return second->isFinished(); }));
    EXPECT_FALSE(second->image().isNull());

    // The returned pointer dies with this statement. That the weak one has expired shows that the
    // loader itself does not keep an unfinished picture alive.
    const std::weak_ptr<SharedPicture> unwanted = loader->load(source, {300, 0});
    EXPECT_TRUE(unwanted.expired());
    TestView::wait(100); // a late answer finds nobody
}

TEST_F(PictureLoaderTest, DecodesNoMoreThanIsNeeded)
{
    // The source is 400 by 300. A width of 180 gives a height of 180 * 300 / 400 = 135. With both
    // sides given the result has to cover them: 120 by 120 becomes 160 by 120, as a width of 120
    // would be only 90 high. A width of 800 keeps the original size.
    const struct {
        QSize wanted, decoded;
    } cases[] = {{{180, 0}, {180, 135}}, {{0, 150}, {200, 150}}, {{120, 120}, {160, 120}}, {{800, 0}, {400, 300}}};
    for (const auto &[wanted, decoded] : cases) {
        const auto picture = loaded(api.address("/picture.png"), wanted);
        EXPECT_EQ(picture->image().size(), decoded);
        EXPECT_EQ(picture->wholeSize(), QSize(400, 300));
    }
}

TEST_F(PictureLoaderTest, RefusesASmallFileThatHoldsAHugePicture)
{
    // At four bytes a pixel this would take about 1 GB of memory, from a file of 36 bytes.
    EXPECT_TRUE(loaded(api.address("/huge.webp"))->image().isNull());
}

TEST_F(PictureLoaderTest, LeavesAPictureAloneThatComesAfterItsEnd)
{
    const auto held = loader->load("data:image/png;base64," + png({40, 30}).toBase64(), {100, 0});
    // Sleeps without running the event loop, so the result waits in the queue. The loader then
    // goes, and processEvents() delivers whatever is left, which must not touch the picture still
    // held here.
    QThread::msleep(100); // it has come, and nobody here has heard of it yet
    loader.reset();
    QCoreApplication::processEvents();
    EXPECT_FALSE(held->isFinished());
}

TEST_F(PictureLoaderTest, TriesAFailedPictureAgain)
{
    for (const char *path : {"/weak.png", "/hotel.png"}) {
        // Both routes fail while the list holds one request, so the count has to start anew for
        // the second path.
        api.requests.clear();
        EXPECT_TRUE(loaded(api.address(path))->image().isNull()) << path;
        EXPECT_FALSE(loaded(api.address(path))->image().isNull()) << path;
    }
}

TEST(NetworkImageView, KeepsThePicturesRatioUnlessItHasBothSides)
{
    // The port is known only at run time, so the address is set after the page has loaded and the
    // views get it through a binding.
    const PictureServer server;
    TestView view(R"(
        Item {
            property string address
            NetworkImageView { objectName: "free"; width: 200; address: parent.address }
            NetworkImageView { objectName: "given"; width: 200; aspectRatio: 2; address: parent.address }
            NetworkImageView { objectName: "fixed"; width: 200; height: 30; address: parent.address }
            NetworkImageView { objectName: "row"; height: 30; fit: PictureView.Contain; address: parent.address }
        })");
    const auto height = [&](const char *name) { return view.find(name)->height(); };
    view.root()->setProperty("address", server.address("/picture.png"));
    // The free height follows the picture: 200 * 300 / 400 = 150. A given ratio of 2 makes it 100
    // instead, and a height set outright stays 30. The row does the reverse and finds its width
    // from its height: 30 * 400 / 300 = 40.
    EXPECT_TRUE(TestView::waitUntil([&] { return height("free") == 150; }));
    EXPECT_EQ(height("given"), 100);
    EXPECT_EQ(height("fixed"), 30);
    EXPECT_TRUE(TestView::waitUntil([&] { return view.find("row")->width() == 40; }));
}

TEST(NetworkImageView, ShowsWithinItsBoundsThatItLoads)
{
    // Accepts connections but sends no answer, so the views stay in their loading state for the
    // whole test.
    QTcpServer silent;
    silent.listen(QHostAddress::LocalHost);
    TestView view(QStringLiteral(R"(
        Column {
            property string address: "http://127.0.0.1:%1/picture.png"
            NetworkImageView { objectName: "wide"; width: 200; address: parent.address }
            NetworkImageView { objectName: "avatar"; width: 30; height: 30; address: parent.address }
            NetworkImageView { objectName: "nothing"; width: 200; errorView: Item { width: 10; height: 50 } }
        })")
                      .arg(silent.serverPort())
                      .toUtf8());
    for (const char *name : {"wide", "avatar"}) {
        const QQuickItem *picture = view.find(name);
        const auto *indicator = picture->findChild<QQuickItem *>("indicator");
        EXPECT_TRUE(indicator->isVisible());
        // Matters most for the avatar, whose 30 pixels leave little room for the indicator.
        EXPECT_TRUE(picture->boundingRect().contains(indicator->mapRectToItem(picture, indicator->boundingRect())));
    }
    // Without an address there is nothing to load, so the error view appears and gives its height
    // to the view.
    EXPECT_EQ(view.find("nothing")->height(), 50);
}

TEST(NetworkImageView, ShowsAPictureThatIsInMemoryAtOnceAndALargerOneWhenItGrows)
{
    const PictureServer server;
    TestView view(R"(
        Rectangle {
            id: view
            property string address
            Loader {
                objectName: "later"
                active: false
                sourceComponent: NetworkImageView { width: 40; height: 30; address: view.address }
            }
        })");
    // Has to be held for the rest of the test, as the loader keeps no picture for a caller who has
    // left. The size is that of the view created later, so the two can share it.
    const auto memory = view.shared<PictureLoader>().load(server.address("/picture.png"), {40, 30});
    EXPECT_TRUE(TestView::waitUntil([&] { return memory->isFinished(); }));
    view.root()->setProperty("address", server.address("/picture.png"));
    view.find("later")->setProperty("active", true);
    // Nothing is waited for after the view is created: the first picture drawn must already show
    // the red, with neither an indicator nor a fade.
    EXPECT_EQ(view.picture().pixelColor(20, 15), QColor(Qt::red));

    auto *image = view.find("later")->childItems().first();
    const auto pixels = [&] { return image->findChild<QQuickItem *>("picture")->property("image").value<QImage>(); };
    EXPECT_EQ(pixels().width(), 40);
    // The picture in memory is 40 wide and would look coarse at this size, so the view has to load
    // it again at 120.
    image->setSize({120, 90});
    EXPECT_TRUE(TestView::waitUntil([&] { return pixels().width() == 120; }));
}

TEST(NetworkImageView, ShowsAFailureAndCanTryAgain)
{
    const PictureServer server;
    TestView view(R"(
        Item {
            property string address
            NetworkImageView {
                objectName: "view"
                width: 40; height: 30; fadeInDuration: 0; fadeOutDuration: 0; address: parent.address
                errorView: Rectangle { width: 40; height: 30; color: "blue" }
            }
        })");
    // Compares exact colours, which is why both fades last 0 in the page above.
    const auto shows = [&](QColor color) {
        return TestView::waitUntil([&, color] { return view.picture().pixelColor(20, 15) == color; });
    };
    view.root()->setProperty("address", server.address("/weak.png"));
    EXPECT_TRUE(shows(Qt::blue));
    // The server fails the first request and answers the second, so red proves that the retry
    // really asked again.
    QMetaObject::invokeMethod(view.find("view"), "retry");
    EXPECT_TRUE(shows(Qt::red));
    view.root()->setProperty("address", server.address("/icon.ico")); // a kind that nobody offers
    EXPECT_TRUE(shows(Qt::blue));
}

TEST(NetworkImageView, PlaysWhatIsInSightAsLargeAsItIsShown)
{
    const PictureServer server;
    // The content of a Flickable sits inside an inner item, so the address is two parents up.
    TestView view(R"(
        Flickable {
            property string address
            contentHeight: 2000
            NetworkImageView { objectName: "view"; width: 40; height: 30; plays: true; address: parent.parent.address }
        })");
    const auto *picture = view.find("view")->findChild<QQuickItem *>("picture");
    const auto pixels = [&] { return picture->property("image").value<QImage>(); };
    const auto comesTo = [&](QColor color, int milliseconds = 5000) {
        return TestView::waitUntil([&] { return !pixels().isNull() && pixels().pixelColor(20, 15) == color; },
                                   milliseconds);
    };
    view.root()->setProperty("address", server.address("/cat.gif"));
    // Blue is the second frame, so the picture is playing and not merely shown.
    EXPECT_TRUE(comesTo(Qt::blue));
    // The frames are 400 by 300 in the file and are kept only as large as they are shown.
    EXPECT_EQ(pixels().size(), QSize(40, 30));

    // Scrolled out of sight the animation comes to rest on red, and 500 ms without blue show that
    // it stays there. Scrolling back starts it again.
    view.root()->setProperty("contentY", 500);
    EXPECT_TRUE(comesTo(Qt::red));
    EXPECT_FALSE(comesTo(Qt::blue, 500));
    view.root()->setProperty("contentY", 0);
    EXPECT_TRUE(comesTo(Qt::blue));
}
