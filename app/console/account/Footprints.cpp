#include "Footprints.h"

#include "api/client/FetchPage.h"

static constexpr Endpoint<1> behaviors{"/api/user/manage/*/behaviors"};

QCoro::Task<ListPage<Footprint>> Footprints::fetch(int page, int pageSize)
{
    const QPointer self(this);
    const ListPage<Footprint> found =
        co_await fetchPage<Footprint>(shared<HttpClient>(), behaviors.of({m_userUuid}), page, pageSize);
    if (self) {
        m_total = found.total.value_or(0);
        emit counted();
    }
    co_return found;
}
