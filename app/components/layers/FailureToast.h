#pragma once

#include <QCoro/QCoroTask>
#include <QString>

class Failure;
class Layers;

/// Tells the user why something did not work. A text with the parameter "reason" can say before what it was.
void tellFailure(Layers &layers, const Failure &failure, const QString &textKey = {});

/// Tells the user what did not work, where its text also says why.
void tellFailure(Layers &layers, const QString &textKey);
/// Tells first what it was, if there is a text for that, with a place for the "reason".
void tellFailure(Layers &layers, const QString &textKey, const QString &reasonKey);

/// Runs what the user has asked for and nobody waits for, and tells him when it fails.
void runTelling(Layers &layers, QCoro::Task<> action);
