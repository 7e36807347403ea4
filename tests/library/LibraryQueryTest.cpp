/*
 * Checks how a library query turns a folder index and a list of works into the entries that are
 * shown, and how a filter judges a single work. The tests share one constant tree of folders and
 * one constant list of works, which nothing changes, so they can run in any order. Several go
 * through shown(), which flattens an answer into names and marks folders with a slash. The others
 * read paths, counts or the verdict of fits() directly.
 */
#include "library/browser/LibraryQuery.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

LibraryFolder folder(const QString &id, const QString &parent = {}, int order = 0)
{
    // An empty parent becomes nullopt, which puts the folder at the top level.
    return {id, "Folder " + id, "label", order, parent.isEmpty() ? std::nullopt : std::optional(parent)};
}

DocumentSummary work(const QString &name, const QString &category, int hour, QSize size = {8, 8},
                     DesignStage stage = DesignStage::draft)
{
    DocumentSummary work;
    work.id = work.name = name;
    work.category = category;
    // One number sets both times, with opposite signs, so sorting by creation gives the reverse of
    // sorting by change: Rose with 9 was changed last but created first.
    work.updatedAt = QDateTime::fromSecsSinceEpoch(hour * 3600);
    work.createdAt = QDateTime::fromSecsSinceEpoch(-hour * 3600);
    work.width = size.width();
    work.height = size.height();
    work.designStage = stage;
    work.docType = "local";
    return work;
}

// The order values run against the names: c has 1 and a has 2, so c must come before a. The folder
// b lies in a.
const FolderIndex folders({folder("a", {}, 2), folder("b", "a"), folder("c", {}, 1)});

/// The last changed one first, as the store gives them.
const QList<DocumentSummary> works{
    work("Rose", "", 9, {30, 60}, DesignStage::done),
    work("cat", "b", 8, {60, 20}),
    work("Big Cat", "a", 7, {52, 52}, DesignStage::done),
    work("Tree", "", 6, {60, 30}),
    work("apple", "", 5, {10, 10}),
};

QStringList shown(const LibraryQuery &query, const LibraryQuery::Painted &painted = {})
{
    QStringList names;
    for (const LibraryEntry &entry : query.answer({folders, works}, painted).entries)
        names += entry.folder ? '/' + entry.folder->id : entry.work->name;
    return names;
}

} // namespace

TEST(LibraryQuery, ShowsAFolderAtATimeAndSearchesInAll)
{
    // At the top level only folders without a parent and works without a category appear. The
    // works in a and b are left out.
    EXPECT_THAT(shown({}), ElementsAre("/c", "/a", "Rose", "Tree", "apple"));
    EXPECT_THAT(shown({.folder = "a"}), ElementsAre("/b", "Big Cat"));
    // A search drops the spaces around the term, ignores case and leaves the chosen folder: c is
    // empty, yet both cats are found, the later changed one first.
    EXPECT_THAT(shown({.folder = "c", .search = " CAT "}), ElementsAre("cat", "Big Cat"));
    EXPECT_THAT(shown({.search = "folder"}), ElementsAre("/a", "/b", "/c"));
    EXPECT_THAT(shown({.search = "dog"}), IsEmpty());

    const auto found = LibraryQuery{.search = "cat"}.answer({folders, works}, {}).entries;
    EXPECT_EQ(found.first().path, "Folder a / Folder b");
    const LibraryQuery forUnnamed{.search = "untitled", .unnamed = "Untitled pattern"};
    // A work without a name is found by the words that stand in for its name. Rose doesn't match
    // them, so one entry remains.
    EXPECT_EQ(forUnnamed.answer({folders, {work("", "a", 1), works.first()}}, {}).entries.size(), 1);
}

TEST(LibraryQuery, SortsTheWorks)
{
    // For the size, Rose with 30 by 60 and Tree with 60 by 30 tie by area as well as by longer
    // side, while apple has just 10 by 10.
    const struct {
        LibrarySort sort;
        QStringList names;
    } cases[] = {
        {LibrarySort::updatedDesc, {"Rose", "Tree", "apple"}},
        {LibrarySort::createdDesc, {"apple", "Tree", "Rose"}},
        {LibrarySort::nameAsc, {"apple", "Rose", "Tree"}},
        {LibrarySort::sizeDesc, {"Rose", "Tree", "apple"}}, // the first two are alike, so the last changed one leads
    };
    // The folders c and a lead whatever the sort is, so mid(2) leaves the works alone.
    for (const auto &[sort, names] : cases)
        EXPECT_EQ(shown({.sort = sort}).mid(2), names) << nameOf(sort).toStdString();
}

TEST(LibraryQuery, CountsWhatLiesBelowButListsOnlyWhatLiesHere)
{
    // Below a lie Big Cat, which is done, and cat in b, which is a draft: 2 in all, 1 of each
    // stage. The counts ignore the stage filter, but the entries keep to it, so only the folder b
    // is left.
    const auto answer = LibraryQuery{.folder = "a", .stage = LibraryStage::draft}.answer({folders, works}, {});
    EXPECT_EQ(answer.counts, (StageCounts{2, 1, 1}));
    ASSERT_EQ(answer.entries.size(), 1);
    const ShownFolder &inner = *answer.entries.first().folder;
    EXPECT_EQ(inner.matchCount, 1);
    EXPECT_EQ(inner.workCount, 1);
    // Entry 1 is a, as c comes first. Its 2 works are Big Cat and, through b, cat.
    EXPECT_EQ(LibraryQuery().answer({folders, works}, {}).entries[1].folder->workCount, 2) << "with the folder below";
}

TEST(LibraryFilter, LetsThroughWhatKeepsToEveryLimit)
{
    const DocumentSummary small = work("small", "", 1, {52, 80});
    const DocumentColors redAndBlue{17, {0xFFFF0000, 0xFF0000FF}, 0, small.updatedAt.toMSecsSinceEpoch()};
    // Limits include their own value: a width of 52 passes a maximum of 52, and 17 colours pass a
    // minimum of 17, but a height of 80 fails one of 78. Colour codes match in either case, and
    // one match is enough unless matchesAll is set.
    const struct {
        const char *what;
        LibraryFilter filter;
        bool fits;
    } cases[] = {
        {"nothing set", {}, true},
        {"just narrow enough", {.maxWidth = 52}, true},
        {"too high", {.maxWidth = 52, .maxHeight = 78}, false},
        {"as many colours as asked for", {.minColors = 17, .maxColors = 32}, true},
        {"too many colours", {.maxColors = 16}, false},
        {"too few colours", {.minColors = 65}, false},
        {"one of the colours", {.colors = {"#ff0000", "#00FF00"}}, true},
        {"not all of the colours", {.colors = {"#FF0000", "#00FF00"}, .matchesAll = true}, false},
        {"all of the colours", {.colors = {"#FF0000", "#0000FF"}, .matchesAll = true}, true},
    };
    for (const auto &[what, filter, fits] : cases)
        EXPECT_EQ(filter.fits(small, redAndBlue), fits) << what;

    // A filter on colours turns a work away while nothing is known of its colours, instead of
    // letting it through on trust.
    for (const LibraryFilter &filter : {LibraryFilter{.maxColors = 16}, {.colors = {"#FF0000"}}})
        EXPECT_FALSE(filter.fits(small, {})) << "its colours are not known yet";
    DocumentSummary told = small;
    // The 5 from the cloud wins over the 17 that were counted here, so the limit of 16 is kept.
    told.cloudColorCount = 5;
    EXPECT_TRUE(LibraryFilter{.maxColors = 16}.fits(told, redAndBlue)) << "the server knows better";
}
