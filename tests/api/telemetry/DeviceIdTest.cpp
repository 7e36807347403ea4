/*
 * Checks that a device id depends on the machine's values alone, and that it is random, without an
 * underscore, where the first two are empty.
 */
#include "api/telemetry/DeviceId.h"

#include <gtest/gtest.h>

TEST(DeviceId, IsTheSameForTheSameMachineOnly)
{
    const QString id = computeDeviceId({"guid-1", "studio", 8});
    EXPECT_EQ(id, "windows_b7ef887392c97c36b7892661267f6e02aa186908af2d0038c246a6f4f0e95f28");
    EXPECT_NE(computeDeviceId({"guid-2", "studio", 8}), id);

    const QString random = computeDeviceId({"", "", 8});
    EXPECT_FALSE(random.contains('_'));
    EXPECT_NE(computeDeviceId({"", "", 8}), random);
}
