/*
 * Puts the name and place of a saved file into words and shows them in a dialog, or a toast when
 * nothing was saved.
 */
#include "BackupLocation.h"

#include "components/files/SaveResult.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"

#include <QDir>

QString backupLocationText(const SaveResult &result, const LanguageController &language)
{
    const auto isBlank = [](const QString &text) { return text.trimmed().isEmpty(); };
    // The path goes before the folder, and a translated text stands in when both are blank. With
    // the name "a.zip", a blank path and the folder "/tmp", the result is "a.zip" and "/tmp" on
    // two lines.
    const QString place = !isBlank(result.path) ? result.path
        : !isBlank(result.folder)               ? result.folder
                                                : language.translate("backupUnknownLocation");
    const QString shown = QDir::toNativeSeparators(place);
    return isBlank(result.fileName) ? shown : result.fileName + '\n' + shown;
}

void showSavedFile(Layers &layers, const QString &textKey, const SaveResult &result)
{
    if (!result.saved)
        return layers.tell("imagePreviewSaveFailedOrCancelled");
    const LanguageController &language = layers.language();
    layers.open("Tessellane.Components/BackupSavedDialog",
                {{"message", language.translate(textKey)}, {"locationText", backupLocationText(result, language)}});
}
