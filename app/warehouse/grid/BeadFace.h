#pragma once

#include "beads/stock/BeadItem.h"
#include "components/surfaces/DrawnItem.h"

class AppColors;

/// A square in the colour of a bead, with its code and how many there are. It draws them itself, as a page shows a
/// hundred at once, and a dozen others with every line that one scrolls.
class BeadFace : public DrawnItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(BeadItem bead MEMBER m_bead NOTIFY changed)
    /// Whether the colours that the user has stand out by their frames, with their numbers in the corner.
    Q_PROPERTY(bool marksOwned MEMBER m_marksOwned NOTIFY changed)

public:
    using DrawnItem::DrawnItem;

protected:
    void componentComplete() override;
    QSGNode *updatePaintNode(QSGNode *before, UpdatePaintNodeData *) override;

private:
    BeadItem m_bead;
    bool m_marksOwned = false;
    const AppColors *m_colors = nullptr;
};
