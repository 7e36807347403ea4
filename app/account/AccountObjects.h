#pragma once

#include "account/signin/LoginPrompt.h"
#include "api/ApiObjects.h"
#include "components/ComponentObjects.h"

struct AccountObjects {
    AccountObjects(ApiObjects &api, ComponentObjects &components)
        : loginPrompt(api.auth, api.session, components.layers, components.router)
    {
        api.switches.admit = [this, &language = components.language](QString reasonKey, bool isForGuests) {
            return loginPrompt.loginPrompt(language.translate(reasonKey),
                                           isForGuests ? LoginPrompt::GuestsToo : LoginPrompt::AccountsOnly);
        };
    }

    void shareWith(QQmlEngine &engine) { SharedObjects::share(engine, loginPrompt); }

    LoginPrompt loginPrompt;
};
