#pragma once

#include "editor/colortools/ColorSwapTool.h"

/// Gives colours in only a few cells the frequent one that comes closest, unless the user wants another or keeps them.
class NoiseRemoval : public ColorSwapTool {
    Q_OBJECT
    QML_ELEMENT

    /// Colours in no more cells are noise.
    Q_PROPERTY(int threshold MEMBER m_threshold WRITE setThreshold NOTIFY changed)

public:
    enum Limit { MostThreshold = 50 };
    Q_ENUM(Limit)

    explicit NoiseRemoval(QObject *parent = nullptr)
        : ColorSwapTool(true, parent)
    {
    }

    void setThreshold(int threshold);
    Q_INVOKABLE void keep(int place, bool isKept);

protected:
    Rule rule() const override;

private:
    int m_threshold = 3;
    QSet<CellColor> m_kept;
};
