/*
 * Checks which addresses given by others may be followed: public ones and the program's own
 * server, but nothing on the local machine or network.
 */
#include "api/client/HostGuard.h"

#include "core/settings/Deployment.h"

#include <gtest/gtest.h>

TEST(HostGuard, LetsOthersLeadToNoMachineOfTheUsersOwnNetworkButTheServer)
{
    Deployment deployment;
    deployment.serverHost = "beads.example";
    const HostGuard guard(deployment);
    // Each address is paired with whether it is open. The same target can be written in several
    // ways: 2130706433 is 127 × 2^24 + 1, and an IPv4 address can be wrapped in an IPv6 one.
    const std::pair<const char *, bool> cases[] = {
        {"https://api.beads.example/1.png", true},
        {"http://93.184.216.34/1.png", true},
        {"http://198.18.0.7/1.png", true}, // what some proxies make of every name
        {"http://127.0.0.1/1.png", false},
        {"http://2130706433/1.png", false}, // the same one
        {"http://0.0.0.0/1.png", false},
        {"http://10.1.2.3/1.png", false},
        {"http://100.64.0.1/1.png", false},
        {"http://172.31.0.1/1.png", false},
        {"http://192.168.1.1/reboot", false},
        {"http://169.254.1.1/1.png", false},
        {"http://[::1]/1.png", false},
        {"http://[::]/1.png", false},
        {"http://[fd00::1]/1.png", false},
        {"http://[fe80::1]/1.png", false},
        {"http://[::ffff:192.168.1.1]/1.png", false},
        {"file:///etc/passwd", false},
    };
    for (const auto &[address, isOpen] : cases)
        EXPECT_EQ(guard.mayFollow(QUrl(address), QUrl(address)).result(), isOpen) << address;
    // The host is the same and only the encryption differs, so the scheme counts too.
    EXPECT_FALSE(guard.mayFollow(QUrl("https://beads.example"), QUrl("http://beads.example")).result());

    // A private host refused above becomes open once it is the configured server. The ports
    // differ, 8080 against the default 80, so only the host decides.
    deployment.alternativeBaseUrl = "http://192.168.1.1:8080";
    const QUrl own("http://192.168.1.1/1.png");
    EXPECT_TRUE(HostGuard(deployment).mayFollow(own, own).result());
}
