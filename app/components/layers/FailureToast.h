#pragma once

#include <QCoro/QCoroTask>
#include <QString>

class Failure;
class LanguageController;
class Layers;

/// Tells the user why something did not work. A text with the parameter "reason" can say before what it was.
void tellFailure(Layers &layers, const LanguageController &language, const Failure &failure,
                 const QString &textKey = {});

/// The same where the text says it all.
void tellFailure(Layers &layers, const LanguageController &language, const QString &textKey);

/// Runs what the user has asked for and nobody waits for, and tells him when it fails.
void runTelling(Layers &layers, const LanguageController &language, QCoro::Task<> action);
