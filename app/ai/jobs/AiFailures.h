#pragma once

#include "core/failure/Failure.h"

class Layers;
class Router;
struct VoziruroJob;

/// There is no picture now, but it may lie among the jobs already, or soon.
class AiPictureLater : public Failure {
public:
    explicit AiPictureLater(const QString &textKey)
        : Failure("the picture may come later", textKey)
    {
    }
};

/// Tells the user why there is no picture, and offers him the jobs when it may be there.
void tellAiFailure(Layers &layers, Router &router, const Failure &failure);

/// Tells the user what became of a job that he has cancelled.
void tellCancelled(Layers &layers, const VoziruroJob &job);
