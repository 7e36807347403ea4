#include "sync/random/Step.h"

namespace random_sync {

QString Step::text() const
{
    QString text = QString("%1 %2 %3").arg(computer).arg(nameOf(action)).arg(pick);
    if (lastChange)
        text += QString(", killed after change %1").arg(lastChange);
    for (const Incident &incident : incidents) {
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
    place = chance.below(place);
    for (const auto &[value, weight] : values) {
        if ((place -= weight) < 0)
            return value;
    }
    return values.front().first;
}

static Incident randomIncident(Chance &chance, const Story &story);

static Step randomStep(Chance &chance, const Story &story, bool isWithin)
{
    using enum Action;
    static const std::vector<std::pair<Action, int>> actions{
        {run, 50},          {draw, 34},           {create, 5},         {rename, 6},     {move, 5},
        {remove, 11},        {edit, 4},            {saveEdited, 5},     {addFolder, 3},  {renameFolder, 2},
        {moveFolder, 2},    {removeFolder, 1},    {open, 3},           {pull, 6},       {keepLocal, 6},
        {keepCloud, 5},     {keepBoth, 3},     {revert, 3},          {restoreDeletion, 4}, {deleteCloudCopy, 3}, {restoreFromBin, 4},
        {backUp, 2},        {restore, 3},         {undoRestore, 1},    {signIn, story.accounts > 1 ? 8 : 0},
    };
    Step step;
    step.action = weighted(chance, actions);
    step.computer = chance.below(story.computers);
    step.pick = chance.next();
    if (chance.oneIn(25))
        step.lastChange = 1 + chance.below(12);
    // Most of them wait for a request that does not come.
    for (int count = isWithin ? 0 : chance.below(7) - 1; count > 0; --count)
        step.incidents.push_back(randomIncident(chance, story));
    return step;
}

static Incident randomIncident(Chance &chance, const Story &story)
{
    static const std::vector<std::pair<const char *, int>> paths{
        {"/api/sync/push", 8},      {"/api/sync/delete", 8}, {"/api/sync/folders", 4}, {"/api/sync/manifest", 3},
        {"/api/sync/documents", 3}, {"/files", 2},           {"/api/sync/status", 2},  {"/api/sync/trash/restore", 1},
    };
    Incident incident;
    incident.path = weighted(chance, paths);
    incident.request = 1 + chance.oneIn(4);
    incident.isAfter = chance.oneIn(2);
    if (chance.oneIn(2))
        incident.fault = Fault(1 + chance.below(int(Fault::noList)));
    if (incident.fault == Fault::refusedItem)
        incident.path = chance.oneIn(2) ? "/api/sync/push" : "/api/sync/delete";
    incident.kills = chance.oneIn(10);
    for (int count = chance.oneIn(2) ? 1 + chance.below(3) : 0; count > 0; --count)
        incident.steps.push_back(randomStep(chance, story, true));
    return incident;
}

/// Works that all computers have. Much can only happen then.
static std::vector<Step> sharedWorks(const Story &story)
{
    std::vector<Step> steps;
    for (int i = 0; i < story.computers; ++i)
        steps.push_back({.action = Action::run, .computer = i});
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
    if (!chance.oneIn(4))
        steps = sharedWorks(*this);
    for (int count = 20 + chance.below(30); count > 0; --count)
        steps.push_back(randomStep(chance, *this, false));
}

} // namespace random_sync
