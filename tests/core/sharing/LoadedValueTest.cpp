#include "core/sharing/LoadedValue.h"

#include <QCoreApplication>
#include <gtest/gtest.h>

TEST(LoadedValue, LoadsOnceWhenItIsStartedOverBeforehand)
{
    int loads = 0;
    LoadedValue value([&]() -> QCoro::Task<int> { co_return ++loads; });
    value.value();
    value.forget(); // such as when a view has only then told what it is about
    value.value();
    QCoreApplication::processEvents();
    EXPECT_EQ(loads, 1);
    EXPECT_EQ(value.value(), 1);
}
