#pragma once

#include "core/record/Record.h"

struct ArtworkSummary;

/// What somebody posts about a work.
struct PromoCopy {
    Q_GADGET
    FIELD(QString, title)
    FIELD(QString, body)
    /// Each with its "#".
    FIELD(QString, tags)

    bool operator==(const PromoCopy &) const = default;

    bool isComplete() const { return !title.isEmpty() && !body.isEmpty(); }
};

/// What the model is asked for.
QString promoCopyPrompt(const ArtworkSummary &artwork);
/// Reads what the model has written. Incomplete when it has not kept to the form.
PromoCopy parsePromoCopy(const QString &answer);
/// Says what the work tells by itself.
PromoCopy fallbackPromoCopy(const ArtworkSummary &artwork);
