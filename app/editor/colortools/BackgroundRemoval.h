#pragma once

#include "editor/colortools/ColorTool.h"

/// Empties the cells around the motif.
class BackgroundRemoval : public ColorTool {
    Q_OBJECT
    QML_ELEMENT

    /// How far colours may lie from that of the background.
    Q_PROPERTY(int tolerance MEMBER m_tolerance WRITE setTolerance NOTIFY changed)
    /// That of the background, {code, color}; nothing when none is seen at the edge.
    Q_PROPERTY(QVariant color MEMBER m_color NOTIFY changed)

public:
    enum Limit { MostTolerance = 96 };
    Q_ENUM(Limit)

    explicit BackgroundRemoval(QObject *parent = nullptr)
        : ColorTool(false, parent)
    {
    }

    void setTolerance(int tolerance);

protected:
    std::function<Outcome(Work &)> prepare() override;

private:
    int m_tolerance = 0;
    QVariant m_color;
};
