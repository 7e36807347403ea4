#include "AddMissingBeads.h"

#include "beads/restock/RestockList.h"
#include "components/layers/Layers.h"

QCoro::Task<> addMissingBeads(QList<MissingBeads> missing, RestockList &list, Layers &layers)
{
    const QPointer there(&layers); // the others go with it
    const QList<RestockCandidate> candidates = restockCandidates(co_await list.read(restockItems), missing);
    if (!there || candidates.isEmpty())
        co_return;
    const QVariantMap values{{"candidates", FieldForm<QList<RestockCandidate>>::show(candidates)}};
    const QVariant answer = co_await layers.ask("Tessellane.Warehouse/RestockAddSheet", values);
    QList<RestockItem> items;
    for (const QVariant &item : answer.toList())
        items += item.value<RestockItem>();
    if (!there || items.isEmpty())
        co_return;
    co_await list.change(addRestockItems, items);
    if (there)
        layers.tell("restockAddedToast");
}
