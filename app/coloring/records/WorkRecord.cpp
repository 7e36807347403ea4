/*
 * Turns what the server tells of a work into a record without play: cells, times and challenge
 * keep their defaults, so the caller sets the dates.
 */
#include "WorkRecord.h"

#include "api/artworks/ArtworkSummary.h"

ColoringRecord recordOf(const ArtworkSummary &work)
{
    ColoringRecord record;
    record.artworkId = work.id;
    record.title = work.title;
    record.coloringPreviewUrl = work.coloringPreviewUrl;
    record.previewUrl = work.previewUrl;
    record.gridCols = work.gridCols;
    record.gridRows = work.gridRows;
    // The visible colours count if they are known: 12 visible of 15 give 12, while 0 visible gives
    // 15.
    record.colorCount = work.visibleColorCount > 0 ? work.visibleColorCount : work.colorCount;
    record.difficulty = work.coloringDifficulty;
    return record;
}
