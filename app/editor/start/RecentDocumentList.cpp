/*
 * Loads the list again whenever the document library reports a change.
 */
#include "RecentDocumentList.h"

#include "core/tasks/RunAlone.h"

void RecentDocumentList::classBegin()
{
    PageObject::classBegin();
    connect(&shared<DocumentLibrary>(), &DocumentLibrary::changed, this, [this] { runAlone(m_documents.load()); });
}
