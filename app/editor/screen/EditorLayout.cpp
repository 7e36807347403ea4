#include "EditorLayout.h"

static EditorSizeClass sizeClassOf(double width, double height)
{
    if (width >= 900 && height >= 560)
        return EditorSizeClass::full;
    if (width >= 600 && height >= 480)
        return EditorSizeClass::standard;
    return width >= 280 && height >= 250 ? EditorSizeClass::compact : EditorSizeClass::tiny;
}

static bool isWide(EditorSizeClass sizeClass) { return sizeClass <= EditorSizeClass::standard; }

EditorPlaces EditorLayout::places() const
{
    EditorPlaces places;
    const double gap = places.gap;
    const double edge = gap + (hasRulers ? 20 : 0);
    places.edge = edge;
    constexpr double wayOut = 44;
    places.leftPanelsTop = edge + wayOut + gap;
    places.sizeClass = sizeClassOf(width, height);

    // Layers take a place of their own only when enough is left for the rest.
    places.layersWidth = width >= 480 ? 200 : std::min(0.55 * width, 180.0);
    const EditorSizeClass besideLayers = sizeClassOf(width - places.layersWidth - gap, height);
    places.canHaveLayers = isWide(besideLayers);
    places.hasLayers = wantsLayers && places.canHaveLayers;
    if (places.hasLayers)
        places.sizeClass = besideLayers;
    places.hasColors = hasRail && wantsColors && places.sizeClass == EditorSizeClass::full;

    constexpr double barOfActions = 44; // at the top, or on the colour panel
    // No change of the tool should move the canvas, so the highest usual options decide.
    const double barHeight = std::max(optionsHeight, 64.0);
    constexpr double dockButtons = 76; // with the gap above them, where the options float
    const double dockHeight = dockButtons + std::max(optionsHeight, 76.0);
    places.top = edge + (places.hasColors ? 0 : barOfActions + gap);
    places.bottom = (hasRail ? barHeight : dockHeight) + gap;
    places.right = places.hasColors ? places.colorsWidth + 2 * gap : gap;
    places.left = edge;

    constexpr double twoColumns = 96;
    if (hasRail) {
        const double free = width - (places.hasColors ? places.colorsWidth : 0) - twoColumns;
        const bool isLow = height - places.leftPanelsTop - places.bottom < railHeight;
        places.toolColumns = isWide(places.sizeClass) && isLow && free >= 240 ? 2 : 1;
        places.railWidth = !isRailExpanded ? 44 : places.toolColumns == 2 ? twoColumns : 52;
        places.left += places.railWidth + gap;
    }
    places.layersLeft = places.left;
    if (places.hasLayers)
        places.left += places.layersWidth + gap;
    return places;
}
