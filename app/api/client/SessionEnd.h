#pragma once

#include "api/client/ApiException.h"
#include "api/session/Session.h"

/// Why there is no answer for whoever has asked in a session: the server refuses him, or he has left. Whoever has
/// signed in since then must not read that he has been signed out.
inline ApiException endOfSession(const Session *session, int asker, int code = 401)
{
    const bool isReplaced = session && session->number() != asker && !session->accessToken().isEmpty();
    return {code, isReplaced ? "apiUserChanged" : "apiUnauthorized"};
}
