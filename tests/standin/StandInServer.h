#pragma once

#include "core/settings/Deployment.h"
#include "standin/accounts/AccountManagement.h"
#include "standin/accounts/Profiles.h"
#include "standin/accounts/Titles.h"
#include "standin/ai/AiJobs.h"
#include "standin/ai/AiTexts.h"
#include "standin/albums/Albums.h"
#include "standin/artworks/ArtworkReviews.h"
#include "standin/artworks/Feed.h"
#include "standin/artworks/PhotoReviews.h"
#include "standin/cloud/Backups.h"
#include "standin/cloud/Cloud.h"
#include "standin/collections/Collections.h"
#include "standin/coloring/Challenges.h"
#include "standin/comments/CommentReviews.h"
#include "standin/credits/CreditManagement.h"
#include "standin/credits/Credits.h"
#include "standin/fonts/Fonts.h"
#include "standin/gallery/MotifAtlas.h"
#include "standin/homework/HomeworkReviews.h"
#include "standin/invitations/Invitations.h"
#include "standin/notifications/Notifications.h"
#include "standin/palettes/PaletteReviews.h"
#include "standin/reports/ReportReviews.h"
#include "standin/rewards/Rewards.h"
#include "standin/settings/Settings.h"
#include "standin/suggestions/SuggestionReviews.h"
#include "standin/tags/Tags.h"
#include "standin/telemetry/Dashboard.h"
#include "standin/tips/Tips.h"
#include "standin/topics/Recommendations.h"
#include "standin/topics/TopicReviews.h"
#include "standin/uploads/Uploads.h"

namespace standin {

/// Stands in for the application server, from memory. A feature adds its paths in a class of its own and a line here.
class StandInServer : public PathServer {
public:
    /// Listens at once, on any free port when none is given.
    explicit StandInServer(quint16 port = 0);

    /// Leads a program here.
    Deployment deployment() const;
    /// Leads a program with this profile here, which starts signed in when an account is given.
    QDir leadHere(const QDir &profile, const Account *account = nullptr);
    /// Does at once what somebody asks for without a program, such as another moderator while a request is on its way.
    /// Gives the data, or throws a Refusal.
    QJsonObject ask(const Account &account, const QByteArray &method, const QString &path,
                    const QJsonObject &body = {});
    /// Gives moderators so many entries of each kind to decide on.
    void fillQueues(const Account &author, int count);

    Accounts accounts{*this};
    Administrators administrators{*this, accounts};
    Profiles profiles{*this, accounts};
    Notifications notifications{*this, accounts};
    Announcements announcements{administrators};
    AppVersions versions{administrators};
    StartUpData startUpData{*this, accounts, notifications, announcements, versions};
    Credits credits{*this, accounts};
    Invitations invitations{*this, accounts};
    Cloud cloud{*this, accounts};
    Backups backups{*this, accounts};
    People people{*this, accounts, notifications};
    Artworks artworks{*this, accounts, people, notifications};
    Feed feed{*this, accounts, people, artworks};
    Albums albums{*this, accounts, artworks};
    Challenges challenges{*this, accounts, artworks};
    Homeworks homeworks{*this, accounts, people, artworks};
    Comments comments{*this, accounts, people, artworks, notifications};
    Topics topics{*this, accounts, people, artworks, comments, notifications};
    Reports reports{*this, accounts};
    Collections collections{*this, accounts, artworks};
    Suggestions suggestions{*this, accounts, notifications};
    Tags tags{*this, artworks};
    Tips tips{*this, accounts, artworks};
    Rewards rewards{*this, accounts, artworks, invitations};
    Fonts fonts{*this};
    Palettes palettes{*this, accounts, people};
    Tracking tracking{*this, accounts};
    Uploads uploads{*this, accounts};
    AiJobs aiJobs{*this, accounts};
    AiTexts aiTexts{*this, accounts};
    MotifAtlas motifAtlas{*this, accounts};

    ArtworkReviews artworkReviews{administrators, artworks};
    PhotoReviews photoReviews{administrators, accounts, artworks};
    HomeworkReviews homeworkReviews{administrators, artworks, homeworks};
    TopicReviews topicReviews{administrators, topics, artworks, notifications};
    Recommendations recommendations{administrators, topics};
    Targets targets{artworks, topics, comments, tips};
    CommentReviews commentReviews{administrators, comments, targets, notifications};
    ReportReviews reportReviews{administrators, accounts, reports, targets};
    SuggestionReviews suggestionReviews{administrators, accounts, suggestions, notifications};
    PaletteReviews paletteReviews{administrators, palettes, notifications};
    Dashboard dashboard{administrators, tracking};
    AccountManagement accountManagement{administrators, accounts, tracking};
    Titles titles{administrators, accounts, notifications};
    CreditManagement creditManagement{administrators, accounts, aiJobs};
    Settings settings{administrators, accounts, startUpData};

private:
    /// Photos of a work and a homework made after it. Gives the work.
    qint64 queuePhotos(const Account &author, const Artworks::Work &pattern, const QString &name, bool areStrange);
};

} // namespace standin

// What tests speak of.
using standin::Account;
using standin::Answer;
using standin::Disturbance;
using standin::Refusal;
using standin::Request;
using standin::StandInServer;
