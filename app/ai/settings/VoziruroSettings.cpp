/*
 * Keeps the style, the preset and the background in the preferences. The guidance scales and the
 * strength of the photo are not stored, so after loading they have their defaults again.
 */
#include "VoziruroSettings.h"

#include "core/record/RecordText.h"
#include "core/settings/Preferences.h"

VoziruroSettings loadAiSettings(const Preferences &preferences)
{
    const VoziruroStyle plain;
    const auto style = recordIn<VoziruroStyle>(preferences.text("voziruro_style").value_or("")).value_or(plain);
    // A missing preset has two meanings: with a plain style it is "default", with any other it is
    // empty, as the user has changed the style himself.
    return {.style = style,
            .presetId = preferences.text("voziruro_preset_id").value_or(style == plain ? "default" : ""),
            .noBackground = preferences.flag("voziruro_no_background")};
}

void storeAiSettings(Preferences &preferences, const VoziruroSettings &settings)
{
    preferences.store("voziruro_style", recordText(settings.style));
    preferences.store("voziruro_no_background", settings.noBackground);
    // Without a preset it is missing, which earlier versions rely on.
    if (settings.presetId.isEmpty())
        preferences.remove("voziruro_preset_id");
    else
        preferences.store("voziruro_preset_id", settings.presetId);
}
