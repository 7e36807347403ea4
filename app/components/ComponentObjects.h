/*
 * Holds the objects of the user interface as members of one struct, so that they are created
 * together, refer to each other directly and go away together.
 */
#pragma once

#include "components/block/BlockColors.h"
#include "components/files/FileDialogs.h"
#include "components/files/PlatformFileIo.h"
#include "components/files/PlatformImageService.h"
#include "components/fonts/PixelFonts.h"
#include "components/layers/Layers.h"
#include "components/links/WebPages.h"
#include "components/metrics/Metrics.h"
#include "components/motion/Motion.h"
#include "components/navigation/Router.h"
#include "components/pictures/NetworkImageAuth.h"
#include "components/pictures/PictureLoader.h"
#include "components/shortcuts/BossKey.h"
#include "components/shortcuts/Shortcuts.h"
#include "components/texts/LanguageController.h"
#include "components/theme/AppColors.h"
#include "components/theme/Theme.h"

struct ApiObjects;
struct CoreObjects;

struct ComponentObjects {
    ComponentObjects(CoreObjects &core, ApiObjects &api, const QList<Route> &sections, const QList<Route> &pages);

    void shareWith(QQmlEngine &engine);

    /* The order of the members matters: they are constructed from top to bottom and destroyed in
       reverse. Theme has to come before the colours, imageAuth before pictures, layers before
       fileDialogs, and fileDialogs before files and images, because the later ones get a reference
       to the earlier. */
    LanguageController language;
    Theme theme;
    AppColors colors;
    BlockColors blockColors;
    Metrics metrics{nullptr};
    Motion motion{nullptr};
    NetworkImageAuth imageAuth;
    PictureLoader pictures;
    PixelFonts pixelFonts;
    Layers layers{language};
    FileDialogs fileDialogs{layers};
    PlatformFileIo files;
    PlatformImageService images{fileDialogs, layers};
    WebPages webPages;
    Router router;
    Shortcuts shortcuts;
    BossKey bossKey{nullptr};
};
