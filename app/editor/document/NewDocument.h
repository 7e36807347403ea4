#pragma once

#include "patterns/document/PatternDocument.h"

class LanguageController;

/// For a document that nobody has named yet.
QString nameOfToday(const LanguageController &language);

/// An empty canvas. Colours beyond those that a document can hold are left out.
PatternDocument newDocument(const QString &name, QSize size, const QList<PixelColor> &colors,
                            const LanguageController &language);

/// The document with something to draw on: a first frame with a layer, and ids by which each can be told.
PatternDocument readyToDraw(PatternDocument document, const LanguageController &language);
