/*
 * Turns a rule from the subclass into colour swaps, and these into changed layers and rows for the
 * view. The user's choices go into m_choices and start a new preview, whose rule reads a copy of
 * them. The outcome comes back as m_used and m_swaps, to which the places that views pass in
 * refer.
 */
#include "ColorSwapTool.h"

#include "editor/colors/ColorCounter.h"
#include "editor/colors/PaletteEdits.h"
#include "patterns/colors/HexColor.h"

#include <QColor>

static QVariantMap countedColor(const UsedColor &used)
{
    QVariantMap color = namedColor(used.color);
    color.insert("count", used.count);
    color.insert("shortCount", shortCount(used.count));
    return color;
}

ColorSwapRows::ColorSwapRows(QObject *parent)
    : ListRows(
        [](const QVariant &item) {
            const QVariantMap row = item.toMap();
            // Made from the code and the colour with its alpha, not from count or target, so the
            // text stays the same when another target is chosen.
            return row["code"].toString() + row["color"].value<QColor>().name(QColor::HexArgb);
        },
        parent)
{
}

void ColorSwapRows::show(const QList<ColorSwap> &swaps)
{
    QVariantList rows;
    for (const ColorSwap &swap : swaps) {
        QVariantMap row = countedColor(swap.from);
        row.insert("target", swap.to ? namedColor(*swap.to) : QVariant());
        row.insert("isKept", swap.isKept);
        rows += row;
    }
    showAll(rows);
}

QVariantList ColorSwapTool::colorsOfDrawing() const
{
    QVariantList colors;
    for (const UsedColor &used : m_used)
        colors += countedColor(used);
    return colors;
}

void ColorSwapTool::choose(int place, CellColor target)
{
    // Stored by colour and not by place, since the next preview may order the swaps differently.
    // The place must be one of the present m_swaps.
    m_choices.insert(m_swaps[place].from.color, target);
    refresh();
}

void ColorSwapTool::clear(int place)
{
    m_choices.remove(m_swaps[place].from.color);
    refresh();
}

void ColorSwapTool::forgetChoicesOf(CellColor target)
{
    // Starts no new preview, unlike choose() and clear(); that is left to the caller.
    m_choices.removeIf([&](const auto &choice) { return choice.value() == target; });
}

std::function<ColorTool::Outcome(ColorTool::Work &)> ColorSwapTool::prepare()
{
    return [this, rule = rule()](Work &work) -> Outcome {
        ColorMeanings meanings(work.palette);
        const QList<UsedColor> used = meanings.usedColors(work.layers);
        // The rule sees the colours of the whole drawing and, apart from them, those in the layers
        // that may change.
        const QList<ColorSwap> swaps = rule(used, meanings.usedColors(work.layersToChange()));
        QHash<CellColor, CellColor> targets;
        for (const ColorSwap &swap : swaps) {
            // Past this check the target is there and differs from the old colour.
            if (!swap.changesSomething())
                continue;
            targets.insert(swap.from.color, *swap.to);
            // A target with a code and colour of its own joins the palette, unless its code is
            // there already or the palette is full; the cells get it in any case.
            if (const auto bead = swap.to->storedValue(); bead && bead->color)
                work.palette = withColor(work.palette, {bead->text, hexOf(*bead->color)});
        }
        const int cells =
            work.changeLayers([&](EditorLayer &layer) { return meanings.swapColors(layer.pixels, targets); });
        // Runs in the UI thread, where the getters read these members, so list, rows and choices
        // are not touched from two threads.
        return {cells, [=, this] {
                    m_used = used;
                    m_swaps = swaps;
                    m_rows.show(swaps);
                }};
    };
}
