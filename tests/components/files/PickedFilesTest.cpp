/*
 * Checks how files are saved and pictures picked when the answers of the dialogs are given by the
 * test. The fixture keeps the last question in asked and replies with answer, where an empty list
 * means that the user cancelled. A test sets answer, awaits a call on files or images, then looks
 * at the result, the folder on disk, the question or the messages in told. The folder that was
 * used last carries over between calls within a test, so their order matters.
 */
#include "components/files/FileDialogs.h"
#include "components/files/PlatformFileIo.h"
#include "components/files/PlatformImageService.h"
#include "components/layers/Layers.h"
#include "core/failure/Failure.h"
#include "core/settings/Preferences.h"
#include "core/tasks/InBackground.h"
#include "support/Await.h"
#include "support/PhonePhoto.h"
#include "support/TestView.h"

#include <QBuffer>
#include <QDir>
#include <QSemaphore>
#include <QThreadPool>
#include <gtest/gtest.h>

namespace {

QByteArray picture(QSize size, const char *format)
{
    QImage image(size, QImage::Format_RGB32);
    image.fill(Qt::red);
    QBuffer file;
    file.open(QIODevice::WriteOnly);
    image.save(&file, format);
    return file.data();
}

class PickedFilesTest : public testing::Test {
protected:
    PickedFilesTest()
    {
        view.shared<FileDialogs>().answerer = [this](const FileQuestion &question) {
            asked = question;
            return answer;
        };
        QObject::connect(&view.shared<Layers>(), &Layers::toastWanted, [this](const QString &text) { told << text; });
    }

    QString path(const QString &name) const { return folder.filePath(name); }
    QString write(const QString &name, const QByteArray &bytes) const
    {
        QFile file(path(name));
        EXPECT_TRUE(file.open(QIODevice::WriteOnly) && file.write(bytes) == bytes.size());
        return path(name);
    }
    // A missing file reads as empty, so comparing with some content also checks that it exists.
    QByteArray read(const QString &name) const
    {
        QFile file(path(name));
        return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    }

    QTemporaryDir folder;
    TestView view{"Item { LayerHost {} }"};
    PlatformFileIo &files = view.shared<PlatformFileIo>();
    PlatformImageService &images = view.shared<PlatformImageService>();
    FileQuestion asked;
    QStringList answer;
    QStringList told;
};

} // namespace

TEST_F(PickedFilesTest, EndsAsItsKindDoesWhateverIsTyped)
{
    write("Rose.pxa", "an older one");
    // The typed ending gives way to the right one, but ".0" is no ending and stays, and "JPEG" is
    // as good as "jpg". "Rose.png" turns into "Rose.pxa", which exists though the user never chose
    // it, so the new file gets a "(2)".
    const struct {
        QString extension, typed, saved;
    } cases[] = {{"pxa", "cat.png", "cat.pxa"},
                 {"pxa", "Rose.png", "Rose (2).pxa"},
                 {"pxa", "Rose 2.0", "Rose 2.0.pxa"},
                 {"jpg", "cat.JPEG", "cat.JPEG"}};
    for (const auto &[extension, typed, saved] : cases) {
        answer = {path(typed)};
        EXPECT_EQ(await(files.saveBytes("new", extension, "x")).fileName, saved);
        EXPECT_EQ(read(saved), "new");
    }
    EXPECT_EQ(read("Rose.pxa"), "an older one") << "nobody was asked about it";
}

TEST_F(PickedFilesTest, RemembersNothingOnceTheProgramEnds)
{
    auto &preferences = view.shared<Preferences>();
    preferences.store("desktop_export_directory_v1", path("gone"));
    // Objects of its own, so that they can end in the middle of the test while those of the view
    // live on.
    auto dialogs = std::make_unique<FileDialogs>(view.shared<Layers>());
    auto own = std::make_unique<PlatformFileIo>(*dialogs, preferences);
    QThreadPool &threads = backgroundThreads();
    const int busy = threads.maxThreadCount();
    // Shared with the blocked threads, so it lasts until the last of them has let go of it.
    const auto end = std::make_shared<QSemaphore>();
    // One blocked task for each thread leaves none free, so the save cannot get on before both
    // objects are gone.
    for (int i = 0; i < busy; ++i)
        threads.start([end] { end->acquire(); });
    auto saving = own->saveBytes("1", "png", "Rose"); // waits to look for the folder of last time
    // It was built on the dialogs, so it goes before them.
    own.reset();
    dialogs.reset();
    end->release(busy);
    // The save still has to finish, as one that was not done, and must not replace the remembered
    // folder although that does not exist.
    EXPECT_FALSE(await(std::move(saving)).saved);
    EXPECT_EQ(preferences.text("desktop_export_directory_v1"), path("gone"));
}

