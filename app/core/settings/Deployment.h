#pragma once

#include "core/record/Record.h"

#include <QDir>

/// Where this build finds its server, and whom its users can turn to.
struct Deployment {
    Q_GADGET
    STRICT_FIELDS
    FIELD(QString, serverHost)
    /// Takes the place of the server's and the site's addresses, for instance "http://localhost:8080".
    FIELD(std::optional<QString>, alternativeBaseUrl)
    FIELD(QString, supportEmail)
    FIELD(QString, registrationNumber)
    FIELD(QString, registrationLookupUrl)

    bool operator==(const Deployment &) const = default;
};

/// What is built into the program. A file "deployment.json" in the user's profile can change any of it.
Deployment deploymentFor(const QDir &profile);
