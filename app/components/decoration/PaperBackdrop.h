#pragma once

#include "components/surfaces/DrawnItem.h"

/// Warm paper behind a page: ruled, or squared with a grid. Pages of one size share the picture of it. Only the light
/// theme has it.
class PaperBackdrop : public DrawnItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(bool grid MEMBER m_grid NOTIFY changed)

public:
    using DrawnItem::DrawnItem;

protected:
    QSGNode *updatePaintNode(QSGNode *before, UpdatePaintNodeData *) override;

private:
    bool m_grid = false;
};
