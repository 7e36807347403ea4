#pragma once

#include <QString>

class Failure;
class LanguageController;
class Layers;

/// Tells the user why something did not work, long enough to read it. A text with the parameter "reason" can say before
/// what it was.
void tellFailure(Layers &layers, const LanguageController &language, const Failure &failure,
                 const QString &textKey = {});
