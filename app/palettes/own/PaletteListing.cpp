/*
 * Runs both requests through the listing action under the id of the palette, and tells the user
 * the outcome by the palette's name.
 */
#include "PaletteListing.h"

#include "api/palettes/SharedPalettes.h"

void PaletteListing::takeDown(const SharedPalette &palette)
{
    listing->runFor(
        palette.id, [=, this] { return shared<SharedPalettes>().takeDown(palette.id); },
        [=, this] {
            tell("paletteUnshared", {{"name", palette.name}}, {{"tone", "success"}});
        });
}

void PaletteListing::relist(const SharedPalette &palette)
{
    // The answer says whether the palette is listed or has to wait for a review; relisted is
    // emitted either way.
    listing->runFor(
        palette.id, [=, this] { return shared<SharedPalettes>().relist(palette.id); },
        [=, this](bool isListed) {
            emit relisted();
            tell(isListed ? "paletteRelisted" : "paletteRelistUnderReview", {{"name", palette.name}},
                 {{"tone", "success"}});
        });
}
