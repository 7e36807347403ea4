#pragma once

#include "canvas/view/CanvasView.h"
#include "editor/document/OpenDocument.h"
#include "support/TestProgram.h"

/// The whole program, with ways to the editor that is open in it.
class TestEditor : public TestProgram {
public:
    using TestProgram::TestProgram;

    /// Opens an empty canvas that the library does not know.
    void openNew(QSize size = {8, 8}, const QList<PixelColor> &colors = {{"R1", "#FF0000"}});
    /// Opens a document of the library, or waits for its failure.
    void openStored(const QString &id);
    bool isOpen() const { return findEditor() != nullptr; }

    OpenDocument &editor() const;
    Drawing &drawing() const { return *editor().drawing(); }
    QRgb cell(int x, int y) const { return drawing().layers().first().pixels.at(x, y).look(); }

    /// Where the middle of a cell lies in the window.
    QPoint placeOf(QPoint cell) const;
    /// Moves the pointer from one cell to another with the button down.
    void draw(QPoint from, QPoint to);
    /// Draws one red cell.
    void dot(int x, int y);

    /// With the beads that the user has, unless the document names others.
    void store(PatternDocument document);
    std::optional<PatternDocument> stored(const QString &id);
    /// Those of the only document that the library should have.
    PatternDocument onlyStored();

private:
    OpenDocument *findEditor() const;
};
