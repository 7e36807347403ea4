/*
 * Holds the table of export pages with their kinds, and carries the options of a kind to and from
 * JSON. Writing keeps only the options that the kind names, while reading bounds the values
 * whatever the JSON held.
 */
#include "ExportKind.h"

#include <QScopeGuard>

const ExportGroup &exportGroup(const QString &tag)
{
    // Kinds that end early here take the usual pixel size of 10 and the largest of 50 from
    // ExportKind; the GIF has 4 and 16. The table is static because callers get a reference into
    // it.
    static const ExportGroup groups[] = {
        {"image",
         "exportImageTitle",
         {{ExportKind::originalImage, "image.original", "exportImageStyleOriginal", {"pixelSize"}},
          {ExportKind::blurPoster, "image.blurPoster", "exportImageStyleBlurPoster", {"pixelSize", "blur"}},
          {ExportKind::framePoster, "image.framePoster", "exportImageStyleFrame", {"pixelSize", "frameThemeIndex"}}}},
        {"animation",
         "exportAnimationTitle",
         {{ExportKind::animation, "animation.gif", "exportAnimationStyleLabel", {"pixelSize", "loop"}, 4, 16}}},
        {"blueprint", "exportBlueprintTitle", {{ExportKind::blueprint, "blueprint", "exportBlueprintStyleLabel", {}}}},
    };
    const auto group = std::ranges::find(groups, tag, &ExportGroup::tag);
    return group == std::end(groups) ? groups[0] : *group;
}

QJsonObject writeOptions(const ExportKind &kind, const ExportOptions &options)
{
    const QJsonObject all = writeRecord(options);
    QJsonObject json;
    // The names must be those of fields in ExportOptions.
    for (const QString &name : kind.options)
        json[name] = all[name];
    return json;
}

void readOptions(const ExportKind &kind, const QJsonObject &json, ExportOptions &options)
{
    // The guard runs even when reading throws, since values read before the bad one stay. A
    // pixelSize of 200 becomes 50, or 16 for the GIF.
    const auto bounding = qScopeGuard([&] {
        options.pixelSize = std::clamp(options.pixelSize, 1, kind.largestPixelSize);
        options.blur = std::clamp(options.blur, 0.0, 40.0);
        options.frameThemeIndex = std::clamp(options.frameThemeIndex, 0, 2);
    });
    fieldsOf<ExportOptions>().read(json, &options);
}
