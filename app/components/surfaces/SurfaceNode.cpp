/*
 * Shows layers as one root node with a PictureNode for each, in the order of the list. While their
 * number stays the same, the nodes are kept and just get new textures and places.
 */
#include "SurfaceNode.h"

#include "components/surfaces/PictureNode.h"

#include <QQuickWindow>

PictureRules pictureRules(const QQuickWindow &window)
{
    return {window.effectiveDevicePixelRatio(), PictureNode::canStretch(window)};
}

QSGNode *showLayers(QSGNode *before, QQuickWindow &window, const QList<SurfaceLayer> &layers)
{
    // Without a graphics card, pictures cannot join a node that is in the scene already.
    if (before && before->childCount() != layers.size())
        delete std::exchange(before, nullptr);
    QSGNode *root = before ? before : new QSGNode;
    // Adds nodes to a new root only, as one that was kept has the right number.
    while (root->childCount() < layers.size())
        root->appendChildNode(new PictureNode(window));
    auto *node = static_cast<PictureNode *>(root->firstChild());
    for (const SurfaceLayer &layer : layers) {
        node->show(sharedTexture(window, layer.look, layer.paint), layer.size, layer.place);
        node = static_cast<PictureNode *>(node->nextSibling());
    }
    return root;
}
