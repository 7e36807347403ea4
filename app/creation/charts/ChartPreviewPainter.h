#pragma once

#include "creation/charts/ChartExtractResult.h"

#include <QQuickPaintedItem>

/// A chart as it was read, with a frame around each cell that may be wrong.
class ChartPreviewPainter : public QQuickPaintedItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(ChartExtractResult chart MEMBER m_chart NOTIFY changed)

public:
    explicit ChartPreviewPainter(QQuickItem *parent = nullptr);

    void paint(QPainter *painter) override;

signals:
    void changed();

private:
    ChartExtractResult m_chart;
};
