/*
 * Makes a whole story out of one seed, and writes stories as text for the report of a failure. The
 * constructor draws the computers and accounts, often puts a common beginning first, and then adds
 * random steps. These can have incidents, which in turn can have steps of their own. All numbers
 * come from one Chance in a fixed order, so one more draw anywhere changes everything after it,
 * and a known seed then tells another story.
 */
#include "sync/random/Step.h"

namespace random_sync {

QString Step::text() const
{
    QString text = QString("%1 %2 %3").arg(computer).arg(nameOf(action)).arg(pick);
    if (lastChange)
        text += QString(", killed after change %1").arg(lastChange);
    for (const Incident &incident : incidents) {
        // An incident reads like "after /files 1: lost, killed", with its own steps indented below
        // it.
        text += QString("\n    %1 %2 %3: %4%5")
                    .arg(incident.isAfter ? "after" : "at", incident.path)
                    .arg(incident.request)
                    .arg(nameOf(incident.fault), incident.kills ? ", killed" : "");
        for (const Step &step : incident.steps)
            text += "\n        " + step.text();
    }
    return text;
}

QString Story::text() const
{
    QString text = QString("seed %1, %2 computers, %3 accounts\n").arg(seed).arg(computers).arg(accounts);
    for (const Step &step : steps)
        text += step.text() + '\n';
    return text;
}

/// One of the values, each as often as its weight says.
template <class Value> static Value weighted(Chance &chance, const std::vector<std::pair<Value, int>> &values)
{
    int place = 0;
    for (const auto &[value, weight] : values)
        place += weight;
    // With weights 40, 30 and 5, a place of 45 passes the first (5 is left) and falls into the
    // second. The weights must add up to more than 0, as below divides by the sum.
    place = chance.below(place);
    for (const auto &[value, weight] : values) {
        if ((place -= weight) < 0)
            return value;
    }
    return values.front().first;
}

using Actions = std::vector<std::pair<Action, int>>;

/// Each story is about something, which happens more often in it.
static Actions randomActions(Chance &chance, int accounts)
{
    using enum Action;
    static const std::vector<Actions> subjects{
        {{run, 40}, {draw, 30}, {create, 5}, {open, 3}, {edit, 4}, {saveEdited, 5}, {rename, 7}, {pull, 5}},
        {{keepLocal, 5}, {keepCloud, 4}, {keepBoth, 3}, {revert, 3}, {look, 4}},
        {{remove, 9}, {restoreDeletion, 4}, {deleteCloudCopy, 4}, {restoreFromBin, 4}},
        {{move, 6}, {addFolder, 4}, {renameFolder, 2}, {moveFolder, 2}, {removeFolder, 1}},
        {{backUp, 2}, {restore, 2}, {undoRestore, 1}},
        {{signIn, 6}},
        {{publish, 4}, {approve, 3}},
    };
    // The first group is everyday work and is not raised, so a story that draws 0 has no special
    // subject. In another group each weight counts four times: publish goes from 4 to 16.
    const int chosen = chance.below(int(subjects.size()));
    Actions actions;
    for (size_t i = 0; i < subjects.size(); ++i) {
        for (const auto &[action, weight] : subjects[i]) {
            // With a single account there is nobody else to sign in as.
            if (action != signIn || accounts > 1)
                actions.emplace_back(action, i > 0 && int(i) == chosen ? 4 * weight : weight);
        }
    }
    return actions;
}

// Steps and incidents make each other. A step within an incident gets no incidents, which ends
// this.
static Incident randomIncident(Chance &chance, const Story &story, const Actions &actions);

// Its count of incidents runs from -1 to 5, so two of seven steps outside an incident have none.
static Step randomStep(Chance &chance, const Story &story, const Actions &actions, bool isWithin)
{
    Step step;
    step.action = weighted(chance, actions);
    step.computer = chance.below(story.computers);
    step.pick = chance.next();
    if (chance.oneIn(25))
        step.lastChange = 1 + chance.below(12);
    // Most of them wait for a request that does not come.
    for (int count = isWithin ? 0 : chance.below(7) - 1; count > 0; --count)
        step.incidents.push_back(randomIncident(chance, story, actions));
    return step;
}

static Incident randomIncident(Chance &chance, const Story &story, const Actions &actions)
{
    static const std::vector<std::pair<const char *, int>> paths{
        {"/api/sync/push", 8},      {"/api/sync/delete", 8}, {"/api/sync/folders", 4}, {"/api/sync/manifest", 3},
        {"/api/sync/documents", 3}, {"/files", 2},           {"/api/sync/status", 2},  {"/api/sync/trash/restore", 1},
    };
    Incident incident;
    incident.path = weighted(chance, paths);
    // oneIn gives 0 or 1, so this is the second such request in one of four cases, else the first.
    incident.request = 1 + chance.oneIn(4);
    incident.isAfter = chance.oneIn(2);
    // Half of the incidents have no fault. The others draw from all but none, which holds only as
    // long as noList is the last in the list.
    if (chance.oneIn(2))
        incident.fault = Fault(1 + chance.below(int(Fault::noList)));
    // This fault is tried only with these two paths, whatever was drawn before.
    if (incident.fault == Fault::refusedItem)
        incident.path = chance.oneIn(2) ? "/api/sync/push" : "/api/sync/delete";
    incident.kills = chance.oneIn(10);
    for (int count = chance.below(5) - 1; count > 0; --count)
        incident.steps.push_back(randomStep(chance, story, actions, true));
    return incident;
}

/// Works that all computers have. Much can only happen then.
static std::vector<Step> sharedWorks(const Story &story)
{
    std::vector<Step> steps;
    for (int i = 0; i < story.computers; ++i)
        steps.push_back({.action = Action::run, .computer = i});
    // These steps name no computer, so the first one does them. Its run sends the works, and the
    // runs below fetch them to the others.
    for (const Action action : {Action::create, Action::create, Action::addFolder, Action::run})
        steps.push_back({.action = action});
    for (int i = 1; i < story.computers; ++i)
        steps.push_back({.action = Action::run, .computer = i});
    return steps;
}

Story::Story(quint64 seed)
    : seed(seed)
{
    Chance chance(seed);
    computers = 2 + chance.oneIn(3);
    accounts = 1 + chance.oneIn(3);
    // Three of four stories begin like this. The number of computers must be drawn before, as
    // sharedWorks reads it.
    if (!chance.oneIn(4))
        steps = sharedWorks(*this);
    const Actions actions = randomActions(chance, accounts);
    // That makes 30 to 59 steps after the common beginning.
    for (int count = 30 + chance.below(30); count > 0; --count)
        steps.push_back(randomStep(chance, *this, actions, false));
}

} // namespace random_sync
