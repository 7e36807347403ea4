#pragma once

#include <QColor>
#include <QImage>
#include <QQuickItem>
#include <array>

/// Counts the cells along one side of the view: `CanvasRuler { count: 64; cellSide: 20; origin: 12 }`.
class CanvasRuler : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

    /// Stands at the left of the canvas instead of above it.
    Q_PROPERTY(bool isUpright MEMBER m_isUpright NOTIFY changed)
    /// How many cells there are, how large they are shown and where the first one begins.
    Q_PROPERTY(int count MEMBER m_count NOTIFY changed)
    Q_PROPERTY(qreal cellSide MEMBER m_cellSide NOTIFY changed)
    Q_PROPERTY(qreal origin MEMBER m_origin NOTIFY changed)
    /// Every how many cells a tick is longer, while each has one; 0 for none.
    Q_PROPERTY(int longTickInterval MEMBER m_longTickInterval NOTIFY changed)
    Q_PROPERTY(QColor ground MEMBER m_ground NOTIFY changed)
    Q_PROPERTY(QColor ink MEMBER m_ink NOTIFY changed)

public:
    explicit CanvasRuler(QQuickItem *parent = nullptr);

signals:
    void changed();

protected:
    void geometryChange(const QRectF &geometry, const QRectF &before) override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;

private:
    struct DigitLook {
        double pixelRatio = 0;
        QColor ground;
        QColor ink;

        bool operator==(const DigitLook &) const = default;
    };

    /// It follows each move of the view, so it is put together from pixels: to write texts takes a hundred times as
    /// long.
    QImage picture(double pixelRatio);
    void prepareDigits(double pixelRatio);
    QRgb inkOf(double strength) const;
    /// Between two cells that have a number, all in pixels.
    int numberInterval(double cell) const;
    void writeOverCell(QImage &image, int number, double start, double cell) const;
    void writeBeforeTick(QImage &image, int number, double start) const;

    bool m_isUpright = false;
    int m_count = 0;
    qreal m_cellSide = 20;
    qreal m_origin = 0;
    int m_longTickInterval = 0;
    QColor m_ground = Qt::black;
    QColor m_ink = Qt::white;

    std::array<QImage, 10> m_digits;
    DigitLook m_digitLook;
};
