/*
 * Loads a gallery pattern, puts it into the beads it would have and keeps a small picture and a
 * colour count for the page. load() uses the same two steps as MotifChoice, a fetch and then
 * patternInBeads(), but saves nothing and does not call useMotifAsset.
 */
#include "MotifPreview.h"

#include "beads/adaptation/AdaptationTarget.h"
#include "beads/inventory/InventoryController.h"
#include "components/texts/LanguageController.h"
#include "gallery/atlas/MotifAtlasService.h"
#include "gallery/choice/MotifPattern.h"
#include "patterns/document/UsedColors.h"
#include "patterns/rendering/FramePicture.h"

static QCoro::Task<PatternDocument> fetchInBeads(MotifAtlasService &atlas, MotifAsset asset,
                                                 const LanguageController &language, AdaptationTarget target)
{
    co_return co_await patternInBeads(co_await fetchMotifPattern(atlas, asset, language), target);
}

void MotifPreview::load()
{
    loading->run(
        [this] {
            // Asset, brand and inventory are read at each run. The two properties have no change
            // signal, so a later change shows only after another load().
            return fetchInBeads(shared<MotifAtlasService>(), m_asset, shared<LanguageController>(),
                                adaptationTarget(shared<InventoryController>(), m_canvasBrand));
        },
        [this](const PatternDocument &pattern) {
            // Both values are set before the one signal that announces them.
            m_picture = renderFirstFrame(pattern);
            m_colorCount = int(usedColorGroup(pattern).size());
            emit changed();
        });
}
