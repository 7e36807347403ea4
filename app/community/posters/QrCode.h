#pragma once

#include "components/surfaces/DrawnItem.h"

#include <QColor>

/// A text, such as a link, as a code that phones read. It stays white when the text is too long for that.
class QrCode : public DrawnItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString text MEMBER m_text NOTIFY changed)
    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)
    /// The white border, in squares of the code.
    Q_PROPERTY(int quietZone MEMBER m_quietZone NOTIFY changed)

public:
    using DrawnItem::DrawnItem;

protected:
    QSGNode *updatePaintNode(QSGNode *before, UpdatePaintNodeData *) override;

private:
    QString m_text;
    QColor m_color = Qt::black;
    int m_quietZone = 2;
};
