#include "BeadDance.h"

#include <QFile>
#include <QPainter>
#include <rlottie.h>

BeadDance::BeadDance(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    const QString name = QStringLiteral(":/assets/animation/loading.json");
    QFile file(name);
    if (file.open(QFile::ReadOnly))
        m_animation = rlottie::Animation::loadFromData(file.readAll().toStdString(), name.toStdString());
    if (!m_animation)
        qWarning() << "The loading animation cannot be read";
    connect(this, &BeadDance::changed, this, [this] { update(); });
}

BeadDance::~BeadDance() = default;

void BeadDance::paint(QPainter *painter)
{
    const qreal ratio = painter->deviceTransform().m11();
    QImage frame((size() * ratio).toSize(), QImage::Format_ARGB32_Premultiplied);
    if (frame.isNull() || !m_animation)
        return;
    frame.fill(Qt::transparent);
    rlottie::Surface surface(reinterpret_cast<uint32_t *>(frame.bits()), size_t(frame.width()), size_t(frame.height()),
                             size_t(frame.bytesPerLine()));
    m_animation->renderSync(m_animation->frameAtPos(m_phase), surface);

    QPainter tint(&frame);
    tint.setCompositionMode(QPainter::CompositionMode_SourceIn);
    tint.fillRect(frame.rect(), m_color);
    tint.end();
    painter->drawImage(boundingRect(), frame);
}
