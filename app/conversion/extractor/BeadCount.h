#pragma once

#include <algorithm>
#include <vector>

/// Counts the few kinds of beads in one place. Of equally frequent ones the one that came first leads.
class BeadCount {
public:
    struct Kind {
        int bead;
        int cells;
    };

    void add(int bead)
    {
        const auto found = std::ranges::find(m_kinds, bead, &Kind::bead);
        if (found == m_kinds.end())
            m_kinds.push_back({bead, 1});
        else
            ++found->cells;
    }
    void clear() { m_kinds.clear(); }

    int kinds() const { return int(m_kinds.size()); }
    /// Something must have been counted.
    const Kind &leader() const { return *std::ranges::max_element(m_kinds, {}, &Kind::cells); }

private:
    std::vector<Kind> m_kinds;
};
