#include "BatchAdaptation.h"

#include "beads/adaptation/AdaptDocument.h"
#include "beads/adaptation/OtherBeads.h"
#include "beads/inventory/InventoryController.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"
#include "patterns/rendering/DocumentPreview.h"
#include "store/documents/DocumentLibrary.h"

void BatchAdaptation::classBegin()
{
    PageObject::classBegin();
    connect(&m_pending, &PagedList::changed, this, &BatchAdaptation::changed);
    const DocumentLibrary &library = shared<DocumentLibrary>();
    m_pending.follow(library);
    connect(&library, &DocumentLibrary::foundDamaged, this, [this] { m_hasFoundDamaged = true; });
}

QString BatchAdaptation::target() const { return m_target ? m_target->text(shared<LanguageController>()) : QString(); }

QCoro::Task<QList<DocumentSummary>> BatchAdaptation::load()
{
    const QPointer self(this);
    if (!m_target)
        m_target = adaptationTarget(shared<InventoryController>());
    QList<DocumentSummary> documents = co_await shared<DocumentLibrary>().summaries();
    if (!self)
        co_return {};
    documents.removeIf([&](const DocumentSummary &document) { return !hasOtherBeads(document, m_target->brandKey); });
    co_return documents;
}

void BatchAdaptation::adaptAll()
{
    if (isPossible())
        adapting->run([this] { return adaptPending(); });
}

QCoro::Task<> BatchAdaptation::adaptPending()
{
    const QPointer self(this);
    QStringList ids;
    for (int row = 0; row < count(); ++row)
        ids += m_pending.item(row).id;
    int done = 0;
    try {
        for (const QString &id : std::as_const(ids)) {
            if (co_await adapt(id))
                ++done;
            if (!self)
                co_return;
        }
    } catch (const Failure &failure) {
        if (self)
            tellFailure(shared<Layers>(), failure, "beadAdaptFailed");
        co_return;
    }
    tell("beadAdaptDoneTo", {{"count", done}, {"brand", m_target->name}});
    if (!m_hasFoundDamaged) // the dialog that tells of it would close with the page
        emit finished();
}

QCoro::Task<bool> BatchAdaptation::adapt(QString id)
{
    const QPointer self(this);
    DocumentLibrary &library = shared<DocumentLibrary>();
    bool isStored = false;
    while (self && !isStored) { // another program may change it meanwhile
        const std::optional<PatternDocument> document = co_await library.load(id);
        if (!self || !document)
            co_return false;
        const auto work = [document = *document, target = *m_target] {
            PatternDocument adapted = adaptDocumentToColorSystem(target.brandKey, document, target.colors).document;
            adapted.thumbnail = buildAnimatedPreview(adapted);
            ++adapted.revision;
            return adapted;
        };
        const PatternDocument adapted = co_await inBackground(work);
        if (self)
            isStored =
                (co_await library.saveChanged(adapted, DocumentVersion::of(*document), DocumentSettings::of(*document)))
                    .has_value();
    }
    co_return isStored;
}
