/*
 * Builds the rule that swaps each noisy colour for the user's choice or else for its nearest
 * frequent colour. Changes to the threshold or to the kept colours end in a refresh.
 */
#include "NoiseRemoval.h"

#include "editor/colortools/NoiseColors.h"

void NoiseRemoval::setThreshold(int threshold)
{
    threshold = std::clamp(threshold, 1, int(MostThreshold));
    // Compares the clamped value, so going from 50 to 80 changes nothing.
    if (std::exchange(m_threshold, threshold) != threshold)
        refresh();
}

void NoiseRemoval::keep(int place, bool isKept)
{
    const CellColor color = swapAt(place).from.color;
    if (isKept) {
        m_kept += color;
    } else {
        m_kept -= color;
        forgetChoicesOf(color);
    }
    refresh();
}

ColorSwapTool::Rule NoiseRemoval::rule() const
{
    // The rule holds copies, so later changes here reach it only through a new rule.
    return [threshold = m_threshold, kept = m_kept, choices = choices()](const QList<UsedColor> &,
                                                                         const QList<UsedColor> &changeable) {
        const NoiseColors colors(changeable, threshold);
        // What others become stays, too, or they would change twice.
        QSet<CellColor> staying = kept;
        for (const UsedColor &noise : colors.noise) {
            if (!staying.contains(noise.color) && choices.contains(noise.color))
                staying += choices[noise.color];
        }
        QList<ColorSwap> swaps;
        for (const UsedColor &noise : colors.noise) {
            const auto choice = choices.constFind(noise.color);
            // Without a choice and without any frequent colour, the target stays empty.
            const auto target = choice == choices.cend() ? colors.nearestTo(noise.color) : std::optional(*choice);
            swaps += {noise, target, staying.contains(noise.color)};
        }
        return swaps;
    };
}
