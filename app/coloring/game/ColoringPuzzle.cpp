/*
 * Turns a pattern document into a board to colour by numbers, and carries such boards to and from
 * the JSON in the library. puzzleOf flattens the first frame, finds a palette place for each
 * colour text it meets and lets closeUp drop what is unused. writePuzzle and readPuzzle share one
 * set of keys, and where readPuzzle gives nothing, filledCells may still find cell numbers in the
 * same text. Both lists of a board have one entry per cell, row by row, and a wanted place is
 * either nothing or an index into the palette.
 */
#include "ColoringPuzzle.h"

#include "core/json/JsonText.h"
#include "patterns/colors/HexColor.h"
#include "patterns/document/PatternDocument.h"
#include "patterns/rendering/FramePicture.h"

#include <charconv>

// The union of both: a cell that is filled in either board ends up filled here, and none is
// emptied. The other board must have at least as many cells, since the numbers of this one index
// its list.
void ColoringPuzzle::addFillsOf(const ColoringPuzzle &other)
{
    if (filled == other.filled)
        return;
    for (qsizetype cell = 0; cell < filled.size(); ++cell) {
        if (other.filled[cell])
            fill(cell);
    }
}

/// Leaves out the colours that no cell wants.
static void closeUp(ColoringPuzzle &puzzle)
{
    // This list serves twice: first 0 marks a colour as wanted, then the mark gives way to the new
    // place. With three colours of which only the first and the last are wanted, it goes from 0,
    // -1, 0 to 0, -1, 1, and cells that wanted place 2 want place 1.
    QList<int> places(puzzle.palette.size(), ColoringPuzzle::nothing);
    for (const int place : std::as_const(puzzle.wanted)) {
        if (place != ColoringPuzzle::nothing)
            places[place] = 0;
    }
    QList<PixelColor> used;
    for (int place = 0; place < places.size(); ++place) {
        if (places[place] == ColoringPuzzle::nothing)
            continue;
        places[place] = int(used.size());
        used += puzzle.palette[place];
    }
    puzzle.palette = used;
    for (int &place : puzzle.wanted) {
        if (place != ColoringPuzzle::nothing)
            place = places[place];
    }
}

ColoringPuzzle puzzleOf(const PatternDocument &document)
{
    ColoringPuzzle puzzle;
    puzzle.size = {document.width, document.height};
    puzzle.palette = document.colors;
    puzzle.wanted.fill(ColoringPuzzle::nothing, qsizetype(document.width) * document.height);
    puzzle.filled.fill(0, puzzle.wanted.size());

    // When two colours of the palette share a code or a value, the later one overwrites the
    // earlier, so cells found by it get the later place.
    QHash<QString, int> byCode;
    QHash<QRgb, int> byColor;
    for (int place = 0; place < puzzle.palette.size(); ++place) {
        byCode[puzzle.palette[place].code] = place;
        byColor[colorOf(puzzle.palette[place])] = place;
    }
    const auto placeOf = [&](const QString &text) {
        // A code of the palette wins even if the text also reads as a colour. A text that is
        // neither gives nothing, and its cells stay without a wish.
        const std::optional<QRgb> color = parseHexColor(text);
        if (byCode.contains(text) || !color)
            return byCode.value(text, ColoringPuzzle::nothing);
        if (!byColor.contains(*color)) { // painted without the palette, but seen like all others
            byColor[*color] = int(puzzle.palette.size());
            puzzle.palette += {text, hexOf(*color)};
        }
        return byColor[*color];
    };
    const LayerCells cells = flattenFirstFrame(document);
    // Cells outside are skipped, as their index could land in another row: on a board 10 wide, x =
    // -1 and y = 1 would give 9, the end of the first row.
    const QRect canvas({}, puzzle.size);
    // Found in the order of the cells: however its file is written, a picture has the same numbers.
    QList<std::optional<int>> places(cells.texts().size() + 1);
    cells.numbers().visit([&](int x, int y, LayerCells::Number number) {
        if (!canvas.contains(x, y))
            return;
        // Looked up once for each number. An empty optional means not looked up yet, whereas
        // nothing is a finished search without a colour.
        if (!places[number])
            places[number] = placeOf(cells.textOf(number));
        puzzle.wanted[x + qsizetype(y) * document.width] = *places[number];
    });
    // Has to come before the check for emptiness: a palette whose colours are all unwanted becomes
    // empty only here.
    closeUp(puzzle);
    if (puzzle.palette.isEmpty())
        throw Failure("the picture has no cell to fill", "coloringCellsNotFound");
    return puzzle;
}

