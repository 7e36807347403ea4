/*
 * Renders the cover and both pattern sheets one after another and turns each into PNG bytes for
 * saving and a smaller image for the view. One picture that cannot be encoded fails the whole set.
 */
#include "PromotionPictures.h"

#include "core/failure/Failure.h"
#include "exports/pictures/BlurredPoster.h"
#include "exports/pictures/PatternPictures.h"

static PromotionPicture finish(const QImage &picture)
{
    constexpr QSize view(1200, 1200);
    // Bounding by the picture's own size keeps small ones from being enlarged. A picture of 1080
    // by 1440 is bounded to 1080 by 1200 and, with its proportions kept, becomes 900 by 1200.
    const PromotionPicture finished{
        writePng(picture),
        picture.scaled(picture.size().boundedTo(view), Qt::KeepAspectRatio, Qt::SmoothTransformation)};
    if (finished.png.isEmpty())
        throw Failure("a picture of a work could not be made", "promoKitNoPattern");
    return finished;
}

QList<PromotionPicture> drawPromotionPictures(const ExportSource &source, SheetDecoration decoration,
                                              const PromotionTitles &titles)
{
    constexpr QSize cover(1080, 1440);
    // For a height of 1440 this is 31.68.
    constexpr double coverBlur = 0.022 * cover.height();
    QList<PromotionPicture> pictures{finish(drawBlurredPoster(source, cover, coverBlur))};
    decoration.style = copyForOutput(decoration.style);
    decoration.style.titleText = titles.sheet;
    pictures += finish(renderPatternSheet(source, decoration));
    // Both sheets share one decoration, so the title is replaced only after the first is drawn.
    decoration.style.titleText = titles.mirroredSheet;
    pictures += finish(renderPatternSheet(mirrored(source), decoration));
    return pictures;
}
