/*
 * Measures whether the colour in hand can be told from the rest of the board. Colours are compared
 * in Lab, by their CIEDE2000 difference or by their distance from grey, because distances in RGB
 * say little about what the eye sees.
 */
#include "coloring/board/ColoringLook.h"
#include "patterns/colors/HexColor.h"
#include "patterns/colors/Lab.h"

#include <QDirIterator>
#include <QJsonArray>
#include <QJsonDocument>
#include <gtest/gtest.h>

TEST(ColoringLook, LetsEachColourInHandStandOutFromTheOthers)
{
    const QStringList colors{"#000000", "#FFFFFF", "#D9D9D9", "#CECDD5", "#808080", "#F0E6C8",
                             "#FFF200", "#E02020", "#20208A", "#7A8F7A", "#10B981"};
    // A single row in which cell n wants colour n of the palette and nothing is filled.
    ColoringPuzzle puzzle{{int(colors.size()), 1}, {}, {}, QByteArray(colors.size(), 0), {}};
    for (const QString &color : colors) {
        // The size before the colour is added is the index it will get.
        puzzle.wanted += int(puzzle.palette.size());
        puzzle.palette += {color, color};
    }
    for (int inHand = 0; inHand < colors.size(); ++inHand) {
        for (const double fading : {0.0, 0.85}) {
            const ColoringLook look(puzzle, inHand, fading, false);
            for (int other = 0; other < colors.size(); ++other) {
                if (other == inHand)
                    continue;
                const Lab ground = labFromRgb(look.of(puzzle, other));
                // The outline must differ more than the fill, which needs only 8.
                EXPECT_GE(ciede2000(labFromRgb(look.highlight()), ground), 20)
                    << colors[inHand].toStdString() << " beside " << colors[other].toStdString();
                EXPECT_GE(ciede2000(labFromRgb(look.highlightFill()), ground), 8)
                    << colors[inHand].toStdString() << " beside " << colors[other].toStdString();
            }
        }
    }
}

TEST(ColoringLook, LetsEveryMakersBeadsStandOutFromGreys)
{
    int beads = 0;
    for (QDirIterator files(":/assets/color"); files.hasNext();) {
        QFile file(files.next());
        ASSERT_TRUE(file.open(QIODevice::ReadOnly));
        for (const QJsonValue bead : QJsonDocument::fromJson(file.readAll())["colors"].toArray()) {
            const QString color = bead["color"].toString();
            const ColoringLook look({{1, 1}, {{"A", color}}, {0}, QByteArray(1, 0), {}}, 0, 0, false);
            const Lab seen = labFromRgb(look.highlight());
            // The distance from the axis where a and b are 0, which is grey, so lightness plays no
            // part.
            EXPECT_GE(std::hypot(seen.a, seen.b), 30) << color.toStdString();
            ++beads;
        }
    }
    // Without this the test would also pass if no file or no colour were found.
    EXPECT_GT(beads, 1000);
}
