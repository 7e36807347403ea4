#pragma once

#include "conversion/ConvertedDocument.h"

class LanguageController;

/// For a pattern that begins with one frame and one layer.
ConvertedNames patternNames(const LanguageController &language, const QString &document);
