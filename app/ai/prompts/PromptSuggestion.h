#pragma once

#include "core/record/Record.h"

/// A description that the server has made from the user's words.
struct PromptSuggestion {
    Q_GADGET
    /// What to ask the AI for.
    FIELD(QString, prompt)
    FIELD(QString, title)
    FIELD(QString, style)
    FIELD(QString, summary)

    bool operator==(const PromptSuggestion &) const = default;
};
