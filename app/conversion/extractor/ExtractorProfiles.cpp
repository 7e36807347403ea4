#include "ExtractorProfiles.h"

int autoColorBudget(int width, int height, const ExtractorProfile &profile)
{
    const int side = std::max(width, height);
    const int colors = side <= 36 ? 18 : side <= 52 ? 24 : side <= 72 ? 28 : side <= 104 ? 36 : 44;
    return std::min(colors, profile.maxAutoColors);
}

const QList<ExtractorProfile> &extractorProfiles()
{
    static const QList<ExtractorProfile> profiles = {
        {"flat", true, 0.7, 24, 6},
        {"lowcontrast", false, 1.0, 32, 4},
        {"gradient", false, 0.2, 48, 2},
        {"photo", false, 0.7, 48, 4},
    };
    return profiles;
}

const ExtractorProfile &profileNamed(const QString &name)
{
    const auto &profiles = extractorProfiles();
    const auto found = std::ranges::find(profiles, name, &ExtractorProfile::name);
    return found == profiles.end() ? profiles.last() : *found;
}

const QList<ConvertPreset> &convertPresets()
{
    using enum PixelConvertAlgorithm;
    static const QList<ConvertPreset> presets = {
        {balanced, "convertPresetBalanced", "convertPresetBalancedDesc", 0.9, 0.0, 1.0, 1.0, 0},
        {detail, "convertPresetDetail", "convertPresetDetailDesc", 0.6, 0.0, 1.4, 1.5, -2},
        {illustration, "convertPresetFlat", "convertPresetFlatDesc", 1.0, 1.0, 1.0, 0.6, 2},
        {soft, "convertPresetSoftPhoto", "convertPresetSoftPhotoDesc", 0.0, 0.0, 0.4, 1.15, -1},
    };
    return presets;
}

const ConvertPreset &presetFor(PixelConvertAlgorithm algorithm)
{
    const auto &presets = convertPresets();
    const auto found = std::ranges::find(presets, algorithm, &ConvertPreset::algorithm);
    return found == presets.end() ? presets.first() : *found;
}
