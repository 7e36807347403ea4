#include "ai/jobs/AiJobs.h"
#include "community/CommunityProgram.h"

#include <QDirIterator>

namespace {

/// Somebody looks at what the server has, signed in.
class PicturesOfServer : public testing::Test {
protected:
    /// Whether all pictures whose addresses begin so were asked for as the user, once there are some.
    std::string waysToAsk(const QString &path)
    {
        // Holds true for a request with the header and false for one without, so two elements mean
        // that both ways occurred. The wait ends at the first look that finds a matching request,
        // and the answer covers what was recorded by then.
        QSet<bool> ways;
        const auto look = [&] {
            for (const Request &request : std::as_const(server.requests)) {
                if (request.path.startsWith(path))
                    ways += request.headers.contains("authorization");
            }
            return !ways.isEmpty();
        };
        return !QTest::qWaitFor(look) ? "none" : ways.size() > 1 ? "both" : ways.contains(true) ? "user" : "anybody";
    }
    QString previewOf(const standin::Artworks::Work &work) const
    {
        // Only the path is kept, because the recorded requests are compared by path and not by
        // full address.
        return QUrl(work.summary["preview_url"].toString()).path();
    }
    bool isKept(const QByteArray &address) const
    {
        // Searches the contents of the files, not their names, for the address. Files that cannot
        // be opened are passed over.
        QDirIterator files(program.profile().filePath("pictures"), QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            QFile file(files.next());
            if (file.open(QIODevice::ReadOnly) && file.readAll().contains(address))
                return true;
        }
        return false;
    }

    StandInServer server;
    Account &mei = server.accounts.add("mei", "secret");
    Account &ana = server.accounts.add("ana", "secret");
    CommunityProgram program{server, mei};
};

} // namespace

TEST_F(PicturesOfServer, CostNothingWhateverAddressesOthersGiveThem)
{
    auto &work = server.artworks.add(ana, "Cat", {"r.", ".r"});
    const QString page = "/artworks/" + QString::number(work.id());
    // Both addresses lead to API paths of the work on the program's own server. The host alone
    // therefore cannot decide whether the user's authorization may be sent along.
    const QString trap = "/api/artwork/" + QString::number(work.id());
    ana.profile["avatar"] = server.address() + trap + "/import";
    work.summary["preview_url"] = server.address() + trap + "/blueprint";
    for (const QString &location : {page, "/users/" + ana.profile["public_id"].toVariant().toString()}) {
        // Without this, requests from the first page would count for the second one.
        server.requests.clear();
        program.open(location);
        EXPECT_EQ(waysToAsk(trap + "/import"), "anybody") << location.toStdString();
        EXPECT_EQ(waysToAsk(trap + "/blueprint"), "anybody") << location.toStdString();
    }
    EXPECT_TRUE(work.buyers.isEmpty());
}

TEST_F(PicturesOfServer, AreAskedForAsTheUserWhereHeAloneMaySeeThem)
{
    const auto wish = requestFor(TextToPixel{.description = "a cat", .size = {32, 32}});
    const QString job = await(program.shared<AiJobs>().submit(wish, [] { return true; }))->jobId;
    // The history case below looks for this job's picture, so the job has to succeed before the
    // page is opened.
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.aiJobs.jobs.first().status == standin::AiJobs::success; }));

    // An empty second value stands for the preview of the work added in that round, whose address
    // is known only then. A "%1" in the location is replaced by the id of the same work.
    const std::pair<QString, QString> cases[] = {
        {"/motifs", "/files/motifs/"},
        {"/tools/voziruro/history", "/files/ai/" + job + "/picture"},
        {"/artworks/%1", {}},
        {"/artworks/%1/history", {}},
        {"/albums", {}},
        {"/profile/page", {}},
    };
    for (const auto &[location, picture] : cases) {
        auto &work = server.artworks.add(mei, "Secret", {"r.", ".r"});
        work.summary["status"] = standin::Artworks::hidden;
        server.albums.albums.clear();
        server.albums.add(mei, "Secrets", {work.id()});
        server.requests.clear();
        // Going by way of another page makes sure that the page under test is opened anew after
        // the requests were cleared.
        program.open("/about");
        program.open(location.contains('%') ? location.arg(work.id()) : location);
        EXPECT_EQ(waysToAsk(picture.isEmpty() ? previewOf(work) : picture), "user") << location.toStdString();
    }

    const QByteArray seen = previewOf(server.artworks.works.first()).toUtf8();
    // The picture must be on disk first; otherwise the check after the logout would also pass if
    // nothing had ever been stored.
    ASSERT_TRUE(QTest::qWaitFor([&] { return isKept(seen); }));
    await(program.shared<AuthNotifier>().logout());
    EXPECT_TRUE(QTest::qWaitFor([&] { return !isKept(seen); })) << "the next user finds it in the profile";
}
