#pragma once

#include "canvas/tools/ToolBox.h"
#include "components/fonts/PixelFont.h"

/// How the text tool writes, in whatever document is open.
class TextStyle : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(TextStyle)

    /// In cells.
    Q_PROPERTY(int size MEMBER size NOTIFY changed)
    Q_PROPERTY(QList<int> offeredSizes MEMBER offeredSizes CONSTANT)
    Q_PROPERTY(PixelFont font MEMBER font NOTIFY changed)
    /// That of the other tools, until the text gets its own.
    Q_PROPERTY(QVariantMap paint READ paintForQml WRITE setPaintFromQml NOTIFY changed)
    Q_PROPERTY(QColor color READ color NOTIFY changed)

public:
    explicit TextStyle(ToolBox &tools)
        : paint(tools.paint())
    {
        connect(&tools, &ToolBox::colorChanged, this, [this, &tools] {
            paint = tools.paint();
            emit changed();
        });
    }

    QColor color() const { return QColor::fromRgba(paint.look()); }
    QVariantMap paintForQml() const { return paint.toQml(); }
    void setPaintFromQml(const QVariantMap &chosen)
    {
        paint = CellColor::fromQml(chosen);
        emit changed();
    }

    const QList<int> offeredSizes{10, 12, 16, 20, 24, 32, 48};
    int size = 16;
    PixelFont font;
    CellColor paint;

signals:
    void changed();
};
