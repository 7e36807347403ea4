#pragma once

#include <QCoro/QCoroTask>
#include <QJsonObject>

class AuthNotifier;

/// Waits for a request that changes the user, and then shows the user as the server answers.
QCoro::Task<> showSavedUser(AuthNotifier &auth, QCoro::Task<QJsonObject> request);
