#pragma once

#include "editor/colortools/ColorSwapTool.h"

/// Gives any colour of the drawing another one that the user chooses.
class ColorReplacement : public ColorSwapTool {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit ColorReplacement(QObject *parent = nullptr)
        : ColorSwapTool(false, parent)
    {
    }

protected:
    Rule rule() const override;
};
