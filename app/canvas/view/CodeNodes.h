#pragma once

#include "canvas/layers/EditorLayer.h"
#include "canvas/view/CodeLabels.h"
#include "canvas/view/PictureNodes.h"

#include <QDeadlineTimer>
#include <functional>

/// Cells that have codes.
struct CodedCells {
    QRect canvas;
    const QList<PixelColor> &palette;
    /// The colour that is seen in each cell of an area, row by row.
    std::function<std::vector<CellColor>(const QRect &area)> seen;
};

/// Writes its code into each cell that is in sight and large enough. Many cells share a picture, which is written anew
/// only when a cell in it or the zoom changes; so moving the view costs next to nothing.
class CodeNodes : public GroupNode {
public:
    /// A frame must not wait for thousands of codes, so this writes only for a moment. Returns whether it is done;
    /// until then the codes of the last zoom are shown, stretched. Before codes can be read it prepares their letters.
    bool show(QQuickWindow &window, const CodedCells &coded, const ViewPlace &place, QSizeF view);
    /// Cells in these tiles of the canvas look different now.
    void forget(const QList<TilePosition> &tiles);
    void forgetAll();
    void clear();

private:
    struct Block {
        QRect cells;
        bool isCurrent = false;
        QImage image;
        /// What the image covers, in cells of the canvas.
        QRectF area;
        ViewPictureNode node;
    };
    using Blocks = std::vector<Block>;

    static void remove(Blocks &blocks);
    /// Makes a block for all cells in sight, and keeps no others.
    void divide(const QRect &inSight, const QRect &canvas);
    /// Leaves the block as it is once the time is over, but goes on as long as all labels are there.
    void write(Block &block, const CodedCells &coded, const QDeadlineTimer &time);

    CodeLabels m_labels;
    /// How many pixels of the screen a cell is wide.
    double m_cell = 0;
    Blocks m_blocks;
    Blocks m_blocksOfLastZoom;
};
