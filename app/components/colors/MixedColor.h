#pragma once

#include <QColor>
#include <QObject>
#include <QQmlEngine>

/// A colour that the user mixes, by its hue, its channels or its digits. A grey one keeps the last hue, and black the
/// last saturation, so that the way back leads to the same colour.
class MixedColor : public QObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QColor color READ color WRITE setColor NOTIFY changed)
    /// 0xAARRGGBB, as settings keep it.
    Q_PROPERTY(QRgb argb READ argb WRITE setArgb NOTIFY changed)
    // Each from 0 to 1.
    Q_PROPERTY(double hue READ hue NOTIFY changed)
    Q_PROPERTY(double saturation READ saturation NOTIFY changed)
    Q_PROPERTY(double value READ value NOTIFY changed)
    /// Red, green, blue and alpha, each from 0 to 255.
    Q_PROPERTY(QList<int> channels READ channels NOTIFY changed)
    /// Six digits, without the alpha.
    Q_PROPERTY(QString hex READ hex NOTIFY changed)

public:
    using QObject::QObject;

    QColor color() const { return m_color; }
    void setColor(const QColor &color);
    QRgb argb() const { return m_color.rgba(); }
    void setArgb(QRgb argb) { setColor(QColor::fromRgba(argb)); }
    double hue() const { return m_hue; }
    double saturation() const { return m_saturation; }
    double value() const { return m_color.valueF(); }
    QList<int> channels() const { return {m_color.red(), m_color.green(), m_color.blue(), m_color.alpha()}; }
    QString hex() const;

    // These keep the alpha.
    Q_INVOKABLE void pick(double hue, double saturation, double value);
    Q_INVOKABLE void take(const QColor &color);
    /// With "#" or without. Anything but six digits changes nothing.
    Q_INVOKABLE void takeHex(const QString &text);

    Q_INVOKABLE void setChannel(int channel, int level);

signals:
    void changed();

private:
    QColor m_color = Qt::black;
    double m_hue = 0;
    double m_saturation = 0;
};
