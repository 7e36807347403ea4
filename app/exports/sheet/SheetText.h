#pragma once

#include <QColor>
#include <QFont>
#include <QRectF>

class QPainter;

/// Writes the texts of a pattern sheet, each as large as its place allows.
class SheetText {
public:
    SheetText(QPainter &painter, const QString &family);

    struct Style {
        QColor color;
        int weight = QFont::DemiBold;
        double size = 12;
        Qt::Alignment alignment = Qt::AlignHCenter;
    };
    void drawFitted(const QString &text, const QRectF &place, const Style &style) const;

    /// In which all texts fit the place, so that they look alike. Much longer ones don't count: they alone become
    /// smaller.
    double commonSize(const QStringList &texts, QSizeF place, const Style &style) const;

    QFont font(int size, int weight) const;
    static QSizeF sizeOf(const QString &text, const QFont &font);

private:
    QFont fitted(const QString &text, QSizeF place, const Style &style) const;

    QPainter &m_painter;
    const QString m_family;
};

/// For a text on a bead colour.
SheetText::Style readableOn(QRgb color, int weight, double size);
