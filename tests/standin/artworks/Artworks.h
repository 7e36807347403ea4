#pragma once

#include "standin/artworks/Project.h"
#include "standin/people/People.h"
#include "standin/reviews/Review.h"

namespace standin {

/// The works that users have published, and who did what with them. Their files lie at addresses of their own.
class Artworks {
public:
    Artworks(PathServer &server, Accounts &accounts, People &people, Notifications &notifications);

    struct Work {
        /// The uuid of the account.
        QString owner;
        /// As the server sends it to everybody. Its "id" names the work.
        QJsonObject summary;
        QByteArray picture;
        QByteArray project;
        /// Where the project lies; here without another one.
        std::optional<QString> projectAddress = {};

        /// All versions but the present one, by their numbers.
        QMap<int, Project> otherVersions = {};
        /// The uuids of users.
        QSet<QString> likes = {};
        QSet<QString> favorites = {};
        QMap<QString, QDateTime> visits = {};
        /// Who has paid for its project.
        QSet<QString> buyers = {};
        Review review = {};
        /// What the automatic review has found.
        QJsonArray risks = {};

        qint64 id() const { return summary["id"].toInteger(); }
        int version() const { return summary["current_version_no"].toInt(); }
    };
    /// The latest first.
    QList<Work> works;
    /// What others count for a work.
    QList<std::function<void(qint64 id, QJsonObject &summary)>> countings;
    /// What others know of a work and of whoever looks at it. The viewer is a uuid, or empty.
    QList<std::function<void(const Work &work, const QString &viewer, QJsonObject &summary)>> marks;
    /// Others see a new work only after so long. Without it, somebody has to approve().
    std::optional<std::chrono::seconds> reviewTime;

    /// Publishes a pattern of these colours, one letter a cell, each drawn as so many cells in both directions.
    Work &add(const Account &owner, const QString &title, const QStringList &rows, int scale = 1);
    /// The same pattern once more, which takes no time to draw.
    Work &addAgain(Work work, const QString &title);
    /// Something to look at for people who try the program.
    void addSamples(const Account &owner);
    void approve(qint64 id);
    /// Photos of the real beads, which a moderator has to see first.
    QJsonObject photosToReview(const QJsonValue &images)
    {
        return {{"id", ++m_latestPhotosId}, {"images", images}, {"status", photosWaiting}};
    }
    /// Gives it another status, and tells its owner.
    void decide(Work &work, const QString &action, int status, Notifications::Type type, const QString &remark = {});

    static constexpr int normal = 1;
    static constexpr int hidden = 2;
    static constexpr int reviewing = 3;
    static constexpr int takenDown = 4;
    /// The same for the photos of the real beads.
    static constexpr int photosAccepted = 1;
    static constexpr int photosWaiting = 2;
    static constexpr int photosRefused = 3;
    /// The stages of a review.
    enum Stage { pending, preReview, manualReview, aiReview, completed };

    /// Refuses when there is no such work, or not for the viewer, who may be nobody. Administrators see all.
    Work &find(const QString &id, const Account *viewer);
    /// Tells somebody of what happened to a work, or its owner.
    void tell(const QString &receiver, qint64 id, Notifications::Type type, QJsonObject fields,
              const Account *sender) const;
    void tell(const Work &work, Notifications::Type type, const QJsonObject &fields, const Account *sender) const
    {
        tell(work.owner, work.id(), type, fields, sender);
    }
    bool isVisible(const Work &work, const Account *viewer) const;
    /// Those of these works that the viewer sees, in their order.
    QList<const Work *> choose(const QList<qint64> &ids, const Account *viewer) const;
    /// What the viewer gets of it in lists.
    QJsonObject summaryFor(const Work &work, const Account *viewer) const;

private:
    void answerLists(PathServer &server);
    void answerOwners(PathServer &server);
    void answerVersions(PathServer &server);
    void answerVisitors(PathServer &server);
    void answerFiles(PathServer &server);

    Work &create(const Account &owner, const QJsonObject &fields, const QJsonObject &project);
    Work &findOwn(const Request &request);
    /// What a request says about a work, but for its project.
    QJsonObject fieldsOf(const Request &request);
    /// Where the project lies, for those who may have it. Everybody pays once.
    QJsonObject sell(const Request &request, const QString &right);
    /// Shows another version at an address of its own, so that nobody sees an old picture from his cache.
    void present(Work &work, int version, const Project &project) const;

    PathServer &m_server;
    Accounts &m_accounts;
    People &m_people;
    Notifications &m_notifications;
    qint64 m_latestId = 5000;
    qint64 m_latestPhotosId = 8000;
};

} // namespace standin
