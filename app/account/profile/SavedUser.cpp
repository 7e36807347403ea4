/*
 * Brings the user from the server's answer into the shown state, if somebody is still signed in
 * after the wait.
 */
#include "SavedUser.h"

#include "api/session/AuthNotifier.h"
#include "core/tasks/RunAlone.h"

#include <QPointer>

QCoro::Task<> showSavedUser(AuthNotifier &auth, QCoro::Task<QJsonObject> request)
{
    const QPointer shown(&auth);
    const QJsonObject answer = co_await request;
    if (!shown || !shown->state().user)
        co_return;
    // The user may stand under "user" or be the answer itself.
    const auto user = readRecord<UserProfile>(answer.contains("user") ? answer["user"].toObject() : answer);
    // An answer without this uuid must not replace the user, so the state is refreshed instead.
    if (user.userUuid == shown->state().user->userUuid)
        shown->change([&](AuthState &state) { state.user = user; });
    else
        runAlone(shown->refreshBootstrap()); // the answer does not tell all
}
