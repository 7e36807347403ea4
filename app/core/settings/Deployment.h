#pragma once

#include "core/record/Record.h"

/// Where this build finds its server, and whom its users can turn to.
struct Deployment {
    Q_GADGET
    FIELD(QString, serverHost)
    /// Takes the place of the server's and the site's addresses, for instance "http://localhost:8080".
    FIELD(std::optional<QString>, alternativeBaseUrl)
    FIELD(QString, supportEmail)
    FIELD(QString, registrationNumber)
    FIELD(QString, registrationLookupUrl)

    bool operator==(const Deployment &) const = default;
};

/// The one that is built into the program.
Deployment builtInDeployment();
