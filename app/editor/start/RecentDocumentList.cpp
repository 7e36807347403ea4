#include "RecentDocumentList.h"

#include "core/tasks/RunAlone.h"
#include "store/documents/DocumentLibrary.h"

void RecentDocumentList::classBegin()
{
    PageObject::classBegin();
    connect(&shared<DocumentLibrary>(), &DocumentLibrary::changed, this, [this] { runAlone(m_documents.load()); });
}

QCoro::Task<QList<DocumentSummary>> RecentDocumentList::load()
{
    QList<DocumentSummary> documents = co_await shared<DocumentLibrary>().summaries();
    // The content of the others is still on the server.
    documents.removeIf([](const DocumentSummary &document) { return document.docType == "cloud"; });
    co_return documents;
}
