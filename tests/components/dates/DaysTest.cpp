/*
 * Checks on Linux that the day after another starts at its first existing moment when the clocks
 * skip midnight.
 */
#include "support/TestView.h"

#include <QQuickItem>
#include <gtest/gtest.h>

#ifdef Q_OS_LINUX
TEST(Days, BeginLaterWhereTheirMidnightIsLeftOut)
{
    const QByteArray before = qgetenv("TZ");
    qputenv("TZ", "Africa/Cairo"); // where clocks went from 0:00 to 1:00 on this day
    tzset();
    {
        // JavaScript counts months from 0, so 3 is April here too.
        const TestView view("Item { readonly property date day: Days.after(new Date(2024, 3, 25, 18), 1) }");
        EXPECT_EQ(view.root()->property("day").toDateTime(), QDate(2024, 4, 26).startOfDay());
    }
    // The zone holds for the whole process, so later tests need the old one back.
    before.isNull() ? qunsetenv("TZ") : qputenv("TZ", before);
    tzset();
}
#endif
