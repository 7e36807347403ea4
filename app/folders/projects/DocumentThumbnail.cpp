#include "DocumentThumbnail.h"

#include "core/tasks/RunAlone.h"
#include "store/documents/DocumentLibrary.h"

void DocumentThumbnail::setDocument(const DocumentSummary &document)
{
    if (document.id != m_document.id && !m_image.isNull()) {
        m_image = {}; // or the other document would be seen for a moment
        emit imageChanged();
    }
    m_document = document;
    emit documentChanged();
    runAlone(load());
}

QCoro::Task<> DocumentThumbnail::load()
{
    const QPointer self(this);
    const DocumentSummary wanted = m_document;
    const QImage image = co_await shared<DocumentLibrary>().thumbnail(wanted.id);
    if (!self || m_document.id != wanted.id || m_document.updatedAt != wanted.updatedAt)
        co_return;
    m_image = image;
    emit imageChanged();
}
