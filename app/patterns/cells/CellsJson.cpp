/*
 * Writes the cells of a layer as one JSON object and reads them back in a single pass. Writing
 * measures the space first and then fills a buffer of that size. Reading moves one pointer through
 * the text, turns each colour into a number of LayerCells, and paints it straight into its tile.
 * Colours and tiles just used are remembered, because neighbouring cells tend to repeat them.
 */
#include "CellsJson.h"

#include "core/json/JsonText.h"

#include <charconv>

QByteArray writeCells(const LayerCells &cells)
{
    // The empty entry stands for number 0, so that a cell's number is the index of its text.
    QList<QByteArray> codes{QByteArray()};
    for (const QString &text : cells.texts())
        codes += writeJson(text);

    // Two quotes, two numbers of up to 11 characters, and three signs make 27; sizeof also counts
    // the closing zero. The sum must never fall short, since the second pass writes without
    // checking.
    constexpr qsizetype longestKey = sizeof(R"("-2147483648_-2147483648":,)");
    qsizetype space = 2;
    cells.numbers().visit([&](int, int, LayerCells::Number code) { space += longestKey + codes[code].size(); });

    QByteArray json(space, Qt::Uninitialized);
    char *next = json.data();
    *next++ = '{';
    cells.numbers().visit([&](int x, int y, LayerCells::Number code) {
        *next++ = '"';
        next = std::to_chars(next, next + longestKey, x).ptr;
        *next++ = '_';
        next = std::to_chars(next, next + longestKey, y).ptr;
        *next++ = '"';
        *next++ = ':';
        next = std::ranges::copy(codes[code], next).out;
        *next++ = ',';
    });
    // Takes back the last comma. Without cells the sign before is the brace, which stays.
    if (next[-1] == ',')
        --next;
    *next++ = '}';
    json.truncate(next - json.data());
    return json;
}

namespace {

// Holds views into the text, also as keys of m_codes, so the text must outlive the reader. It
// reads one object, as read moves the cells out.
class CellsReader {
public:
    CellsReader(QByteArrayView json, qsizetype mostTiles)
        : m_next(json.begin())
        , m_end(json.end())
        , m_mostTiles(mostTiles)
    {
    }

    LayerCells read()
    {
        expect('{');
        if (skips('}'))
            return {};
        do {
            const QByteArrayView place = text();
            expect(':');
            paint(place, code());
        } while (skips(','));
        expect('}');
        return std::move(m_cells);
    }

    const char *next() const { return m_next; }

private:
    char peek()
    {
        while (m_next != m_end && (*m_next == ' ' || *m_next == '\n' || *m_next == '\r' || *m_next == '\t'))
            ++m_next;
        if (m_next == m_end)
            throw JsonError("the cells end too early");
        return *m_next;
    }

    bool skips(char sign)
    {
        const bool isNext = peek() == sign;
        m_next += isNext;
        return isNext;
    }

    void expect(char sign)
    {
        if (!skips(sign))
            throw JsonError(QString("the cells miss a %1").arg(sign));
    }

    /// With its quotes.
    QByteArrayView text()
    {
        expect('"');
        const char *start = m_next - 1;
        // A backslash takes the next sign with it, so an escaped quote does not end the text. At
        // the very end it steps by one, to stay inside.
        while (m_next != m_end && *m_next != '"')
            m_next += *m_next == '\\' && m_next + 1 != m_end ? 2 : 1;
        expect('"');
        return {start, m_next};
    }

    /// The JSON of a value, whatever it is.
    QByteArrayView value()
    {
        if (peek() == '"')
            return text();
        const char *start = m_next;
        // Only a comma or brace at depth 0 ends the value: in [1,2] the comma lies at depth 1 and
        // is passed over.
        for (int depth = 0;; ++m_next) {
            const char sign = peek();
            if (depth == 0 && (sign == ',' || sign == '}')) {
                if (m_next == start)
                    throw JsonError("a cell misses its colour");
                return {start, m_next};
            }
            if (sign == '"') {
                text();
                // text stops behind the closing quote, and the loop steps on once more, so this
                // goes back by one.
                --m_next;
            }
            depth += (sign == '[' || sign == '{') - (sign == ']' || sign == '}');
        }
    }

