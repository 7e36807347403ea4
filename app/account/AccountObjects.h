/*
 * Builds the account services from the core, API and component objects, and gives the API layer a
 * way back to the sign-in dialog.
 */
#pragma once

#include "account/signin/LoginPrompt.h"
#include "account/signup/AccountCreator.h"
#include "api/ApiObjects.h"
#include "components/ComponentObjects.h"
#include "core/CoreObjects.h"

struct AccountObjects {
    AccountObjects(CoreObjects &core, ApiObjects &api, ComponentObjects &components)
        : accountCreator(api.auth, api.tracking, core.preferences)
        , loginPrompt(api.auth, api.session, components.layers, components.router)
    {
        /* The callback keeps this pointer and a reference to the language, so this object must
           stay where it is while the switches may call it. */
        api.switches.admit = [this, &language = components.language](QString reasonKey, bool isForGuests) {
            return loginPrompt.loginPrompt(language.translate(reasonKey),
                                           isForGuests ? LoginPrompt::GuestsToo : LoginPrompt::AccountsOnly);
        };
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, accountCreator);
        SharedObjects::share(engine, loginPrompt);
    }

    AccountCreator accountCreator;
    LoginPrompt loginPrompt;
};
