/*
 * Checks the small pictures that stand for documents in lists: how large they may get, when a kept
 * one is replaced, and whether the card around them fits a narrow window. Each test stores a
 * document in a program of its own and asks for its look through the summary.
 */
#include "library/works/WorkLooks.h"

#include "components/texts/LanguageController.h"
#include "core/pictures/PngFile.h"
#include "library/actions/LibraryProgram.h"

// One bit for each pixel keeps even 30,000 by 30,000 at about 113 MB, where four bytes would take
// 3.6 GB.
static QString pictureOf(QSize size)
{
    QImage picture(size, QImage::Format_Mono);
    picture.fill(1);
    return pngOf(picture).toBase64();
}

TEST(WorkLooks, StaySmallWhateverAFileBringsAlong)
{
    LibraryProgram program;
    const struct {
        QSize stored;
        QSize shown;
    } cases[] = {{{40, 30}, {40, 30}}, {{6000, 4500}, {1024, 768}}, {{1, 5000}, {1, 1024}}, {{30'000, 30'000}, {0, 0}}};
    for (const auto &[stored, shown] : cases) {
        SCOPED_TRACE(stored.width());
        program.store("Cat");
        PatternDocument document = program.stored("Cat");
        document.thumbnail = pictureOf(stored);
        await(program.shared<DocumentLibrary>().save(document));
        const DocumentSummary work = await(program.shared<DocumentLibrary>().summaries()).first();
        EXPECT_EQ(await(program.shared<WorkLooks>().load(work)).picture.size(), shown);
    }
}

TEST(WorkLooks, ChangeWhenTheContentComesFromTheCloud)
{
    LibraryProgram program;
    const auto summary = [&] { return await(program.shared<DocumentLibrary>().summaries()).first(); };
    auto &looks = program.shared<WorkLooks>();
    program.store("Cat", {}, "cloud");
    await(looks.load(summary()));
    const WorkLook *placeholder = looks.find(summary());
    EXPECT_TRUE(placeholder);
    program.store("Cat"); // with the same time and revision
    // Time and revision can't tell the two states apart, so the look has to depend on whether the
    // content is there.
    EXPECT_NE(looks.find(summary()), placeholder); // the page may have found the new one already
}

TEST(WorkCard, ShowsItsAgeWholeInALongLanguage)
{
    LibraryProgram program({360, 640});
    program.shared<LanguageController>().switchLanguage("de");
    program.store("Cat");
    PatternDocument document = program.stored("Cat");
    document.updatedAt = QDateTime::currentDateTimeUtc();
    await(program.shared<DocumentLibrary>().save(document));
    program.open("/home");
    ASSERT_TRUE(program.shows("Gerade eben"));
    // Items without this property give an invalid value, which counts as false.
    for (const QQuickItem *text : program.texts())
        EXPECT_FALSE(text->property("truncated").toBool()) << text->property("text").toString().toStdString();
}
