/*
 * Fills a sheet's decoration from the style and the translated texts. The total for several beads
 * is translated without a count, that for one bead with 1; font family and avatar stay empty here.
 */
#include "SheetDecoration.h"

#include "components/texts/LanguageController.h"

SheetDecoration decorationFor(const BlueprintExportSettings &style, const LanguageController &language)
{
    return {.style = style,
            .fontFamily = {},
            .legendTitle = language.translate("blueprintPaletteNameHint"),
            .legendTotal = language.translate("blueprintLegendTotal"),
            .legendTotalForOne = language.translate("blueprintLegendTotal", {{"count", 1}}),
            .programName = language.translate("appTitle"),
            .slogan = language.translate("blueprintWatermarkSlogan"),
            .unnamedMaker = language.translate("blueprintWatermarkUnnamed"),
            .avatar = {}};
}
