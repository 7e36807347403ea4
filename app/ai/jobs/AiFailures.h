#pragma once

#include "core/failure/Failure.h"

#include <QCoro/QCoroTask>

class AiJobs;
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

/// Whether the server wants more credits than the account has.
bool lacksCredits(const Failure &failure);

/// Leads the user to more credits when he has too few for a picture, and tells whether he has enough then.
[[nodiscard]] QCoro::Task<bool> offerCredits(AiJobs &jobs, Layers &layers, Router &router, int cost);

/// Tells the user what became of a job that he has cancelled.
void tellCancelled(Layers &layers, const VoziruroJob &job);
