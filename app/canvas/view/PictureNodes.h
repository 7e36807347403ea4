#pragma once

#include "canvas/view/CanvasLines.h"

#include <QQuickWindow>
#include <QSGImageNode>
#include <QSGTransformNode>

/// Some nodes of one kind. (The software renderer forgets what is added later to a plain node, and where that lies.)
using GroupNode = QSGTransformNode;

/// One picture in a group. The graphics card gets its image once, however often it moves.
class ViewPictureNode {
public:
    void show(QQuickWindow &window, GroupNode &group, const ViewPicture &picture);
    void move(const QRectF &area);
    void remove();

private:
    QSGImageNode *m_node = nullptr;
    qint64 m_shownImage = 0;
};

class PictureNodes : public GroupNode {
public:
    void show(QQuickWindow &window, const QList<ViewPicture> &pictures);

private:
    QList<ViewPictureNode> m_pictures;
};
