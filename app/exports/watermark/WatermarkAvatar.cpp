#include "WatermarkAvatar.h"

#include "core/tasks/RunAlone.h"
#include "exports/watermark/Watermark.h"

#include <QPointer>

void WatermarkAvatar::componentComplete()
{
    runAlone(load());
    connect(this, &WatermarkAvatar::chosen, this, [this] { runAlone(load()); });
}

QCoro::Task<> WatermarkAvatar::load()
{
    const QPointer self(this);
    BlueprintExportSettings sheet;
    sheet.customWatermarkAvatarPath = m_path;
    sheet.customWatermarkAvatarUrl = m_url;
    const QImage image = co_await shared<Watermark>().loadAvatar(sheet);
    if (!self || sheet.customWatermarkAvatarPath != m_path || sheet.customWatermarkAvatarUrl != m_url)
        co_return;
    m_image = image;
    emit loaded();
}
