/*
 * Builds the server, the accounts and the desks of a story, plays its steps and lets incidents
 * disturb the requests. The server calls disturb before it handles a request and finishRequest
 * afterwards; both may call perform again, so steps nest and m_running is their stack. A rule that
 * is broken on the way goes into m_broken, which play looks at after each step of the story. When
 * all steps are done, play lets each account come to rest and asks the ledger whether marks are
 * missing.
 */
#include "sync/random/World.h"

namespace random_sync {

World::World(const Story &story)
    : m_story(story)
    , m_chance(story.seed + 1)
{
    for (int i = 0; i < story.accounts; ++i)
        m_accounts += &m_server.accounts.add("user" + QString::number(i), "secret");
    m_server.cloud.mostListed = 2;
    m_server.chance = [this](const Request &request) { return disturb(request); };
    m_server.answered = [this](const Request &request, int status) { finishRequest(request, status); };
    // The exchange refuses a single item for each time that disturb sets the flag; the other items
    // of the same push pass.
    m_server.cloud.refusal = [this](const QString &) {
        return QString(std::exchange(m_refusesItem, false) ? "TOO_LARGE" : "");
    };
    // The vector has its full size before anything refers to a desk. Growing it later would move
    // the desks and break references such as Running::desk.
    m_desks.resize(size_t(story.computers));
    for (Desk &desk : m_desks) {
        // The number is the position in m_desks. It names the folder of the computer, and
        // runningAt finds the sender of a request by it.
        desk.number = int(&desk - m_desks.data());
        desk.user = m_accounts.first();
        start(desk);
    }
}

World::~World() = default;

// Also starts a killed program again: the folder stays the same, so the library survives, while
// the open editor and dialog are lost.
void World::start(Desk &desk)
{
    desk.computer = std::make_unique<Computer>(m_server, m_folder.filePath(QString::number(desk.number)));
    desk.isKilled = false;
    desk.edited.reset();
    desk.shown.reset();
    // Nobody pulls the plug.
    await(desk.database().run([](Connection &connection) { connection.execute("PRAGMA synchronous = OFF"); }));
    if (desk.user)
        desk.computer->signIn(*desk.user);
}

void World::changeUser(Desk &desk, const Account &account)
{
    if (desk.user != &account) {
        // Must come before desk.user changes, because uuid() names the current user. An empty
        // library is not remembered, as there was nothing to decide about.
        if (desk.hasDecided && !works(desk).isEmpty())
            desk.knownUsers += desk.uuid();
        desk.isAtHome = desk.hasDecided = false;
        desk.shown.reset();
        for (const Work &work : works(desk)) // his other computers may have them, too
            m_ledger.noteRestored(work.name);
    }
    desk.user = &account;
    // Both ways must work: signing out first, and signing in over the former user.
    if (m_chance.oneIn(2))
        desk.computer->signOut();
    desk.computer->signIn(account);
}

// A killed desk stays in place until play restarts it. Meanwhile perform skips its steps, disturb
// cuts its requests off and the database refuses to write.
void World::kill(Desk &desk)
{
    if (std::exchange(desk.isKilled, true))
        return;
    // From here on it changes nothing any more. Nobody waits for that: it takes its place behind what goes on.
    const auto end = [](Connection &connection) { connection.execute("PRAGMA query_only = ON"); };
    const auto ending = desk.database().run(end);
}

QString World::play()
{
    for (const Step &step : m_story.steps) {
        perform(step);
        m_server.deliverLate();
        for (const Account *account : m_accounts)
            m_ledger.noteInClouds(m_server.cloud.of(*account));
        for (Desk &desk : m_desks) {
            if (!desk.isKilled)
                continue;
            // Destroyed before start, since make_unique would otherwise open the same folder a
            // second time while the old computer still has it.
            desk.computer.reset();
            start(desk);
        }
        if (!m_broken.isEmpty())
            return m_broken;
    }
    for (const Account *account : m_accounts) {
        if (const QString broken = rest(*account); !broken.isEmpty())
            return broken;
    }
    Marks present;
    Marks inBins;
    for (const Desk &desk : m_desks)
        present += allMarks(works(desk));
    for (const Account *account : m_accounts) {
        // The conditional selects the set that is added to: documents with a deletion date go to
        // inBins, the others to present.
        for (const standin::UserCloud::Document &document : m_server.cloud.of(*account).documents)
            (document.deletedAt ? inBins : present) += m_ledger.version(document.contentHash());
    }
    return m_ledger.missing(present, inBins);
}

void World::perform(const Step &step)
{
    Desk &desk = m_desks[size_t(step.computer)];
    if (desk.isKilled)
        return;
    // The user is noted at the beginning. If a nested step signs somebody else in, checkSender
    // still knows for whom this step began.
    Running running{desk, step, desk.uuid()};
    log += step.text();
    m_running.push_back(&running);
    QObject untilDone;
    int changes = 0;
    // The connection ends with untilDone when the method returns, so the count belongs to this
    // step. It starts at 1 with the first change, so a lastChange of 0 kills nothing.
    QObject::connect(&desk.database(), &Database::changed, &untilDone, [&] {
        if (++changes == step.lastChange)
            kill(desk);
    });
    try {
        // A Failure is an outcome that the story allows. It is caught here so that the pointer to
        // the local running leaves m_running in any such case.
        act(desk, step);
    } catch (const Failure &failure) {
        log += QString("      the user is told: %1").arg(failure.what());
    }
    m_running.pop_back();
}

World::Running *World::runningAt(const Request &request)
{
    const QByteArray name = request.headers["accept-language"];
    // The innermost step comes first: if two steps of the same desk are under way, a request
    // belongs to the later one.
    for (auto running = m_running.rbegin(); running != m_running.rend(); ++running) {
        // Files are asked for without a word about who wants them.
        if (request.path.startsWith("/files") || name == QByteArray::number((*running)->desk.number))
            return *running;
    }
    return nullptr;
}

void World::checkSender(const Running &running, const Request &request)
{
    const QJsonObject body = request.json();
    // Registering a device and sending empty folder lists change nothing in the works or folders,
    // so they may come at any time.
    const bool isChange = request.method == "POST" && request.path != "/api/sync/devices"
        && !(body["folders"].toArray().isEmpty() && body["deleted"].toArray().isEmpty()
             && request.path == "/api/sync/folders");
    if (!isChange || !request.path.startsWith("/api/sync"))
        return;
    try {
        const Account &account = m_server.accounts.of(request);
        if (account.uuid() != running.user)
            m_broken = "a step of one user has changed the cloud of another: " + running.step.text();
        for (const QJsonValue item : body["items"].toArray()) {
            const QString id = item["payload"]["document"]["id"].toString();
            // Only an upload that would bring the work into the cloud for the first time breaks
            // the wish; one that is there already may be updated.
            const bool isInCloud = m_server.cloud.of(account).documents.contains(item["syncId"].toString());
            if (running.desk.keptHere[running.user].contains(id) && !isInCloud)
                m_broken = "he did not want this in his cloud: " + id;
        }
    } catch (const Refusal &) {
        // It will change nothing.
    }
}

void World::happen(Running running, const Incident &incident)
{
    for (const Step &step : incident.steps)
        perform(step);
    if (incident.kills)
        kill(running.desk);
}

Disturbance World::disturb(const Request &request)
{
    Running *running = runningAt(request);
    if (!running)
        return {};
    if (running->desk.isKilled)
        return {.disconnects = true};
    checkSender(*running, request);
    const Incident *incident = nullptr;
    running->requests.resize(running->step.incidents.size());
    for (size_t i = 0; i < running->requests.size(); ++i) {
        const Incident &expected = running->step.incidents[i];
        // The count goes up only for paths that begin as expected. An incident with the request 2
        // strikes at the second such request of its step. If several strike at once, the last one
        // counts.
        if (request.path.startsWith(expected.path) && ++running->requests[i] == expected.request)
            incident = &expected;
    }
    if (!incident)
        return {};
    // Incidents that come after the request wait under its serial until finishRequest. Their
    // fault, however, applies to this request right away.
    if (incident->isAfter)
        m_incidents.insert(request.serial, incident);
    else
        happen(*running, *incident);
    switch (incident->fault) {
    case Fault::none:
        return {};
    case Fault::lost:
        return {.disconnects = true};
    case Fault::late:
        return {.comesLate = true};
    case Fault::unanswered:
        return {.losesAnswer = true};
    case Fault::cut:
        return {.cutsAnswer = true};
    case Fault::repeated:
        return {.repeats = true};
    case Fault::signedOut:
        return {.code = 401, .status = 401};
    case Fault::failing:
        return {.code = 500, .status = 500};
    case Fault::refusedItem:
        // Set after happen, because the requests of its nested steps also end in finishRequest,
        // which clears the flag.
        m_refusesItem = true;
        return {};
    case Fault::noList:
        return {.change = [](QJsonObject &data) {
            for (const char *list : {"documents", "folders", "results", "items"})
                data.remove(list);
        }};
    }
    return {};
}

void World::finishRequest(const Request &request, int status)
{
    m_refusesItem = false;
    if (request.path == "/api/sync/push") {
        // Noted at once, before an incident or the next step can change the clouds again.
        for (const Account *account : m_accounts)
            m_ledger.noteInClouds(m_server.cloud.of(*account));
    }
    log += QString("      %1 %2 %3").arg(status).arg(request.path, QString(request.body.left(200)));
    // take removes the incident, so it happens once, and gives null for a request that has none.
    const Incident *incident = m_incidents.take(request.serial);
    if (Running *running = incident ? runningAt(request) : nullptr)
        happen(*running, *incident);
}

} // namespace random_sync
