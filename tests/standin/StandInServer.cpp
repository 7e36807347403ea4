/*
 * Runs a server inside the tests, leads programs to it and fills it with entries that wait for a
 * decision. The data lives in the public feature members, which the path handlers and the methods
 * here share, so what one side adds the other finds at once. A program is led here by a Deployment
 * or by files in its profile, while ask() builds a request itself and hands it straight to
 * answerTo().
 */
#include "StandInServer.h"

#include "core/settings/Preferences.h"
#include "standin/server/Records.h"

#include <QSaveFile>

namespace standin {

StandInServer::StandInServer(quint16 port)
{
    // The features are built before this body runs, so their paths are registered before listening
    // starts. qFatal ends the program, so nobody gets hold of a server that does not listen.
    if (!listen(port))
        qFatal("Port %d is taken", port);
}

Deployment StandInServer::deployment() const
{
    Deployment deployment;
    deployment.alternativeBaseUrl = address();
    return deployment;
}

QDir StandInServer::leadHere(const QDir &profile, const Account *account)
{
    profile.mkpath(".");
    Preferences preferences(profile.filePath("preferences.ini"));
    preferences.store("privacy_consent_accepted_v1", true);
    // signIn() makes no checks and records no login, so even a banned account starts with tokens.
    // Each call makes a new pair and leaves earlier ones valid.
    if (account) {
        // Where earlier versions kept them; the program moves them to its secrets.
        const QJsonObject tokens = accounts.signIn(*account);
        preferences.store("auth_access_token", tokens["accessToken"].toString());
        preferences.store("auth_refresh_token", tokens["refreshToken"].toString());
        preferences.store("auth_user_uuid", account->uuid());
    }
    // QSaveFile puts the file in place only on commit().
    QSaveFile file(profile.filePath("deployment.json"));
    file.open(QIODevice::WriteOnly);
    file.write(QJsonDocument(QJsonObject{{"alternativeBaseUrl", address()}}).toJson());
    file.commit();
    return profile;
}

QJsonObject StandInServer::ask(const Account &account, const QByteArray &method, const QString &path,
                               const QJsonObject &body)
{
    Request request(method, QUrl(path), QJsonDocument(body).toJson());
    request.headers["authorization"] = "Bearer " + accounts.signIn(account)["accessToken"].toString().toUtf8();
    // An answer whose "data" is missing or is no object gives an empty object.
    return QJsonDocument::fromJson(answerTo(request).body)["data"].toObject();
}

void StandInServer::fillQueues(const Account &author, int count)
{
    // A copy, so that it stays as it is while further works are added.
    const Artworks::Work pattern = artworks.add(author, "Heart", {"r.r", "rrr", ".r."}, 4);
    for (int number = 1; number <= count; ++number) {
        const QString name = " " + QString::number(number);
        // With a count of 7, numbers 3 and 6 are strange.
        const bool isStrange = number % 3 == 0; // to the automatic review
        Artworks::Work &waiting = artworks.addAgain(pattern, "Work" + name);
        waiting.summary["status"] = Artworks::reviewing;
        waiting.summary["review_stage"] = Artworks::manualReview;
        if (isStrange)
            waiting.risks = {
                {QJsonObject{{"id", 1}, {"risk_type", "copy"}, {"risk_label", "Copied"}, {"risk_score", 80}}}};

        const qint64 beads = queuePhotos(author, pattern, name, isStrange);
        // The comment hangs on the work from queuePhotos(), and the report below needs the id of
        // the comment, so the order matters.
        Comments::Comment &comment = comments.add(author, beads, "Comment" + name);
        comment.fields["status"] = Comments::reviewing;
        comment.fields["review_stage"] = Comments::manualReview;
        reports.reports += {author.uuid(),
                            {{"target_type", Targets::comment},
                             {"target_id", comment.id},
                             {"reason_type", 1},
                             {"reason_detail", "Report" + name}}};

        topics.add(author, "Topic" + name, "Something new", Topics::reviewing);
        suggestions.add(author, {{"title", "Suggestion" + name}, {"content", "It would help"}, {"category", 1}});
        Palettes::Palette &palette = palettes.add(author, "Palette" + name, {"#B5482A", "#E0A030"});
        palette.reviewStage = Palettes::toReview;
        palette.isShared = false;
    }
}

qint64 StandInServer::queuePhotos(const Account &author, const Artworks::Work &pattern, const QString &name,
                                  bool areStrange)
{
    // One finding serves both the photos of the work and the homework, so the two agree.
    const QJsonObject finding = areStrange
        ? QJsonObject{{"ai_review_status", 2}, {"ai_review_score", 20}, {"ai_review_reason", "No beads to be seen"}}
        : QJsonObject{{"ai_review_status", 1}, {"ai_review_score", 95}};
    const QJsonObject photo{{"url", pattern.summary["preview_url"]}};

    Artworks::Work &work = artworks.addAgain(pattern, "Real beads" + name);
    QJsonObject photos = artworks.photosToReview(QJsonArray{photo, photo});
    change(photos, finding);
    work.summary["real_photos"] = photos;

    QJsonObject fields{{"images", QJsonArray{photo}}, {"content", "Made it" + name}};
    change(fields, finding);
    // Set after submitting, so that the homework waits whatever status submit() gave it.
    homeworks.submit(author, work.id(), fields).submission["status"] = Homeworks::pending;
    return work.id();
}

} // namespace standin
