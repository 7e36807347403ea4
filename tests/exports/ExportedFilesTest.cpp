/*
 * Makes files through `ExportPlan`, writes them to a temporary folder and lets gifsicle, pngcheck
 * and identify judge them, so that a mistake shared by the writer and a reader in this program
 * can't hide. The test is skipped where one of these programs is missing.
 */
#include "core/files/SafeFile.h"
#include "exports/page/ExportPlan.h"

#include <QProcess>
#include <QStandardPaths>
#include <QTemporaryDir>
#include <gtest/gtest.h>

/// What another program tells about a file, and its exit code.
static std::pair<QString, int> run(const QString &program, const QStringList &arguments)
{
    QProcess process;
    // Complaints on the error channel land in the same text, where the test searches for them.
    process.setProcessChannelMode(QProcess::MergedChannels);
    process.start(program, arguments);
    process.waitForFinished();
    return {process.readAll(), process.exitCode()};
}

/// So many colours in each frame, and a corner that is empty.
static PatternDocument film(int frames, int colors)
{
    PatternDocument document{.name = "Rose", .width = 33, .height = 21};
    for (int i = 0; i < frames; ++i) {
        PatternLayer layer;
        // Fills 20 of the 21 rows and leaves the last one empty. Adding the frame's number shifts
        // the colours by one cell, so successive frames differ when there are several colours.
        for (int cell = 0; cell < 33 * 20; ++cell) {
            const int color = (cell + i) % colors;
            // Colours lie 25,000 apart: the last of 600 is 14,975,000, which still fits six
            // hexadecimal digits.
            layer.pixels.set(cell % 33, cell / 33, QString("#%1").arg(color * 25'000, 6, 16, QChar('0')));
        }
        document.frames += PatternFrame{.delayMs = 70, .layers = {layer}};
    }
    return document;
}

TEST(ExportedFiles, canBeReadByOtherPrograms)
{
    for (const char *program : {"gifsicle", "pngcheck", "identify"}) {
        if (QStandardPaths::findExecutable(program).isEmpty())
            GTEST_SKIP() << program << " is missing";
    }
    const QTemporaryDir folder;
    // 600 colours are more than the 256 that one GIF palette holds. Pictures use 10 pixels a cell,
    // so 33 by 21 cells become 330 by 210, and posters add their margins.
    const struct {
        const char *group;
        int kind;
        int frames;
        int colors;
        QString size;
    } cases[] = {
        {"animation", 0, 1, 3, "33x21"},       {"animation", 0, 7, 2, "33x21"}, {"animation", 0, 3, 600, "33x21"},
        {"image", 0, 1, 600, "330x210"},       {"image", 1, 1, 9, "420x300"},   {"image", 2, 2, 9, "436x316"},
        {"blueprint", 0, 1, 150, "1766x2613"},
    };
    for (const auto &[group, kind, frames, colors, size] : cases) {
        SCOPED_TRACE(
            QString("%1 %2: %3 frames, %4 colours").arg(group).arg(kind).arg(frames).arg(colors).toStdString());
        const PatternDocument document = film(frames, colors);
        const ExportKind sort = exportGroup(group).kinds[kind];
        const ExportPlan plan{
            sort, {.pixelSize = sort.sort == ExportKind::animation ? 1 : 10}, {}, document, exportSourceOf(document)};
        const QString path = folder.filePath("file." + sort.extension());
        ASSERT_TRUE(replaceFile(path, plan.file({})));

        const bool isAnimation = sort.sort == ExportKind::animation;
        const auto [report, fault] = isAnimation ? run("gifsicle", {"--info", path}) : run("pngcheck", {path});
        EXPECT_EQ(fault, 0) << report.toStdString();
        EXPECT_FALSE(report.contains("warning") || report.contains("error")) << report.toStdString();
        // identify lists each frame of an animation, so the size is expected once per frame; a
        // still picture gives it once.
        EXPECT_EQ(run("identify", {"-format", "%wx%h ", path}).first.trimmed(),
                  QStringList(isAnimation ? frames : 1, size).join(' '));
    }
}
