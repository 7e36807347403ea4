#pragma once

#include "core/record/Record.h"

/// How many suggestions the administrators have to look at.
struct SuggestionSummary {
    Q_GADGET
    FIELD(int, pending)
    FIELD(int, reviewing)
    FIELD(int, monthNew)
    FIELD(int, monthAdopted)

    bool operator==(const SuggestionSummary &) const = default;
};
