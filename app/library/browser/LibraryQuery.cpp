/*
 * Turns a query into what the grid shows. One pass over the documents sifts them by view, filter
 * and stage, in this order, and takes a different number after each step; the works left are also
 * counted by folder, from which the tiles add up their subtrees. Folders then come before the
 * sorted works. The common colours come from a pass of their own, which looks at the same view but
 * heeds neither filter nor stage.
 */
#include "LibraryQuery.h"

#include "patterns/colors/HexColor.h"

/// Of a work that is still on the server, nobody knows how far it is.
static LibraryStage stageOf(const DocumentSummary &document)
{
    return document.docType == "cloud"               ? LibraryStage::all
        : document.designStage == DesignStage::draft ? LibraryStage::draft
                                                     : LibraryStage::finalized;
}

/// All folders while searching.
QSet<QString> LibraryQuery::foldersInView(const LibraryContent &library) const
{
    const QStringList ids = library.folders.subtree(isSearch() ? QString() : folder);
    return {ids.begin(), ids.end()};
}

LibraryQuery::Answer LibraryQuery::answer(const LibraryContent &library, const Painted &painted, qsizetype most) const
{
    const QSet<QString> inView = foldersInView(library);
    Answer answer;
    // These point into the library's list, which must stay unchanged until the entries have been
    // copied from it.
    QList<const DocumentSummary *> works;
    QHash<QString, int> matches;
    for (const DocumentSummary &document : library.documents) {
        if (!inView.contains(document.category) || (isSearch() && !isFound(document.name)))
            continue;
        ++answer.workCount;
        if (!filter.fits(document, filter.needsColors() ? painted.value(document.id) : DocumentColors()))
            continue;
        // Counted before the stage is compared, so each stage keeps its number whichever is
        // chosen. With 10 works in view, 6 that fit and 4 drafts among them, the stage draft gives
        // workCount 10, all 6 and draft 4. A cloud work counts only under all, so the other two
        // need not add up to it.
        ++answer.counts.all;
        const LibraryStage reached = stageOf(document);
        answer.counts.draft += reached == LibraryStage::draft;
        answer.counts.finalized += reached == LibraryStage::finalized;
        if (stage != LibraryStage::all && stage != reached)
            continue;
        // Counted for the work's own folder only; folders() adds up those below. Works in deeper
        // folders count here too, though they get no entry of their own without a search.
        ++matches[document.category];
        if (isSearch() || document.category == folder)
            works += &document;
    }
    // Folders are not cut off by the limit but use it up: with 5 folders and a limit of 8, 3 works
    // follow.
    for (const ShownFolder &shown : folders(library, matches))
        answer.entries += LibraryEntry{"folder " + shown.id, shown, {}, {}, false};
    sortWorks(works);
    for (const DocumentSummary *work : std::as_const(works)) {
        // Gathered before the limit is checked, so that works beyond the loaded entries can be
        // chosen too.
        if (work->docType != "cloud")
            answer.choosable += work->id;
        if (answer.entries.size() < most)
            answer.entries += LibraryEntry{
                work->id, {}, *work, isSearch() ? library.folders.pathText(work->category) : QString(), false};
    }
    return answer;
}

QList<ShownFolder> LibraryQuery::folders(const LibraryContent &library, const QHash<QString, int> &matches) const
{
    constexpr qsizetype mostPreviews = 3;
    QHash<QString, QList<const DocumentSummary *>> contents;
    for (const DocumentSummary &document : library.documents)
        contents[document.category] += &document;

    QList<ShownFolder> shown;
    for (const LibraryFolder &listed : isSearch() ? library.folders.all() : library.folders.children(folder)) {
        if (isSearch() && !isFound(listed.name))
            continue;
        ShownFolder tile{
            .id = listed.id, .name = listed.name, .path = library.folders.pathText(listed.id), .isFound = isSearch()};
        QList<DocumentSummary> fromCloud; // these may have no picture
        int matching = 0;
        for (const QString &id : library.folders.subtree(listed.id)) {
            const auto &inside = contents[id];
            tile.workCount += int(inside.size());
            ++tile.folderCount;
            matching += matches.value(id);
            for (const DocumentSummary *document : inside) {
                // Works from the cloud wait in a list of their own, so that they only fill places
                // that others leave: 1 local work and 3 from the cloud give 1 + 2 previews.
                QList<DocumentSummary> &previews = document->docType == "cloud" ? fromCloud : tile.previews;
                if (previews.size() < mostPreviews)
                    previews += *document;
            }
        }
        tile.previews += fromCloud.mid(0, mostPreviews - tile.previews.size());
        --tile.folderCount; // itself
        if (!isSearch() && isNarrowed())
            tile.matchCount = matching;
        shown += tile;
    }
    // Found folders may have different parents, so they are ordered by their whole path; the id
    // settles equal paths.
    if (isSearch())
        std::ranges::sort(shown, {}, [](const ShownFolder &tile) { return std::pair(tile.path.toLower(), tile.id); });
    return shown;
}

void LibraryQuery::sortWorks(QList<const DocumentSummary *> &works) const
{
    // They come with the last changed one first, and so stay where they are alike.
    switch (sort) {
    case LibrarySort::updatedDesc:
        break;
    case LibrarySort::createdDesc:
        std::ranges::stable_sort(works, std::greater(), &DocumentSummary::createdAt);
        break;
    case LibrarySort::nameAsc:
        std::ranges::stable_sort(works, [](const DocumentSummary *work, const DocumentSummary *other) {
            return work->name.compare(other->name, Qt::CaseInsensitive) < 0;
        });
        break;
    case LibrarySort::sizeDesc:
        // The longer side decides: 40 x 100 comes before 90 x 90.
        std::ranges::stable_sort(works, std::greater(),
                                 [](const DocumentSummary *work) { return std::max(work->width, work->height); });
        break;
    }
}

QList<ColorShare> LibraryQuery::commonColors(const LibraryContent &library, const Painted &painted) const
{
    constexpr qsizetype mostColors = 60;
    const QSet<QString> inView = foldersInView(library);
    QHash<QRgb, int> counts;
    for (const DocumentSummary &document : library.documents) {
        if (!inView.contains(document.category) || (isSearch() && !isFound(document.name)))
            continue;
        for (const QRgb color : painted.value(document.id).colors)
            ++counts[color];
    }
    QList<std::pair<int, QRgb>> order;
    // Negative counts let the ascending sort put the most frequent colour first: -5 comes before
    // -2. Equal counts are ordered by colour value, so the result does not depend on the order of
    // the hash.
    for (auto color = counts.cbegin(); color != counts.cend(); ++color)
        order.emplaceBack(-*color, color.key());
    std::ranges::sort(order);
    QList<ColorShare> common;
    for (const auto &[count, color] : std::as_const(order).mid(0, mostColors))
        common += {hexOf(color), -count};
    return common;
}
