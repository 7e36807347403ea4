/*
 * Gets the pattern of a work either from its project, through the import, or from its preview
 * picture, which is downloaded and turned back into cells in the background. The origin chosen by
 * the user decides which comes first and whether the preview may stand in for a failed project.
 */
#include "PromotionPattern.h"

#include "community/artworks/ArtworkImport.h"
#include "conversion/ConvertedDocument.h"
#include "core/failure/Failure.h"
#include "core/tasks/InBackground.h"
#include "patterns/remapping/RemapDocument.h"

#include <QPointer>

PromotionPattern::PromotionPattern(ArtworkImport &import, const Session &session, const Deployment &deployment)
    : m_import(import)
    , m_previews(session, deployment, Downloads::People)
{
}

QCoro::Task<PatternDocument> PromotionPattern::fetch(Artwork artwork, PatternOrigin origin,
                                                     std::function<bool()> isAwaited)
{
    const QPointer self(this);
    if (origin != PatternOrigin::preview) {
        try {
            co_return co_await m_import.importOthersArtwork(artwork, PatternUse::print, isAwaited);
        } catch (const Failure &failure) {
            // Only a free project falls back to the preview. Whoever chose to pay gets the failure
            // instead of a lesser pattern, and without self there is no m_previews left to read
            // with.
            if (!self || origin == PatternOrigin::paidProject)
                throw;
            qInfo("A work is promoted with its preview: %s", failure.what());
        }
    }
    // Stands after the handler because C++ allows no co_await inside a catch block.
    co_return co_await readPreview(artwork);
}

/// Each cell is many pixels there, but the work tells how many cells there are, and of which beads.
static PatternDocument decodePreview(const QByteArray &picture, const Artwork &artwork)
{
    const PatternDocument pattern = documentFromPatternPicture(picture, sizeOf(artwork), {titleOf(artwork), "", ""});
    QList<PixelColor> beads;
    for (const ArtworkColor &color : artwork.colorGroup)
        beads += {color.code, color.color};
    // Colors read from a picture need not be exactly those of the beads, so each is matched to the
    // nearest one in the work's own list by CIEDE2000.
    return remapDocumentPalette(PaletteMatchAlgorithm::ciede2000, beads, pattern);
}

QCoro::Task<PatternDocument> PromotionPattern::readPreview(Artwork artwork)
{
    const QString address = artwork.previewUrl.value_or(QString());
    if (address.isEmpty())
        throw Failure("a work has neither a project nor a preview", "promoKitNoPattern");
    // The limit for the download, 67,108,864 bytes.
    constexpr qint64 largest = 64 * 1024 * 1024;
    const QByteArray picture = co_await m_previews.fetch(address, largest);
    co_return co_await inBackground([=] { return decodePreview(picture, artwork); });
}
