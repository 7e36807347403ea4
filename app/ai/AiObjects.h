/*
 * Builds the objects of the AI features from those of the core and the API, and shares them with
 * the QML engine. They hold on to what they are given, so core and api need to outlive them.
 */
#pragma once

#include "ai/jobs/AiJobs.h"
#include "ai/prompts/AiPrompts.h"
#include "ai/prompts/PromptHistory.h"
#include "ai/results/PendingPicture.h"
#include "api/ApiObjects.h"
#include "core/CoreObjects.h"

struct AiObjects {
    AiObjects(CoreObjects &core, ApiObjects &api)
        : aiJobs(api.client, api.session, core.deployment, api.credits, api.auth, core.preferences,
                 core.profile.filePath("ai-submission.lock"))
        , aiPrompts(api.client, api.credits)
        , promptHistory(api.auth, core.preferences)
        , pendingPicture(aiJobs)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, aiJobs);
        SharedObjects::share(engine, aiPrompts);
        SharedObjects::share(engine, promptHistory);
        SharedObjects::share(engine, pendingPicture);
    }

    /* Members are built in this order and destroyed in reverse, so aiJobs has to stand before
       pendingPicture, which is built from it. */
    AiJobs aiJobs;
    AiPrompts aiPrompts;
    PromptHistory promptHistory;
    PendingPicture pendingPicture;
};
