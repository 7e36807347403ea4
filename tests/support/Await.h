#pragma once

#include <QCoro/QCoroTask>
#include <optional>

/// Lets the program run until the task is done, and hands on its result or its exception.
/// (QCoro::waitFor alone would wait for ever when the task throws.)
template <class Result> Result await(QCoro::Task<Result> task)
{
    std::exception_ptr failure;
    std::optional<std::conditional_t<std::is_void_v<Result>, bool, Result>> result;
    const auto run = [&]() -> QCoro::Task<> {
        try {
            if constexpr (std::is_void_v<Result>)
                co_await task;
            else
                result.emplace(co_await task);
        } catch (...) {
            failure = std::current_exception();
        }
    };
    QCoro::waitFor(run());
    if (failure)
        std::rethrow_exception(failure);
    if constexpr (!std::is_void_v<Result>)
        return std::move(*result);
}
