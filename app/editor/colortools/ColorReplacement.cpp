/*
 * Lists each colour of the whole drawing, with a target where the user chose one; the choices are
 * copied because the rule runs beside the UI thread.
 */
#include "ColorReplacement.h"

ColorSwapTool::Rule ColorReplacement::rule() const
{
    return [choices = choices()](const QList<UsedColor> &all, const QList<UsedColor> &) {
        QList<ColorSwap> swaps;
        for (const UsedColor &color : all) {
            const auto target = choices.constFind(color.color);
            swaps += {color, target == choices.cend() ? std::nullopt : std::optional(*target)};
        }
        return swaps;
    };
}
