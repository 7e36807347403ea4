#include "TextPicture.h"

#include <QFontMetrics>
#include <QGuiApplication>
#include <QPainter>
#include <span>

/// More than any canvas holds.
static constexpr QSize largest{1024, 512};

QImage textPicture(const QString &text, const QString &family, int size, const QColor &color)
{
    QFont font = QGuiApplication::font();
    if (!family.isEmpty())
        font.setFamilies(QStringList{family} + font.families());
    font.setPixelSize(size);
    // The pale pixels of smooth edges would become full cells, and Chinese characters would be nothing but blots.
    font.setStyleStrategy(QFont::NoAntialias);
    font.setHintingPreference(QFont::PreferFullHinting);

    const QFontMetrics metrics(font);
    const auto canBeSeen = [&](uint letter) { return !QChar::isSpace(letter) && metrics.inFontUcs4(letter); };
    const QList<uint> letters = text.toUcs4();
    if (std::none_of(letters.begin(), letters.end(), canBeSeen))
        return {}; // else there would be a box for each

    const QRect line(0, -metrics.ascent(), metrics.horizontalAdvance(text), metrics.height());
    const QRect area = line | metrics.boundingRect(text); // some letters reach beyond their line
    QImage picture(area.size().boundedTo(largest), QImage::Format_ARGB32_Premultiplied);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.setFont(font);
    painter.drawText(-area.topLeft(), text);
    painter.end();

    // Some letters bring colours of their own.
    bool isSeen = false;
    for (int y = 0; y < picture.height(); ++y) {
        for (QRgb &pixel : std::span(reinterpret_cast<QRgb *>(picture.scanLine(y)), picture.width())) {
            const bool isCell = qAlpha(pixel) > 127;
            pixel = isCell ? color.rgba() : 0;
            isSeen |= isCell;
        }
    }
    picture.reinterpretAsFormat(QImage::Format_ARGB32);
    return isSeen ? picture : QImage();
}
