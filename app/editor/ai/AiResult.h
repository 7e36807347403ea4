#pragma once

#include "canvas/layers/EditorLayer.h"

/// A picture that the AI has made for a drawing.
struct AiResult {
    /// Empty without any.
    QByteArray picture;
    /// In cells.
    QSize size;
    /// The cells that it was made for, if any.
    std::optional<QRect> region;
    /// The layers that it shows anew, as they were. None when it shows something else.
    QList<EditorLayer> sources;
    QString name;
    int mostColors = 0;

    bool isEmpty() const { return picture.isEmpty(); }
};
