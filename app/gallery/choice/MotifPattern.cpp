/*
 * Turns the picture of a gallery pattern into a document and, if wanted, exchanges its colours for
 * given beads. fetchMotifPattern() waits for the bytes and decodes them in the background;
 * patternInBeads() takes any document and remaps it there too. Both hand copies to the background
 * work, so it shares nothing with the caller.
 */
#include "MotifPattern.h"

#include "beads/adaptation/AdaptationTarget.h"
#include "components/texts/LanguageController.h"
#include "conversion/ConvertedDocument.h"
#include "conversion/picture/PictureReader.h"
#include "core/failure/Failure.h"
#include "core/tasks/InBackground.h"
#include "gallery/atlas/MotifAtlasService.h"
#include "patterns/remapping/RemapDocument.h"

static PatternDocument decodePixelImage(const QByteArray &picture, const ConvertedNames &names)
{
    // The size in pixels is used as the size of the pattern, so a picture of 48 by 32 must pass as
    // sides of 48 and 32 before its cells are read.
    const QSize size = pictureSize(picture);
    if (!PatternDocument::isPossibleSide(size.width()) || !PatternDocument::isPossibleSide(size.height()))
        throw Failure("a motif has no size that a pattern can have", "motifAtlasDamaged");
    PatternDocument document = documentFromPatternPicture(picture, size, names);
    document.sourceType = DocumentSourceType::motifAtlas;
    return document;
}

QCoro::Task<PatternDocument> fetchMotifPattern(MotifAtlasService &atlas, MotifAsset asset,
                                               const LanguageController &language)
{
    // The name is resolved before the wait, so the language is not needed any more afterwards.
    const ConvertedNames names{asset.name(language.code()), "Frame 1", "Motif Atlas"}; // in every language
    const QByteArray picture = co_await atlas.fetchPicture(asset);
    co_return co_await inBackground([=] { return decodePixelImage(picture, names); });
}

QCoro::Task<PatternDocument> patternInBeads(PatternDocument document, AdaptationTarget target)
{
    // Without colours to choose from there is nothing to match, and the document keeps its own.
    if (target.colors.isEmpty())
        co_return document;
    const auto remap = [=] { return remapDocumentPalette(PaletteMatchAlgorithm::ciede2000, target.colors, document); };
    PatternDocument adapted = co_await inBackground(remap);
    // Noted on the remapped document, since only that one is made of beads of this brand.
    adapted.noteBeads(target.brandKey);
    co_return adapted;
}
