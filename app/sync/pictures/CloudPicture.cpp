/*
 * Looks up the picture's address whenever one of its inputs changes after completion, and drops
 * answers that a later search has overtaken.
 */
#include "CloudPicture.h"

#include "core/tasks/RunAlone.h"
#include "sync/pictures/PreviewLinks.h"

CloudPicture::CloudPicture(QObject *parent)
    : PageObject(parent)
{
    connect(this, &CloudPicture::wanted, this, [this] {
        // Until then the properties are still being set, and each would start a search of its own.
        if (m_isComplete)
            runAlone(find());
    });
}

void CloudPicture::componentComplete()
{
    m_isComplete = true;
    runAlone(find());
}

QCoro::Task<> CloudPicture::find()
{
    const QPointer self(this);
    const int search = ++m_search;
    m_address.clear();
    m_isLoading = !m_syncId.isEmpty();
    emit changed();
    if (m_syncId.isEmpty())
        co_return;
    const QString address = co_await shared<PreviewLinks>().find(m_syncId, m_contentHash, m_known);
    // Several searches may be waiting; only the latest still has the number in m_search.
    if (!self || search != m_search)
        co_return;
    m_address = address;
    m_isLoading = false;
    emit changed();
}
