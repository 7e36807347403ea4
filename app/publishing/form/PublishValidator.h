#pragma once

#include "patterns/document/PatternDocument.h"

/// What a finding means for the publication: it is mended already, the user has to agree, or it cannot go on.
ENUMERATION(IssueSeverity, autoFix, warning, error)

struct PublishCheckIssue {
    Q_GADGET
    FIELD(IssueSeverity, severity)
    /// The text that tells the user, and the values in it.
    FIELD(QString, textKey)
    FIELD(QJsonObject, values)

    bool operator==(const PublishCheckIssue &) const = default;
};

struct PublishCheckResult {
    QList<PublishCheckIssue> issues;
    /// What can be published: the same document, or a mended one.
    PatternDocument document;

    bool hasErrors() const { return std::ranges::count(issues, IssueSeverity::error, &PublishCheckIssue::severity); }
};

/// Looks for what the community would refuse or nobody would want to see. Reads every cell, so not for the UI thread.
PublishCheckResult validateForPublish(PatternDocument document);
