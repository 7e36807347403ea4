#pragma once

#include "canvas/layers/CellColor.h"
#include "canvas/view/CellBoard.h"
#include "tasks/viewer/board/BoardLook.h"

/// Shows a pattern to somebody who builds it of real beads.
class BoardView : public CellBoard {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(BoardPattern pattern MEMBER m_pattern NOTIFY patternChanged)
    Q_PROPERTY(ViewerSettings settings MEMBER m_settings NOTIFY lookChanged)
    /// The key of the colour that stands out; empty for none.
    Q_PROPERTY(QString selectedKey MEMBER m_selectedKey NOTIFY lookChanged)
    /// The keys of the colours that are placed.
    Q_PROPERTY(QStringList doneKeys MEMBER m_doneKeys NOTIFY lookChanged)
    /// The cell below the crosshair, or undefined.
    Q_PROPERTY(QVariant crosshair MEMBER m_crosshair NOTIFY crosshairChanged)

public:
    explicit BoardView(QQuickItem *parent = nullptr);

signals:
    void patternChanged();
    void lookChanged();
    void crosshairChanged();
    void cellPressed(QPoint cell);

protected:
    QSize boardSize() const override { return m_pattern.size; }
    bool canPress(QPoint cell) const override { return board().contains(cell); }
    void pressCell(QPoint cell) override { emit cellPressed(cell); }
    void updatePolish() override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;

private:
    void takeLook();
    QList<Bar> marks() const;
    std::vector<CellColor> codedCells(const QRect &area) const;

    BoardPattern m_pattern;
    ViewerSettings m_settings;
    QString m_selectedKey;
    QStringList m_doneKeys;
    QVariant m_crosshair;

    BoardLook m_look{m_pattern, m_settings};
    QList<PixelColor> m_codes;
    /// Those of the colours whose codes are written.
    std::vector<CellColor> m_codedColors;
    QImage m_picture;
    bool m_lookChanged = true;
    bool m_picturesChanged = true;
};
