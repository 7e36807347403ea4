/*
 * Derives from a document the two things that a new task is stored with: the pattern, flattened
 * and cut to the canvas, and the summary with its names, size and times. Callers add what the
 * document alone does not settle before they store both.
 */
#include "TaskPattern.h"

#include "core/failure/Failure.h"
#include "patterns/colors/ColorUsage.h"
#include "patterns/rendering/DocumentPreview.h"
#include "patterns/rendering/FramePicture.h"

BeadTaskPattern taskPatternOf(const PatternDocument &document)
{
    // Comes first, because these sides bound the cells that are visited below.
    if (!document.isPossibleSide(document.width) || !document.isPossibleSide(document.height)) // it is damaged
        throw Failure(QString("it cannot be %1 x %2 cells large").arg(document.width).arg(document.height));
    BeadTaskPattern pattern;
    const LayerCells cells = flattenFirstFrame(document);
    // A layer that was moved may reach beyond the canvas, where nobody places beads.
    cells.numbers().visit(QRect(0, 0, document.width, document.height), [&](int x, int y, LayerCells::Number number) {
        pattern.cells.set(x, y, cells.textOf(number));
    });
    // Counts the clipped cells, not the layers: on a canvas 10 cells wide, a colour that occurs
    // only at x = 12 is not listed. An empty list means that there are no beads, which addOldTask
    // relies on.
    for (const ColorUsage &usage : colorUsageList(document.colors, pattern.cells))
        pattern.colors += {usage.code, usage.hex};
    pattern.thumbnail = buildAnimatedPreview(document);
    return pattern;
}

BeadTaskSummary newTaskOf(const PatternDocument &document)
{
    BeadTaskSummary task;
    if (!document.id.isEmpty())
        task.sourceArtworkDocId = document.id;
    task.title = task.sourceArtworkName = document.name;
    task.sourceArtworkCloudId = document.artworkId ? document.artworkId : document.sourceArtworkId;
    task.width = document.width;
    task.height = document.height;
    task.createdAt = task.updatedAt = QDateTime::currentDateTimeUtc();
    return task;
}
