#pragma once

#include "patterns/colors/PixelColor.h"

#include <QRect>

struct PatternDocument;

/// A picture that is coloured by numbers: each of its cells wants a colour of the palette, or none.
struct ColoringPuzzle {
    static constexpr int nothing = -1;

    QSize size;
    /// The player knows a colour by its place, counted from 1.
    QList<PixelColor> palette;
    /// The place of the colour that each cell wants, row by row.
    QList<int> wanted;
    /// 1 for each cell that has it, else 0.
    QByteArray filled;
    /// The uuid of the user whose challenge it is, as long as the server knows no result.
    QString challengeUser;

    int total() const { return int(wanted.size() - wanted.count(nothing)); }
    int filledCount() const { return int(filled.count(char(1))); }
    /// Whether each cell wants the same colour in both.
    bool hasBoardOf(const ColoringPuzzle &other) const
    {
        return size == other.size && palette == other.palette && wanted == other.wanted;
    }

    /// For cells of the picture. These have numbers, row by row.
    qsizetype numberOf(QPoint cell) const { return cell.x() + qsizetype(cell.y()) * size.width(); }
    QPoint cellOf(qsizetype number) const { return {int(number % size.width()), int(number / size.width())}; }
    /// For any.
    int wantedAt(QPoint cell) const { return contains(cell) ? wanted[numberOf(cell)] : nothing; }
    bool isFilled(QPoint cell) const { return contains(cell) && filled[numberOf(cell)]; }
    bool contains(QPoint cell) const { return QRect({}, size).contains(cell); }

    /// Cells that want nothing stay empty.
    void fill(qsizetype cell) { filled[cell] = wanted[cell] != nothing; }
    void addFillsOf(const ColoringPuzzle &other);
};

/// What one sees of the first frame, in the colours that are used, which keep their order. Throws a Failure when there
/// is nothing to fill.
ColoringPuzzle puzzleOf(const PatternDocument &document);

/// As it stands in the progress_data of the library.
QByteArray writePuzzle(const ColoringPuzzle &puzzle);
/// Nothing when the text holds no whole puzzle, but perhaps the cells that are filled: see filledCells.
std::optional<ColoringPuzzle> readPuzzle(const QByteArray &progressData);
/// The cells that older programs noted without their puzzle.
QList<qsizetype> filledCells(const QByteArray &progressData);
