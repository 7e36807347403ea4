#include "PaletteLiking.h"

#include "api/palettes/SharedPalettes.h"

void PaletteLiking::turn(const SharedPalette &palette)
{
    liking->run([=, this] { return shared<SharedPalettes>().toggleLike(palette); });
}
