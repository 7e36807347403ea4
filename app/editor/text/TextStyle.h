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
        : m_tools(tools)
    {
        connect(&tools, &ToolBox::colorChanged, this, &TextStyle::changed);
    }

    CellColor paint() const { return m_ownPaint.value_or(m_tools.paint()); }
    QColor color() const { return QColor::fromRgba(paint().look()); }
    QVariantMap paintForQml() const { return paint().toQml(); }
    void setPaintFromQml(const QVariantMap &chosen)
    {
        m_ownPaint = CellColor::fromQml(chosen);
        emit changed();
    }

    void setFont(const PixelFont &chosen)
    {
        font = chosen;
        hasFont = true;
        emit changed();
    }

    const QList<int> offeredSizes{10, 12, 16, 20, 24, 32, 48};
    int size = 16;
    PixelFont font;
    /// Else it is that of the system, only because there is no other yet.
    bool hasFont = false;

signals:
    void changed();

private:
    ToolBox &m_tools;
    std::optional<CellColor> m_ownPaint;
};
