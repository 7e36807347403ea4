/*
 * Settles in which colours a pattern goes on. adaptWhenNeeded lets through what needs no question
 * and leaves the rest to adapt, which opens a page and waits for its answer. Both take the pattern
 * by value, so that it outlives their waits.
 */
#include "BrandAdaptation.h"

#include "beads/adaptation/AdaptationTarget.h"
#include "beads/adaptation/OtherBeads.h"
#include "beads/palette/EditorPalette.h"
#include "components/navigation/StillHere.h"
#include "core/tasks/InBackground.h"
#include "patterns/document/CompareDocuments.h"
#include "patterns/document/UsedColors.h"

BrandAdaptation::BrandAdaptation(InventoryController &inventory, Router &router)
    : m_inventory(inventory)
    , m_router(router)
{
}

QCoro::Task<std::optional<PatternDocument>> BrandAdaptation::adaptWhenNeeded(PatternDocument document,
                                                                             Occasion occasion)
{
    const AdaptationTarget target = adaptationTarget(m_inventory);
    if (!hasOtherBeads(document, target.brandKey) || target.colors.isEmpty())
        co_return document;
    if (document.beadBrandKey.value_or("").isEmpty()) {
        // Made before the wait, to tell afterwards whether there is still a place for the
        // question. If not, the pattern comes back unasked and without a brand noted.
        const StillHere isAwaited(m_router, this);
        const auto compare = [=] { return belongsToSystem(document.colors + usedColorGroup(document), target.colors); };
        if (co_await inBackground(compare)) { // nobody has noted whose colours they are
            document.noteBeads(target.brandKey);
            co_return document;
        }
        if (!isAwaited())
            co_return document;
    }
    co_return co_await adapt(document, occasion);
}

QCoro::Task<std::optional<PatternDocument>> BrandAdaptation::adapt(PatternDocument document, Occasion occasion)
{
    const QVariantMap properties{{"document", QVariant::fromValue(document)},
                                 {"isImport", occasion == Import},
                                 {"isPublished", occasion == Publishing},
                                 {"canStay", occasion != Wish}};
    const QVariant answer = co_await m_router.askView("Tessellane.Beads/AdaptToSystemPage", properties);
    // An answer without a pattern means that the user turned back. Keeping the old colours is
    // different: that yields the document itself.
    if (!answer.canConvert<PatternDocument>())
        co_return std::nullopt;
    const auto adapted = answer.value<PatternDocument>();
    // A new brand key counts as a change even if all else is equal. Without any change, the caller
    // gets his own document back.
    const auto compare = [=] {
        return adapted.beadBrandKey != document.beadBrandKey || documentDiffers(adapted, document);
    };
    co_return co_await inBackground(compare) ? adapted : document;
}
