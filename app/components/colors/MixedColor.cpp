/*
 * Keeps a colour together with a hue and a saturation of its own, because RGB loses them in greys
 * and black. Changes by channel, digits or another colour end in setColor, while pick sets all
 * three parts directly.
 */
#include "MixedColor.h"

#include "patterns/colors/HexColor.h"

QString MixedColor::hex() const { return hexOf(m_color.rgb()).sliced(1); }

void MixedColor::setColor(const QColor &color)
{
    m_color = color.toRgb();
    // Black has no saturation and a grey no hue, so the last ones stay.
    if (m_color.value() > 0)
        m_saturation = m_color.hsvSaturationF();
    if (m_color.hsvSaturation() > 0)
        m_hue = m_color.hsvHueF();
    emit changed();
}

void MixedColor::pick(double hue, double saturation, double value)
{
    // Stored as picked, not read back from the colour, where a value of 0 would wipe them out.
    m_hue = std::clamp(hue, 0.0, 1.0);
    m_saturation = std::clamp(saturation, 0.0, 1.0);
    m_color = QColor::fromHsvF(float(m_hue), float(m_saturation), float(std::clamp(value, 0.0, 1.0)), m_color.alphaF())
                  .toRgb();
    emit changed();
}

void MixedColor::take(const QColor &color)
{
    QColor taken = color;
    taken.setAlpha(m_color.alpha());
    setColor(taken);
}

void MixedColor::takeHex(const QString &text)
{
    const QString digits = QString(text).remove('#').trimmed();
    const auto color = digits.size() == 6 ? parseHexColor(digits) : std::nullopt;
    if (color)
        take(QColor::fromRgb(*color));
}

void MixedColor::setChannel(int channel, int level)
{
    QList<int> levels = channels();
    // The channel is an index from 0 to 3, in the order of channels().
    levels[channel] = std::clamp(level, 0, 255);
    setColor(QColor(levels[0], levels[1], levels[2], levels[3]));
}
