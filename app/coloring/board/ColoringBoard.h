#pragma once

#include "canvas/input/CellTool.h"
#include "canvas/view/CanvasLines.h"
#include "canvas/view/CellBoard.h"
#include "coloring/board/ColoringLook.h"
#include "coloring/game/ColoringGame.h"
#include "patterns/cells/TileGrid.h"

#include <QTimer>

/// The board on which a work is coloured by numbers. A stroke fills the cells that want the colour in hand; from all
/// others it moves the board, and a press there is told to be wrong.
class ColoringBoard : public CellBoard, private CellTool {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(ColoringGame *game READ game WRITE setGame NOTIFY gameChanged REQUIRED)
    Q_PROPERTY(bool isDark MEMBER m_isDark NOTIFY lookChanged)

public:
    explicit ColoringBoard(QQuickItem *parent = nullptr);

    ColoringGame *game() const { return m_game; }
    void setGame(ColoringGame *game);

signals:
    void gameChanged();
    void lookChanged();

protected:
    QSize boardSize() const override { return m_game ? puzzle().size : QSize(); }
    CellInput *input() const override { return &m_input; }
    bool canPress(QPoint cell) const override { return m_game && m_game->isWrong(cell); }
    void pressCell(QPoint cell) override;
    void keyPressEvent(QKeyEvent *event) override;
    void keyReleaseEvent(QKeyEvent *event) override;
    void focusOutEvent(QFocusEvent *event) override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;

private:
    /// Beads fall only where they belong.
    class Input : public CellInput {
    public:
        explicit Input(ColoringBoard &board)
            : m_board(board)
        {
        }

    protected:
        CellTool *toolFor(QPoint cell) override
        {
            return m_board.m_game && m_board.m_game->takesColor(cell) ? &m_board : nullptr;
        }

    private:
        ColoringBoard &m_board;
    };

    /// A part of the board. A bead on a huge one changes only that.
    struct Piece {
        QRect cells;
        QImage image;
    };

    void press(QPoint cell) override;
    void drag(QPoint cell) override;

    const ColoringPuzzle &puzzle() const { return m_game->puzzle(); }
    void showFills(const QList<QPoint> &cells);
    void takeLook();
    QList<ViewPicture> pieces(double pixelRatio);
    QList<Bar> wrongMark() const;

    ColoringGame *m_game = nullptr;
    bool m_isDark = false;
    mutable Input m_input{*this};
    QPoint m_lastCell;
    /// The marked cells are filled as the mark comes to them.
    bool m_holdsSpace = false;
    std::optional<QPoint> m_wrongCell;
    QTimer m_flash;

    ColoringLook m_look;
    double m_fading = -1;
    bool m_lookChanged = true;
    QList<Piece> m_pieces;
    /// Their numbers are gone.
    QList<TilePosition> m_filledTiles;
};
