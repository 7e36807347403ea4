#include "ExtractorProfiles.h"

const QList<ExtractorProfile> &extractorProfiles()
{
    static const QList<ExtractorProfile> profiles = {
        {"flat", 6.0, 16, 6, 0.0, 1.0},
        {"lowcontrast", 3.0, 16, 4, 0.0, 1.0},
        {"gradient", 2.0, 32, 2, 0.0, 1.0},
        {"photo", 4.0, 32, 4, 0.5, 2.0},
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
    using enum PixelStage;
    using enum PixelConvertAlgorithm;
    static const QList<PixelStage> all = {structure, quantize, map, blockUnity, tinyCleanup, budget};
    static const QList<ConvertPreset> presets = {
        {balanced, "convertPresetBalanced", "convertPresetBalancedDesc", all, 1.0, 1.0, 0},
        {detail,
         "convertPresetDetail",
         "convertPresetDetailDesc",
         {structure, map, tinyCleanup, budget},
         0.55,
         1.5,
         -2},
        {illustration, "convertPresetFlat", "convertPresetFlatDesc", all, 1.6, 0.8, 2},
        {soft,
         "convertPresetSoftPhoto",
         "convertPresetSoftPhotoDesc",
         {preSmooth, structure, quantize, map, tinyCleanup, budget},
         0.9,
         1.15,
         -1},
    };
    return presets;
}

const ConvertPreset &presetFor(PixelConvertAlgorithm algorithm)
{
    const auto &presets = convertPresets();
    const auto found = std::ranges::find(presets, algorithm, &ConvertPreset::algorithm);
    return found == presets.end() ? presets.first() : *found;
}
