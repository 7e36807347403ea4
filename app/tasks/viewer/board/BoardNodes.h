#pragma once

#include "canvas/view/CanvasNodes.h"

/// All that the board draws, from the bottom to the top.
class BoardNodes : public QSGNode {
public:
    BoardNodes()
    {
        for (QSGNode *node : std::initializer_list<QSGNode *>{&ground, &outlined, &beads, &lines, &marks, &codes}) {
            node->setFlag(OwnedByParent, false);
            appendChildNode(node);
        }
    }

    BarNodes ground;
    PictureNodes outlined;
    PictureNodes beads;
    PictureNodes lines;
    /// The guides and the crosshair, which leave the codes readable.
    BarNodes marks;
    CodeNodes codes;
};