    LayerCells::Number code()
    {
        const QByteArrayView json = value();
        // Compares the raw JSON, so a repeated colour is neither decoded nor looked up. Two
        // spellings of one text still get the same number from numberOf.
        if (json != m_lastCode) {
            auto known = m_codes.constFind(json);
            if (known == m_codes.cend())
                known = m_codes.insert(json, m_cells.numberOf(codeText(json)));
            m_lastCode = json;
            m_lastNumber = *known;
        }
        return m_lastNumber;
    }

    static QString codeText(QByteArrayView json)
    {
        // A plain text needs no parser, but what JSON forbids, broken UTF-8 and control
        // characters, has to be refused here.
        if (json.startsWith('"') && !json.contains('\\')) {
            const QByteArrayView text = json.sliced(1).chopped(1);
            if (!QUtf8StringView(text.data(), text.size()).isValidUtf8()
                || std::ranges::any_of(text, [](uchar sign) { return sign < ' '; }))
                throw JsonError("a colour is no text");
            return QString::fromUtf8(text);
        }
        // Null becomes the empty text and so number 0; a bare 12 becomes the text "12".
        const QJsonValue value = parseJson(json);
        if (value.isNull())
            return {};
        return value.isString() ? value.toString() : QString::fromUtf8(json.trimmed());
    }

    void paint(QByteArrayView place, LayerCells::Number code)
    {
        int x = 0;
        int y = 0;
        // The place still has its quotes: in "12_7" reading starts at the 1, and the closing quote
        // stops the second number. Numbers too large for an int leave the cell out.
        const auto column = std::from_chars(place.begin() + 1, place.end(), x);
        if (column.ec != std::errc() || *column.ptr != '_')
            return;
        const auto row = std::from_chars(column.ptr + 1, place.end(), y);
        if (row.ec != std::errc() || (row.ptr != place.end() - 1 && *row.ptr != '_')) // more numbers mean nothing
            return;
        // Widened first, because the absolute value of the smallest int does not fit an int.
        if (std::max(std::abs(qint64(x)), std::abs(qint64(y))) > farthestCell)
            return;

        const auto position = TilePosition::ofCell(x, y);
        auto &numbers = m_cells.editNumbers();
        if (!m_tile || position != m_position) {
            // An empty cell makes no tile. In a tile that exists it is written, so that a later
            // entry for a place replaces an earlier one.
            if (!code && !numbers.tile(position))
                return;
            // The pointer stays good until the next edit, and that happens only here, where it is
            // replaced.
            m_tile = &numbers.edit(position);
            m_position = position;
            if (numbers.tileCount() > m_mostTiles)
                throw RecordError("the cells lie too far apart");
        }
        m_tile->cells[TileGrid<LayerCells::Number>::placeOf(x, y)] = code;
    }

    const char *m_next;
    const char *m_end;
    const qsizetype m_mostTiles;
    LayerCells m_cells;
    /// Neighbours mostly share their tile, and often their colour.
    TileGrid<LayerCells::Number>::Tile *m_tile = nullptr;
    TilePosition m_position;
    QByteArrayView m_lastCode;
    LayerCells::Number m_lastNumber = 0;
    QHash<QByteArrayView, LayerCells::Number> m_codes;
};

} // namespace

LayerCells takeCells(QByteArrayView &json, qsizetype mostTiles)
{
    CellsReader reader(json, mostTiles);
    LayerCells cells = reader.read();
    // Reached only if reading did not throw; otherwise the caller's view is unchanged.
    json = {reader.next(), json.end()};
    return cells;
}

LayerCells readCells(QByteArrayView json)
{
    json = json.trimmed();
    if (json.isEmpty())
        return {};
    if (!json.startsWith('{')) {
        // Called only to throw on broken JSON; a valid value such as null or a list has no cells.
        parseJson(json);
        return {};
    }
    LayerCells cells = takeCells(json);
    if (!json.isEmpty())
        throw JsonError("the cells are followed by something else");
    return cells;
}
