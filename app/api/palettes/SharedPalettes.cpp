#include "SharedPalettes.h"

#include "api/client/HttpClient.h"

static constexpr Endpoint<1> detail{"/api/color-group/*", Authentication::none};

SharedPalettes::SharedPalettes(HttpClient &client, QObject *parent)
    : QObject(parent)
    , m_client(client)
{
}

LoadedValue *SharedPalettes::palette(qint64 id)
{
    LoadedValue *&palette = m_palettes[id];
    if (!palette)
        palette = new LoadedValue([this, id] { return fetchPalette(id); }, this);
    return palette;
}

QCoro::Task<SharedPalette> SharedPalettes::fetchPalette(qint64 id)
{
    co_return readRecord<SharedPalette>(co_await m_client.getApi(detail.of({id})));
}
