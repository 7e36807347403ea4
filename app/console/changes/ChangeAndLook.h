#pragma once

#include "api/client/ApiException.h"

#include <QCoro/QCoroTask>
#include <QJsonObject>
#include <QPointer>
#include <functional>

/// Waits for a change, and then looks at what the server has: other operators change it, too, and after a lost answer
/// nobody knows otherwise. When isDone says that the change is there then, in spite of this failure, it counts as done.
/// The look must not fail.
inline QCoro::Task<> changeAndLook(QPointer<QObject> owner, QCoro::Task<QJsonObject> change,
                                   std::function<QCoro::Task<>()> look,
                                   std::function<bool(const ApiException &)> isDone)
{
    std::optional<ApiException> failure;
    try {
        co_await change;
    } catch (const ApiException &error) {
        failure = error;
    }
    if (owner)
        co_await look();
    if (failure && !(owner && isDone(*failure)))
        throw *failure;
}
