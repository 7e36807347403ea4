/*
 * Draws a text as a QR code in the scene graph. Each call of updatePaintNode paints a small
 * picture with one pixel for each square and hands it to an image node, which stretches it to the
 * largest square that fits, at the top left of the item.
 */
#include "QrCode.h"

#include <QImage>
#include <QQuickWindow>
#include <QSGImageNode>
#include <qrcodegen/qrcodegen.hpp>

/// One pixel for each square.
static QImage paintCode(const QString &text, const QColor &color, int quietZone)
{
    // A single white pixel is what remains for an empty text or one that encodeText rejects by
    // throwing, since scaling comes after it.
    QImage picture(1, 1, QImage::Format_RGB32);
    picture.fill(Qt::white);
    if (text.isEmpty())
        return picture;
    try {
        const auto code = qrcodegen::QrCode::encodeText(text.toUtf8().constData(), qrcodegen::QrCode::Ecc::MEDIUM);
        // The smallest code has 21 squares, so a quiet zone of 2 gives 25 pixels.
        const int side = code.getSize() + 2 * quietZone;
        picture = picture.scaled(side, side);
        for (int y = 0; y < code.getSize(); ++y) {
            for (int x = 0; x < code.getSize(); ++x) {
                if (code.getModule(x, y))
                    picture.setPixelColor(x + quietZone, y + quietZone, color);
            }
        }
    } catch (const qrcodegen::data_too_long &) {
    }
    return picture;
}

QSGNode *QrCode::updatePaintNode(QSGNode *before, UpdatePaintNodeData *)
{
    if (size().isEmpty()) {
        delete before;
        return nullptr;
    }
    auto *node = before ? static_cast<QSGImageNode *>(before) : window()->createImageNode();
    const QImage picture = paintCode(m_text, m_color, m_quietZone);
    // The node then deletes its texture when the next one replaces it; otherwise each repaint
    // would leave one behind.
    node->setOwnsTexture(true);
    node->setTexture(window()->createTextureFromImage(picture));
    node->setFiltering(QSGTexture::Nearest);
    node->setSourceRect(picture.rect());
    const qreal side = std::min(width(), height());
    node->setRect(0, 0, side, side);
    return node;
}
