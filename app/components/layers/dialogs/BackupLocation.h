#pragma once

#include <QString>

class LanguageController;
struct SaveResult;

/// Tells the user where a saved file lies, as far as that is known.
QString backupLocationText(const SaveResult &result, const LanguageController &language);
