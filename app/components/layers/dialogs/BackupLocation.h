#pragma once

#include <QString>

class LanguageController;
class Layers;
struct SaveResult;

/// Tells the user where a saved file lies, as far as that is known.
QString backupLocationText(const SaveResult &result, const LanguageController &language);

/// Opens the dialog that tells so, below a text that says what has been saved. Whoever chose no place hears that
/// nothing is saved.
void showSavedFile(Layers &layers, const QString &textKey, const SaveResult &result);
