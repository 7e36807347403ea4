#pragma once

#include "canvas/drawing/Drawing.h"
#include "canvas/tools/ToolBox.h"

#include <QPointer>

/// Some colours of a drawing's palette that gradients and sprays mix, and the choice of others.
class ColorMix : public QObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Drawing *drawing READ drawing WRITE setDrawing NOTIFY changed)
    Q_PROPERTY(MultiColorSet chosen MEMBER m_chosen NOTIFY changed)
    /// What the tools paint with.
    Q_PROPERTY(QVariantList colors READ colors NOTIFY changed)

public:
    using QObject::QObject;

    Drawing *drawing() const { return m_drawing; }
    void setDrawing(Drawing *drawing);
    QVariantList colors() const;

    /// Adds a colour at the end, if there is room, or takes it out.
    Q_INVOKABLE void toggle(int index);
    Q_INVOKABLE void move(int from, int to);

signals:
    void changed();

private:
    QPointer<Drawing> m_drawing;
    MultiColorSet m_chosen;
};
