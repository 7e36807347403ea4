#pragma once

#include "account/signin/LoginPrompt.h"
#include "api/ApiObjects.h"
#include "components/ComponentObjects.h"

struct AccountObjects {
    AccountObjects(ApiObjects &api, ComponentObjects &components)
        : loginPrompt(api.auth, api.session, components.layers, components.router)
    {
    }

    void shareWith(QQmlEngine &engine) { SharedObjects::share(engine, loginPrompt); }

    LoginPrompt loginPrompt;
};
