/*
 * Compares the colours used in a drawing with its palette and lets the user decide about those
 * that match no entry well. The search runs in the background on copies, then a dialog asks, and
 * the answer is carried out on the layers as they are at that time. Both waits can outlast the
 * drawing, so it is checked again after each.
 */
#include "ColorCheck.h"

#include "canvas/selection/SimilarCells.h"
#include "components/layers/Layers.h"
#include "core/tasks/InBackground.h"
#include "editor/colortools/ColorTool.h"
#include "patterns/colors/NearestLook.h"

/// Closer ones are taken for the same bead.
static constexpr double closeEnough = 0.95;

QList<StrayColor> findStrayColors(const QList<EditorLayer> &layers, const QList<PixelColor> &palette)
{
    const QList<CellColor> entries(palette.begin(), palette.end());
    QList<StrayColor> strays;
    for (const UsedColor &used : ColorMeanings(palette).usedColors(layers)) {
        const auto distance = [&](qsizetype place) {
            return perceivedDistance(used.color.look(), entries[place].look());
        };
        // With an empty palette there is no nearest entry to look up, so each used colour is a
        // stray without a suggestion.
        if (entries.isEmpty()) {
            strays += StrayColor{used, std::nullopt};
            continue;
        }
        const qsizetype nearest = placeOfSmallest(entries.size(), distance);
        const double similarity = 1 - distance(nearest);
        // A distance of 0.04 gives 0.96 and passes; 0.1 gives 0.9, which makes a stray that the
        // dialog shows as 90.
        if (similarity <= closeEnough)
            strays += StrayColor{used, entries[nearest], similarity};
    }
    return strays;
}

static QVariantMap toQml(const StrayColor &stray)
{
    return {{"color", namedColor(stray.color.color)},
            {"suggestion", stray.suggestion ? namedColor(*stray.suggestion) : QVariant()},
            {"similarity", qRound(100 * stray.similarity)}};
}

/// Gives the stray colours those that are suggested, or empties their cells. Locked layers stay.
static void replaceColors(Drawing &drawing, const QList<StrayColor> &strays, bool withSimilar)
{
    QHash<CellColor, CellColor> targets;
    for (const StrayColor &stray : strays)
        targets.insert(stray.color.color, withSimilar ? stray.suggestion.value_or(stray.color.color) : CellColor());
    ColorMeanings meanings(drawing.colors());
    QList<EditorLayer> layers = drawing.layers();
    for (EditorLayer &layer : layers) {
        if (!layer.isLocked)
            meanings.swapColors(layer.pixels, targets);
    }
    // Set once for all layers, which keeps the change to one undo step.
    drawing.setLayers(layers);
}

QCoro::Task<bool> checkColors(Drawing &drawing, Layers &layers)
{
    const QPointer self(&drawing);
    const QPointer window(&layers);
    const auto find = [all = drawing.layers(), palette = drawing.colors()]() mutable {
        const QList<StrayColor> strays = findStrayColors(all, palette);
        // Searches the locked layers again on their own: replaceColors() skips them, so the dialog
        // has to know whether strays would remain there.
        all.removeIf([](const EditorLayer &layer) { return !layer.isLocked; });
        return std::pair(strays, !findStrayColors(all, palette).isEmpty());
    };
    const auto [strays, hasLocked] = co_await inBackground(find);
    if (!self || !window)
        co_return false;
    if (strays.isEmpty())
        co_return true;

    QVariantList shown;
    for (const StrayColor &stray : strays)
        shown += toQml(stray);
    const QVariantMap question{{"colors", shown}, {"hasLocked", hasLocked}};
    const QVariant answer = co_await window->ask("Tessellane.Editor/ColorCheckDialog", question);
    // A dialog that is closed without an answer gives an invalid value, which stops the export.
    if (!self || !answer.isValid())
        co_return false;
    // "continue" leaves the drawing as it is, "replace" takes the suggestions, and any other
    // answer empties the cells.
    if (answer != "continue")
        replaceColors(drawing, strays, answer == "replace");
    co_return true;
}
