/*
 * Checks that documents, frames and layers get distinct ids when damaged or copied, and which
 * changes make two documents count as different. The id tests flatten a document into a list
 * through idsOf and count the distinct entries.
 */
#include "patterns/document/DocumentIds.h"

#include "patterns/document/CompareDocuments.h"

#include <gtest/gtest.h>

// Lists the document first, then each frame followed by its layers. The tests rely on that order:
// place 1 is the first frame and place 2 its first layer.
static QStringList idsOf(const PatternDocument &document)
{
    QStringList ids{document.id};
    for (const PatternFrame &frame : document.frames) {
        ids += frame.id;
        for (const PatternLayer &layer : frame.layers)
            ids += layer.id;
    }
    return ids;
}

static qsizetype numberOfDifferent(const QStringList &ids) { return QSet<QString>(ids.begin(), ids.end()).size(); }

TEST(DocumentIds, AreMendedWhereTheyCannotBeStored)
{
    // One document, three frames and three layers make 7 ids. Where an id is used twice, its first
    // owner keeps it, as other rows may refer to it.
    const PatternDocument damaged{.frames = {{.id = "f", .layers = {{.id = "l"}, {}, {.id = "l"}}}, {}, {.id = "f"}}};
    const QStringList ids = idsOf(mendIds(damaged));
    EXPECT_EQ(numberOfDifferent(ids), 7);
    EXPECT_FALSE(ids.contains(""));
    EXPECT_EQ(ids[1], "f");
    EXPECT_EQ(ids[2], "l");
}

TEST(DocumentIds, AreAllNewInACopy)
{
    const PatternDocument original{.id = "d", .name = "Cat", .frames = {{.id = "f", .layers = {{.id = "l"}}}}};
    const PatternDocument copy = rekeyDocument(original, "d2");
    EXPECT_EQ(copy.id, "d2");
    EXPECT_EQ(copy.name, "Cat");
    // Three ids on each side: 6 distinct ones mean that the copy shares none, not even for its
    // frame or layer.
    EXPECT_EQ(numberOfDifferent(idsOf(original) + idsOf(copy)), 6);
}

TEST(CompareDocuments, LooksAtTheCellsAlone)
{
    PatternLayer layer;
    layer.pixels.set(1, 1, "A");
    const PatternDocument local{.width = 8, .height = 8, .frames = {{.layers = {layer}}}};

    PatternDocument renamed = local;
    renamed.name = "Cat";
    renamed.frames[0].layers[0].opacity = 0.5;
    renamed.frames[0].layers[0].isVisible = false;
    EXPECT_FALSE(documentDiffers(local, renamed));

    const std::function<void(PatternDocument &)> changes[] = {
        [](auto &document) { document.width = 9; },
        [](auto &document) { document.frames += PatternFrame(); },
        [](auto &document) { document.frames[0].layers.clear(); },
        [](auto &document) { document.frames[0].layers[0].offsetY = 1; },
        [](auto &document) { document.frames[0].layers[0].pixels.set(1, 1, "B"); },
    };
    for (const auto &change : changes) {
        // A fresh copy for each change, so that one difference can't hide that the next goes
        // unnoticed.
        PatternDocument changed = local;
        change(changed);
        EXPECT_TRUE(documentDiffers(local, changed)) << &change - changes;
    }
}
