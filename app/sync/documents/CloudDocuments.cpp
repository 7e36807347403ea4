#include "CloudDocuments.h"

#include "store/documents/DocumentLibrary.h"
#include "store/sync/SyncEntityStates.h"
#include "sync/documents/PlacedContent.h"

QCoro::Task<> CloudDocuments::fetch(QString documentId)
{
    const QPointer self(this);
    const auto state = co_await m_library.read(syncState, SyncEntity::document, documentId);
    if (!state)
        throw Failure("MISSING_SYNC_ID", "syncContentUnknown");
    if (!self)
        co_return;
    const CloudContent content = co_await m_contents.fetch(state->syncId);
    if (self)
        co_await m_library.change(fillPlaceholder, content, documentId);
}
