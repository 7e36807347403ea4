#include "NoiseRemoval.h"

#include "editor/colortools/NoiseColors.h"

void NoiseRemoval::setThreshold(int threshold)
{
    threshold = std::clamp(threshold, 1, int(MostThreshold));
    if (std::exchange(m_threshold, threshold) != threshold)
        refresh();
}

void NoiseRemoval::keep(int place, bool isKept)
{
    const CellColor color = swapAt(place).from.color;
    if (isKept)
        m_kept += color;
    else
        m_kept -= color;
    refresh();
}

ColorSwapTool::Rule NoiseRemoval::rule() const
{
    return [threshold = m_threshold, kept = m_kept, choices = choices()](const QList<UsedColor> &,
                                                                         const QList<UsedColor> &changeable) {
        const NoiseColors colors(changeable, threshold, choices);
        QList<ColorSwap> swaps;
        for (const UsedColor &noise : colors.noise) {
            const auto choice = choices.constFind(noise.color);
            const auto target = choice == choices.cend() ? colors.nearestTo(noise.color) : std::optional(*choice);
            swaps += {noise, target, kept.contains(noise.color)};
        }
        return swaps;
    };
}
