#pragma once

#include "canvas/layers/EditorLayer.h"

#include <string>

inline const QHash<QChar, QRgb> colorsOfLetters{
    {'.', 0},          {'#', 0xFF000000}, {'r', 0xFFFF0000}, {'g', 0xFF00FF00},
    {'b', 0xFF0000FF}, {'w', 0xFFFFFFFF}, {'t', 0x80FF0000},
};

/// "r" for red, "g" for green, "b" for blue, "w" for white.
inline QRgb colorOfLetter(QChar letter) { return colorsOfLetters[letter]; }

/// Pictures as text, for short tests: ".rr .r." has two rows. "#" is black, "." is empty.
inline EditorLayer layerOf(const std::string &picture, const QString &id = "1")
{
    EditorLayer layer;
    layer.id = id;
    const QStringList rows = QString::fromStdString(picture).split(' ');
    for (int y = 0; y < rows.size(); ++y) {
        for (int x = 0; x < rows[y].size(); ++x)
            layer.pixels.set(x, y, colorOfLetter(rows[y][x]));
    }
    return layer;
}

/// The cells of a layer at their place on the canvas. Hidden ones outside are counted at the end: "... +2".
inline std::string textOf(const EditorLayer &layer, QSize canvas)
{
    QStringList rows(canvas.height(), QString(canvas.width(), '.'));
    int hidden = 0;
    layer.pixels.visit([&](int x, int y, CellColor color) {
        const QPoint place(x + layer.offsetX, y + layer.offsetY);
        if (QRect({}, canvas).contains(place))
            rows[place.y()][place.x()] = colorsOfLetters.key(color.look(), '?');
        else
            ++hidden;
    });
    return (rows.join(' ') + (hidden ? QString(" +%1").arg(hidden) : QString())).toStdString();
}

/// The size of such a picture.
inline QSize sizeOf(const std::string &picture)
{
    const QStringList rows = QString::fromStdString(picture).split(' ');
    return QSize(int(rows.first().size()), int(rows.size()));
}
