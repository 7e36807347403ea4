#pragma once

#include "forum/messages/Notifications.h"

struct ForumObjects {
    ForumObjects(HttpClient &client, AuthNotifier &auth)
        : notifications(client, auth)
    {
    }

    void shareWith(QQmlEngine &engine) { SharedObjects::share(engine, notifications); }

    Notifications notifications;
};
