#pragma once

#include "canvas/layers/EditorLayer.h"

#include <string>

/// Pictures as text, for short tests: ".rr .r." has two rows. "#" is black, "." is empty.
EditorLayer layerOf(const std::string &picture, const QString &id = "1");

/// The cells of a layer at their place on the canvas. Hidden ones outside are counted at the end: "... +2".
std::string textOf(const EditorLayer &layer, QSize canvas);

/// The size of such a picture.
QSize sizeOf(const std::string &picture);

/// "r" for red, "g" for green, "b" for blue, "w" for white.
QRgb colorOfLetter(QChar letter);
