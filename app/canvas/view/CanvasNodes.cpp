/*
 * Keeps one node for each filled rectangle and stacks the parts of the view in their drawing
 * order.
 */
#include "CanvasNodes.h"

void BarNodes::show(QQuickWindow &window, const QList<Bar> &bars)
{
    while (m_bars.size() > bars.size())
        delete m_bars.takeLast();
    while (m_bars.size() < bars.size()) {
        m_bars.append(window.createRectangleNode());
        appendChildNode(m_bars.last());
    }
    for (int i = 0; i < bars.size(); ++i) {
        m_bars[i]->setRect(bars[i].area);
        m_bars[i]->setColor(QColor::fromRgba(bars[i].color));
    }
}

CanvasNodes::CanvasNodes()
{
    strokeOpacity.appendChildNode(&stroke);
    for (QSGNode *node : std::initializer_list<QSGNode *>{&background, &tiles, &lines, &codes, &strokeOpacity,
                                                          &selection, &footprint, &loupe}) {
        // A parent deletes the children that carry this flag, and these are members, which must
        // not be deleted on their own.
        node->setFlag(OwnedByParent, false);
        appendChildNode(node);
    }
    stroke.setFlag(OwnedByParent, false);
}
