#include "StoredLayers.h"

#include "patterns/colors/HexColor.h"

/// What a cell with this text stands for, if anybody can tell.
static std::optional<QRgb> meaningOf(const QString &text, const QHash<QString, QRgb> &colors)
{
    const auto entry = colors.constFind(text);
    return entry != colors.cend() ? *entry : parseHexColor(text);
}

static LayerPixels pixelsOf(const LayerCells &cells, const QHash<QString, QRgb> &colors)
{
    QList<CellColor> colorOfNumber{{}};
    for (const QString &text : cells.texts())
        colorOfNumber += CellColor(StoredValue{text, meaningOf(text, colors)});

    LayerPixels pixels;
    for (const TilePosition position : cells.numbers().tiles()) {
        const auto &numbers = cells.numbers().tile(position)->cells;
        auto &tile = pixels.edit(position).cells;
        std::ranges::transform(numbers, tile.begin(), [&](auto number) { return colorOfNumber[number]; });
    }
    return pixels;
}

QList<EditorLayer> editorLayersOf(const PatternFrame &frame, const QList<PixelColor> &colors)
{
    const auto byCode = colorsByCode(colors);
    QList<EditorLayer> layers;
    for (const PatternLayer &layer : frame.layers)
        layers.append({layer.id, layer.name, pixelsOf(layer.pixels, byCode), layer.zIndex, layer.isVisible,
                       layer.isLocked, layer.opacity, layer.offsetX, layer.offsetY});
    std::ranges::stable_sort(layers, {}, &EditorLayer::zIndex);
    return layers;
}

namespace {

/// Finds the text for a cell, and makes a code for a colour that has none.
class CellTexts {
public:
    explicit CellTexts(QList<PixelColor> &colors)
        : m_colors(colors)
        , m_meanings(colorsByCode(colors))
        , m_codes(codesByColor(colors, m_meanings))
    {
    }

    QString textOf(CellColor cell)
    {
        // The palette may have changed since the text was read. An unknown code waits for the one that knows it.
        const auto value = cell.storedValue();
        if (value && (!value->color || meaningOf(value->text, m_meanings) == value->color))
            return value->text;
        return cell.look() ? codeOf(cell.look()) : QString();
    }

private:
    QString codeOf(QRgb color)
    {
        if (!m_codes.contains(color))
            color |= 0xFF000000; // new colours are kept without their alpha
        QString &code = m_codes[color];
        if (code.isEmpty()) {
            code = newCode(hexOf(color));
            if (m_colors.size() < PatternDocument::mostColors)
                m_colors.append({code, hexOf(color)});
        }
        return code;
    }

    /// The colour itself, or something else where that stands for another colour. Without the "#" it can still be read
    /// when the palette is full.
    QString newCode(const QString &color) const
    {
        QString code = color;
        for (int more = 0; m_meanings.contains(code); ++more)
            code = more ? QString("%1-%2").arg(color).arg(more) : color.sliced(1);
        return code;
    }

    QList<PixelColor> &m_colors;
    /// What the codes of the palette stand for.
    QHash<QString, QRgb> m_meanings;
    QHash<QRgb, QString> m_codes;
};

} // namespace

static LayerCells cellsOf(const LayerPixels &pixels, CellTexts &texts)
{
    LayerCells cells;
    QHash<CellColor, LayerCells::Number> numbers{{{}, 0}};
    const auto numberOf = [&](CellColor color) {
        const auto known = numbers.constFind(color);
        return known != numbers.cend() ? *known : *numbers.insert(color, cells.numberOf(texts.textOf(color)));
    };
    for (const TilePosition position : pixels.tiles()) {
        const auto &tile = pixels.tile(position)->cells;
        if (std::ranges::count(tile, CellColor()) == qsizetype(tile.size()))
            continue;
        auto &target = cells.editNumbers().edit(position).cells;
        CellColor lastColor;
        LayerCells::Number lastNumber = 0;
        for (size_t i = 0; i < tile.size(); ++i) {
            if (tile[i] != lastColor)
                lastNumber = numberOf(lastColor = tile[i]);
            target[i] = lastNumber;
        }
    }
    return cells;
}

QList<PatternLayer> storedLayersOf(const QList<EditorLayer> &layers, QList<PixelColor> &colors)
{
    CellTexts texts(colors);
    QList<PatternLayer> stored;
    for (const EditorLayer &layer : layers)
        stored.append({layer.id, layer.name, layer.zIndex, layer.isVisible, layer.isLocked, layer.opacity,
                       layer.offsetX, layer.offsetY, cellsOf(layer.pixels, texts)});
    return stored;
}
