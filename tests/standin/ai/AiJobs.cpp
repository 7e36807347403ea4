/*
 * Plays a picture service whose jobs take time. A submission is checked, drawn at once, paid for
 * and put into jobs; two timers then carry it through advance() to running and to its end. The
 * picture thus exists from the start, but its address is only told once the job has succeeded.
 * Clients follow a job through its record, which can be held back until something changes, and
 * fetch the files by job id. All handlers and timers share jobs, so references into it only last
 * until it is next changed.
 */
#include "AiJobs.h"

#include "core/pictures/PngFile.h"
#include "standin/ai/AiPictures.h"
#include "standin/credits/Credits.h"
#include "standin/server/Pages.h"

#include <QTimer>

namespace standin {

static const Refusal invalid{61001};
static const Refusal tooLarge{61002};

// Indexed by AiJobs::Status, so the order must be that of the enum.
static const QStringList statusWords{"pending", "running", "success", "failed", "timeout", "canceled"};

static QImage readImage(const QJsonValue &base64)
{
    // A missing field becomes empty data, which gives a null image and is refused like any other
    // unreadable picture.
    const QImage image = QImage::fromData(QByteArray::fromBase64(base64.toString().toLatin1()));
    if (image.isNull())
        throw invalid;
    return image;
}

/// Refuses what no model draws.
static QSize sizeIn(const QJsonObject &json, const QString &width, const QString &height, int largest)
{
    const QSize size(json[width].toInt(), json[height].toInt());
    // With a largest side of 200, both 32 and 200 fit, but 33 is odd and 202 too large. A missing
    // side reads as 0 and is refused.
    const auto fits = [&](int side) { return side >= 32 && side <= largest && side % 2 == 0; };
    if (!fits(size.width()) || !fits(size.height()))
        throw invalid;
    return size;
}

// Runs as the draw function of submit(), before anything is booked, so a bad mask or an unknown
// action costs nothing.
static QImage transformed(const QString &action, const QImage &source, const QJsonObject &json)
{
    const QString words = json["description"].toString();
    if (action == "edit")
        return tint(source, words);
    if (action == "inpaint") {
        const QImage mask = readImage(json["maskBase64"]);
        if (mask.size() != source.size())
            throw invalid;
        return repaint(source, mask, words);
    }
    if (action == "remove_background")
        return removeBackground(source);
    if (action == "reduce_colors")
        return reduceColors(source, json["numColors"].toInt());
    if (action == "correct")
        return correct(source);
    throw invalid;
}

AiJobs::AiJobs(PathServer &server, Accounts &accounts)
    : m_server(server)
    , m_accounts(accounts)
{
    answerSubmissions(server);
    answerJobs(server);
    answerFiles(server);
}

void AiJobs::answerSubmissions(PathServer &server)
{
    server.answer("POST /api/voziruro/text-to-pixel", [this](const Request &request) {
        const QJsonObject json = request.json();
        const QSize size = sizeIn(json, "width", "height", 200);
        // Only decoded to refuse an unreadable one; the drawing does not use it.
        if (json.contains("colorImageBase64"))
            readImage(json["colorImageBase64"]);
        // The function may refer to local variables because submit() calls it before returning and
        // does not keep it.
        return submit(request, 1, size, {},
                      [&] { return drawWords(json["description"].toString(), size, !json["noBackground"].toBool()); });
    });
    server.answer("POST /api/voziruro/image-to-pixel", [this](const Request &request) {
        const QJsonObject json = request.json();
        const QSize size = sizeIn(json, "outputWidth", "outputHeight", 200);
        const QImage source = readImage(json["imageBase64"]);
        // This limits the picture sent, not the one asked for: a longer side of 500 passes, 501
        // does not.
        if (std::max(source.width(), source.height()) > 500)
            throw tooLarge;
        // The source is encoded anew, since answerFiles() serves it as PNG whatever format was
        // sent. The other two kinds pass no source and so get no sourceImageUrl.
        return submit(request, 2, size, pngOf(source), [&] { return redraw(source, size); });
    });
    server.answer("POST /api/voziruro/transform", [this](const Request &request) {
        const QJsonObject json = request.json();
        const QSize size = sizeIn(json, "width", "height", 512);
        const QImage source = readImage(json["sourceImageBase64"]);
        if (source.size() != size)
            throw invalid;
        const QString action = json["action"].toString();
        // Counts the area, not the sides: 512 x 128 is just 65536 and passes, 258 x 256 is 66048
        // and does not. The other actions may use the full 512 x 512.
        if ((action == "edit" || action == "inpaint") && size.width() * size.height() > 256 * 256)
            throw tooLarge;
        return submit(request, 3, size, {}, [&] { return transformed(action, source, json); });
    });
}

QJsonObject AiJobs::submit(const Request &request, int kind, QSize size, const QByteArray &source,
                           const std::function<QImage()> &draw)
{
    Account &account = m_accounts.of(request);
    if (activeOf(account) >= mostActive)
        throw Refusal{61013};
    const int side = std::max(size.width(), size.height());
    // The longer side decides: up to 64 costs 3, up to 128 costs 4, anything above 5. So 200 x 100
    // costs 5, or 15 with isPro, where size does not matter.
    const int step = side <= 64 ? 0 : side <= 128 ? 1 : 2;
    const bool isPro = request.json()["isPro"].toBool();
    const int price = isPro ? 15 : 3 + step;
    if (account.credits() < price)
        throw Refusal{61003};

    // Draws while the job is being built. If that throws, nothing has been booked or listed yet,
    // and only a job number is lost. The job takes the present value of end, so changing that
    // member later does not affect it.
    Job job{.id = "vz" + QString::number(++m_latestId),
            .owner = account.uuid(),
            .fields = {{"kind", kind},
                       {"width", size.width()},
                       {"height", size.height()},
                       {"creditsUsed", price},
                       {"isPro", isPro}},
            .source = source,
            .picture = pngOf(draw()),
            .end = end};
    // The job id goes with the booking, and advance() names the same id when it pays back.
    Credits::book(account, -price, CreditKind::gift,
                  QString(kind == 1 ? "voziruro_text_" : "voziruro_image_")
                      + QStringList{"small", "medium", "large"}[step],
                  job.id);
    // Must be listed before a timer fires, as advance() looks it up by id. Timers wait for the
    // event loop even at 0 ms, so the record returned below still says pending.
    jobs.prepend(job);
    QTimer::singleShot(waitingTime, &m_timers, [this, id = job.id] { advance(id, running); });
    // Ids are captured by value because job is gone by then. Without an end the job just vanishes,
    // with no refund, and later requests for it get 61010.
    QTimer::singleShot(waitingTime + runningTime, &m_timers, [this, id = job.id, end = end] {
        if (end)
            advance(id, *end);
        else
            jobs.removeIf([&](const Job &one) { return one.id == id; });
    });
    return recordOf(job);
}

void AiJobs::advance(const QString &id, Status status)
{
    const auto job = std::ranges::find(jobs, id, &Job::id);
    // A status only moves forward, and a finished job stays as it is. Timers may therefore fire
    // harmlessly after a cancellation or a deletion: success does not replace canceled. Going
    // straight from pending to an end is allowed and leaves started null.
    if (job == jobs.end() || job->status >= status || job->status > running)
        return;
    const QDateTime now = QDateTime::currentDateTimeUtc();
    // Read before the status is overwritten. Cancelling is paid back only while the job is
    // pending, whereas failed and timeout are paid back in either case.
    const bool hasBegun = job->status == running;
    (status == running ? job->started : job->finished) = now;
    job->status = status;
    // Whoever cancels too late has paid for nothing.
    if (status > success && !(status == canceled && hasBegun))
        Credits::refund(*m_accounts.withUuid(job->owner), id);
}

qsizetype AiJobs::activeOf(const Account &account) const
{
    return std::ranges::count_if(jobs,
                                 [&](const Job &job) { return job.owner == account.uuid() && job.status <= running; });
}

QJsonObject AiJobs::recordOf(const Job &job) const
{
    QJsonObject record = job.fields;
    record["jobId"] = job.id;
    record["status"] = job.status;
    record["statusText"] = statusWords[job.status];
    record["createdAt"] = job.created.toString(Qt::ISODateWithMs);
    // A time not yet reached is sent as null, so the key is there from the start. The Z is literal
    // text, which holds because advance() stores UTC.
    const auto timeOf = [](const QDateTime &time) {
        return time.isNull() ? QJsonValue() : time.toString("yyyy-MM-dd HH:mm:ss.zzz'Z'");
    };
    record["startedAt"] = timeOf(job.started);
    record["finishedAt"] = timeOf(job.finished);
    // Must match the routes in answerFiles().
    const QString files = m_server.address() + "/files/ai/" + job.id;
    if (!job.source.isEmpty())
        record["sourceImageUrl"] = files + "/source";
    if (job.status == success) {
        record["imageUrl"] = files + "/picture";
        record["imageFormat"] = "png";
    }
    if (job.status == failed) {
        record["errorCode"] = 500;
        record["errorMsg"] = "The model had no idea";
    }
    return record;
}

// The reference points into jobs and ends with the next insertion or removal there. An unknown job
// gives 61010, somebody else's 61011.
AiJobs::Job &AiJobs::findOwn(const Request &request)
{
    const Account &account = m_accounts.of(request);
    const auto job = std::ranges::find(jobs, request.ids.first(), &Job::id);
    if (job == jobs.end())
        throw Refusal{61010};
    if (job->owner != account.uuid())
        throw Refusal{61011};
    return *job;
}

void AiJobs::answerJobs(PathServer &server)
{
    server.answer("GET /api/voziruro/jobs", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        const QString filter = request.query.queryItemValue("status");
        QList<const Job *> found;
        for (const Job &job : std::as_const(jobs)) {
            // Clients filter by three groups: running counts as pending, while timeout and
            // canceled count as failed. Without a status nothing matches, as only "all" lifts the
            // filter.
            const QString group = job.status <= running ? "pending" : job.status == success ? "success" : "failed";
            if (job.owner == account.uuid() && (filter == "all" || filter == group))
                found += &job;
        }
        return pageOf(found, request, [this](const Job *job) { return recordOf(*job); });
    });
    server.answer("GET /api/voziruro/jobs/*", [this](const Request &request) {
        const Job &job = findOwn(request);
        // A pending job counts as changed once it starts after the request came in. One that was
        // already running by then only does so when it is over.
        const bool hasChanged = job.started > request.time || job.status > running;
        // The wait is in milliseconds. Without one it is 0, so the record is returned at once.
        if (holdsAnswers && !hasChanged
            && request.time.msecsTo(QDateTime::currentDateTimeUtc()) < request.number("wait", 0))
            throw NotYet();
        return recordOf(job);
    });
    server.answer("POST /api/voziruro/jobs/*/cancel", [this](const Request &request) {
        const Job &job = findOwn(request);
        if (job.status > running)
            throw Refusal{61012};
        // This changes the status in place and removes nothing, so job is still valid and the
        // record below shows the cancellation.
        advance(job.id, canceled);
        return recordOf(job);
    });
    server.answer("DELETE /api/voziruro/jobs/*", [this](const Request &request) {
        const Job &job = findOwn(request);
        // Kept apart because job refers to an element that the removal destroys. For the same
        // reason the id is copied into the predicate. A job under way stays and is answered with
        // false.
        const bool isOver = job.status > running;
        if (isOver)
            jobs.removeIf([id = job.id](const Job &one) { return one.id == id; });
        return QJsonObject{{"deleted", isOver}};
    });
    server.answer("GET /api/voziruro/quota", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        // The name of the key alternates: requests with an odd serial get "balance", even ones
        // "remaining".
        return QJsonObject{{"role", "normal"},
                           {request.serial % 2 ? "balance" : "remaining", account.credits()},
                           {"activeJobs", activeOf(account)},
                           {"maxActiveJobs", mostActive}};
    });
}

void AiJobs::answerFiles(PathServer &server)
{
    const auto fileOf = [this](const Request &request, QByteArray Job::*file) {
        const auto job = std::ranges::find(jobs, request.ids.first(), &Job::id);
        if (job == jobs.end())
            throw Refusal{404, "no such file", 404};
        return Answer::file(*job.*file, "image/png");
    };
    // Captured by value, since fileOf is local and the handler is called long after this function
    // has returned.
    server.answer("GET /files/ai/*/picture", [=](const Request &request) { return fileOf(request, &Job::picture); });
    server.answer("GET /files/ai/*/source", [=](const Request &request) { return fileOf(request, &Job::source); });
}

} // namespace standin
