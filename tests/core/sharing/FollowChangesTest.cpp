/*
 * Checks that followChanges runs one load at a time and folds the changes that arrive meanwhile
 * into a single further load, also after a failure, until its owner is destroyed.
 */
#include "core/sharing/LoadedValue.h"

#include <QCoreApplication>
#include <QCoro/QCoroFuture>
#include <QPromise>
#include <gtest/gtest.h>

TEST(FollowChanges, LoadsOnceAtATimeAndOnceMoreForAllThatCameMeanwhile)
{
    QList<std::shared_ptr<QPromise<void>>> loads;
    const auto load = [&]() -> QCoro::Task<> {
        loads += std::make_shared<QPromise<void>>();
        loads.last()->start();
        co_await loads.last()->future();
    };
    const auto finish = [&](qsizetype number) {
        // The waiting coroutine resumes through the event loop, so events have to be processed
        // before the loads are counted.
        loads[number]->finish();
        QCoreApplication::processEvents();
    };
    LoadedValue subject([]() -> QCoro::Task<int> { co_return 1; });
    const auto change = [&] { subject.forget(); };
    auto owner = std::make_unique<QObject>();
    followChanges(subject, owner.get(), load);

    for (int i = 0; i < 5; ++i)
        change();
    EXPECT_EQ(loads.size(), 1);
    finish(0);
    EXPECT_EQ(loads.size(), 2);
    finish(1);
    EXPECT_EQ(loads.size(), 2);

    // The first change starts load 2, the second arrives during it and must lead to load 3
    // although load 2 throws.
    change();
    change();
    loads[2]->setException(std::make_exception_ptr(std::runtime_error("locked")));
    finish(2);
    EXPECT_EQ(loads.size(), 4) << "a failure lost the later change";

    change();
    owner.reset();
    finish(3);
    EXPECT_EQ(loads.size(), 4) << "nobody follows any more";
}
