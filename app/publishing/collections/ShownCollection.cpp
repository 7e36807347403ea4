#include "ShownCollection.h"

void ShownCollection::classBegin()
{
    PageObject::classBegin();
    const auto &collections = shared<Collections>();
    connect(&collections, &Collections::changed, this, [this](const QVariant &id, const QJsonObject &values) {
        if (!m_collection || id != m_id)
            return;
        updateRecord(*m_collection, values);
        emit changed();
    });
    connect(&collections, &Collections::removed, this, [this](const QVariant &id) {
        m_isGone |= id == m_id;
        emit changed();
    });
    connect(&collections, &Collections::worksChanged, this, [this](qint64 id) {
        if (id == m_id)
            m_works.outdate();
    });
}

void ShownCollection::setSearch(const QString &search)
{
    if (std::exchange(m_search, search.trimmed()) == m_search)
        return;
    emit changed();
    m_works.startOver();
}

QCoro::Task<ListPage<ArtworkSummary>> ShownCollection::fetchWorks(int page, int pageSize)
{
    const QPointer self(this);
    auto &collections = shared<Collections>();
    const auto reader = m_isPublic ? Collections::Reader::visitor : Collections::Reader::owner;
    const auto works = collections.fetchWorks(m_id, reader, page, pageSize, m_search);
    if (page == 1) {
        const Collection collection = co_await collections.fetchCollection(m_id, reader);
        if (self) {
            m_collection = collection;
            emit changed();
        }
    }
    co_return co_await works;
}
