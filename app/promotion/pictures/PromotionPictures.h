#pragma once

#include "exports/sheet/PatternSheet.h"

/// A picture to post.
struct PromotionPicture {
    /// The file, and the same small enough for a view.
    QByteArray png;
    QImage preview;
};

struct PromotionTitles {
    QString sheet;
    QString mirroredSheet;
};

/// The cover, the pattern sheet, and the one for whoever irons the beads from behind, in this order. Slow: call it in
/// the background.
QList<PromotionPicture> drawPromotionPictures(const ExportSource &source, SheetDecoration decoration,
                                              const PromotionTitles &titles);