TEST_F(PickedFilesTest, SavesWhereTheUserWantsItAndStartsThereNextTime)
{
    // With no answer set yet this is a cancelled save, which must leave no folder behind for next
    // time.
    EXPECT_FALSE(await(files.saveBytes("1", "png", "Rose")).saved);
    EXPECT_EQ(asked.fileName, "Rose.png");
    EXPECT_EQ(await(files.readExportDirectory()), "");

    // The folder "new" does not exist yet; saving creates it.
    answer = {path("new/Rose.png")};
    const SaveResult result = await(files.saveBytes("1", "png", "Rose"));
    EXPECT_TRUE(result.saved);
    EXPECT_EQ(result.path, answer[0]);
    EXPECT_EQ(result.folder, path("new"));
    EXPECT_EQ(result.fileName, "Rose.png");
    EXPECT_EQ(read("new/Rose.png"), "1");

    // Another picture ending is kept, ".0" is not taken for one, signs that file names may not
    // hold become "_", and CON, which Windows reserves for a device, gets one added.
    const std::pair<QString, QString> names[] = {{"Rose.png", "Rose.png"},
                                                 {"Rose.jpg", "Rose.jpg"},
                                                 {"Rose 2.0", "Rose 2.0.png"},
                                                 {"1/2: a?", "1_2_ a_.png"},
                                                 {"CON", "CON_.png"}};
    for (const auto &[name, proposed] : names) {
        // These saves are cancelled, so the folder of the last real one keeps being offered.
        answer.clear();
        await(files.saveBytes("1", "png", name));
        EXPECT_EQ(asked.fileName, proposed);
        EXPECT_EQ(asked.folder, path("new"));
    }
    await(files.saveBytes("1", "pxa", "Rose.png"));
    EXPECT_EQ(asked.fileName, "Rose.png.pxa") << "it is no picture";

    // A remembered folder that is gone counts as none.
    QDir(path("new")).removeRecursively();
    EXPECT_EQ(await(files.readExportDirectory()), "");
}

TEST_F(PickedFilesTest, TellsThatAFileCouldNotBeSaved)
{
    // A file stands where the folder should be, so the folder cannot be made.
    answer = {write("file", "old") + "/Rose.png"}; // no folder
    EXPECT_THROW(await(files.saveBytes("1", "png", "Rose")), Failure);
    EXPECT_EQ(read("file"), "old");
    EXPECT_EQ(await(files.readExportDirectory()), "");
}

TEST_F(PickedFilesTest, PicksPicturesNoLargerThanTheyAreOfUse)
{
    // Exactly at the limit of 2560, so its bytes come through unchanged, even as a BMP.
    const QByteArray broad = picture({2560, 10}, "bmp");
    const auto pick = [&](const QString &name, const QByteArray &bytes) {
        answer = {write(name, bytes)};
        // Without a picture this gives an empty one, so the checks fail instead of reading
        // nothing.
        return await(images.pickImageDataFromGallery()).value_or(PickedImage());
    };
    EXPECT_EQ(pick("broad.bmp", broad).bytes, broad);
    EXPECT_EQ(QImage::fromData(pick("phone.heic", phonePhoto()).bytes, "png").size(), QSize(8, 16));
    const PickedImage large = pick("large.jpg", picture({5000, 2500}, "jpg"));
    EXPECT_EQ(large.name, "large.jpg");
    // The longer side shrinks to 2560 and the other with it: 2500 * 2560 / 5000 = 1280.
    EXPECT_EQ(QImage::fromData(large.bytes, "png").size(), QSize(2560, 1280));

    // The answer is still large.jpg. The dialog starts in the folder of the last pick, and the
    // original comes back byte for byte.
    EXPECT_TRUE(await(images.pickOriginalImage()));
    EXPECT_EQ(asked.folder, folder.path());
    EXPECT_EQ(await(images.pickOriginalImage())->bytes, read("large.jpg"));
}

TEST_F(PickedFilesTest, TellsWhyThereIsNoPicture)
{
    // A cancelled choice and an empty file pass without a message. The third is a HEIC cut short
    // under the name of a JPEG, and the message goes by the content.
    const std::pair<QStringList, QString> cases[] = {
        {{}, ""},
        {{write("empty.png", "")}, ""},
        {{write("photo.jpg", phonePhoto().first(900))}, "HEIC"},
        // Its reader would ask for all the memory that the file names.
        {{write("icon.png", QByteArray::fromHex("69636e73 7fffffff 69733332 7ffffff0"))}, "can't be opened"},
        {{write("text.png", "text")}, "can't be opened"},
        {{path("missing.png")}, "can't be opened"},
    };
    for (const auto &[files, text] : cases) {
        answer = files;
        told.clear();
        EXPECT_FALSE(await(images.pickImageDataFromGallery()));
        EXPECT_EQ(told.size(), text.isEmpty() ? 0 : 1);
        EXPECT_TRUE(told.join("").contains(text)) << told.join("").toStdString();
    }
}