static const QString gridCols = "gridCols";
static const QString gridRows = "gridRows";
static const QString colorGroup = "colorGroup";
static const QString pixelColorIndices = "pixelColorIndices";
static const QString filledCellsKey = "filledCells";
static const QString challengeUser = "challengeUser";

QByteArray writePuzzle(const ColoringPuzzle &puzzle)
{
    QJsonArray colors;
    for (const PixelColor &color : puzzle.palette)
        colors += QJsonObject{{"code", color.code}, {"hex", color.color}};
    QJsonObject rest{{gridCols, puzzle.size.width()}, {gridRows, puzzle.size.height()}, {colorGroup, colors}};
    if (!puzzle.challengeUser.isEmpty())
        rest[challengeUser] = puzzle.challengeUser;
    QByteArray json = writeJson(rest);
    // The two long lists are appended as text, so the object is reopened here and closed again in
    // the return.
    json.chop(1); // the end of the object
    // A list of QJsonValues would take ten times as long.
    json.reserve(json.size() + puzzle.wanted.size() * 6);
    // For 0 and -1 this appends the key, then "[0,-1,", cuts the last comma and closes the
    // bracket. An empty list ends in "[" and has no comma to cut. Keys are not escaped, so they
    // must be plain Latin letters.
    const auto add = [&json](const QString &key, const auto &numbers) {
        json += ",\"" + key.toLatin1() + "\":[";
        // The longest 32-bit int, -2147483648, takes 11 characters, which leaves one for the
        // comma.
        std::array<char, 12> text;
        for (const int number : numbers) {
            char *end = std::to_chars(text.data(), text.data() + text.size(), number).ptr;
            *end++ = ',';
            json.append(text.data(), end - text.data());
        }
        if (json.endsWith(','))
            json.chop(1);
        json += ']';
    };
    add(pixelColorIndices, puzzle.wanted);
    add(filledCellsKey, puzzle.filled);
    return json + '}';
}

// Unreadable text becomes a null value. Its object and array are empty, so the callers find no
// puzzle and no cells instead of having to catch an error.
static QJsonValue read(const QByteArray &progressData)
{
    try {
        return parseJson(progressData);
    } catch (const JsonError &) {
        return {};
    }
}

std::optional<ColoringPuzzle> readPuzzle(const QByteArray &progressData)
{
    const QJsonObject json = read(progressData).toObject();
    const QJsonArray places = json[pixelColorIndices].toArray();
    const QJsonArray filled = json[filledCellsKey].toArray();
    ColoringPuzzle puzzle;
    // A missing side counts as 32. Both sides are checked before they are multiplied and memory is
    // taken for the cells.
    puzzle.size = {json[gridCols].toInt(32), json[gridRows].toInt(32)};
    const auto isPossible = PatternDocument::isPossibleSide;
    if (places.isEmpty() || !isPossible(puzzle.size.width()) || !isPossible(puzzle.size.height()))
        return {};
    try {
        puzzle.palette = FieldForm<QList<PixelColor>>::read(json[colorGroup]);
    } catch (const RecordError &error) {
        qInfo("A saved game has no colours: %s", error.what());
        return {};
    }
    const qsizetype count = qsizetype(puzzle.size.width()) * puzzle.size.height();
    puzzle.wanted.fill(ColoringPuzzle::nothing, count);
    puzzle.filled.fill(0, count);
    // Lists of another length are tolerated: with 1000 places for 1024 cells, the last 24 want
    // nothing, and surplus entries are ignored.
    for (qsizetype cell = 0; cell < std::min(count, places.size()); ++cell) {
        const int place = places[cell].toInt(ColoringPuzzle::nothing);
        if (place >= 0 && place < puzzle.palette.size())
            puzzle.wanted[cell] = place;
        // The wish must be set before this, because fill looks at it and leaves a cell empty that
        // wants nothing.
        if (filled[cell].toInt() == 1)
            puzzle.fill(cell);
    }
    puzzle.challengeUser = json[challengeUser].toString();
    return puzzle.total() > 0 ? std::optional(puzzle) : std::nullopt;
}

// Reads two forms. A bare array such as [3,7] names the cells themselves, while in an object the
// list has a mark per cell, so 0, 1, 1 gives cells 1 and 2. An entry of a bare array that is no
// whole number becomes -1, and no number is checked against a board here.
QList<qsizetype> filledCells(const QByteArray &progressData)
{
    const QJsonValue json = read(progressData);
    QList<qsizetype> cells;
    if (json.isArray()) {
        for (const QJsonValue cell : json.toArray())
            cells += cell.toInteger(-1);
    } else {
        const QJsonArray filled = json[filledCellsKey].toArray();
        for (qsizetype cell = 0; cell < filled.size(); ++cell) {
            if (filled[cell].toInt() == 1)
                cells += cell;
        }
    }
    return cells;
}
