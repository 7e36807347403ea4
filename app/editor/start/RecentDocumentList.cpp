#include "RecentDocumentList.h"

#include "core/sharing/SharedObjects.h"
#include "core/tasks/RunAlone.h"
#include "store/documents/DocumentLibrary.h"

void RecentDocumentList::classBegin()
{
    connect(SharedObjects::of<DocumentLibrary>(*qmlEngine(this)), &DocumentLibrary::changed, this,
            [this] { runAlone(m_documents.load()); });
}

QCoro::Task<QList<DocumentSummary>> RecentDocumentList::load()
{
    QList<DocumentSummary> documents = co_await SharedObjects::of<DocumentLibrary>(*qmlEngine(this))->summaries();
    // The content of the others is still on the server.
    documents.removeIf([](const DocumentSummary &document) { return document.docType == "cloud"; });
    co_return documents;
}
