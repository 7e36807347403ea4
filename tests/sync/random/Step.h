#pragma once

#include "core/record/Record.h"

#include <vector>

namespace random_sync {

/// Numbers that depend only on the seed, on every machine.
class Chance {
public:
    explicit Chance(quint64 seed)
        : m_state(seed)
    {
    }
    quint32 next()
    {
        quint64 z = m_state += 0x9E3779B97F4A7C15;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return quint32((z ^ (z >> 31)) >> 32);
    }
    int below(int end) { return int(next() % quint32(end)); }
    bool oneIn(int count) { return below(count) == 0; }

private:
    quint64 m_state;
};

ENUMERATION(Action, create, draw, rename, move, remove, edit, saveEdited, addFolder, renameFolder, moveFolder,
            removeFolder, open, run, pull, keepLocal, keepCloud, keepBoth, revert, restoreDeletion, deleteCloudCopy,
            restoreFromBin, signIn, backUp, restore, undoRestore, look, publish, approve)

/// What happens to one request.
ENUMERATION(Fault, none, lost, late, unanswered, cut, repeated, signedOut, failing, refusedItem, noList)

struct Step;

/// Something that happens at a request of a step.
struct Incident {
    /// The beginning of its path, and which one of those it is. The first is 1.
    const char *path = "";
    int request = 1;
    Fault fault = Fault::none;
    /// The program is killed there.
    bool kills = false;
    /// These come once the server has done what it was asked, and before its answer; else before it does anything.
    bool isAfter = false;
    std::vector<Step> steps;
};

/// What somebody does at a computer. "pick" chooses among what is there.
struct Step {
    Action action = Action::draw;
    int computer = 0;
    quint32 pick = 0;
    /// The program is killed after so many changes of its library, unless this is 0.
    int lastChange = 0;
    std::vector<Incident> incidents;

    QString text() const;
};

/// Who takes part, and what they do.
struct Story {
    quint64 seed = 0;
    int computers = 2;
    int accounts = 1;
    std::vector<Step> steps;

    explicit Story(quint64 seed);
    QString text() const;
};

} // namespace random_sync
