#pragma once

#include "components/surfaces/DrawnItem.h"

#include <QColor>

/// Faint dots at even distances, like the pegs of a board.
class DotGrid : public DrawnItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)

public:
    using DrawnItem::DrawnItem;

protected:
    QSGNode *updatePaintNode(QSGNode *before, UpdatePaintNodeData *) override;

private:
    QColor m_color;
};
