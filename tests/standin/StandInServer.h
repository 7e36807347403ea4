#pragma once

#include "core/settings/Deployment.h"
#include "standin/accounts/Profiles.h"
#include "standin/ai/AiJobs.h"
#include "standin/ai/AiTexts.h"
#include "standin/albums/Albums.h"
#include "standin/artworks/Feed.h"
#include "standin/cloud/Backups.h"
#include "standin/cloud/Cloud.h"
#include "standin/collections/Collections.h"
#include "standin/coloring/Challenges.h"
#include "standin/comments/Comments.h"
#include "standin/credits/Credits.h"
#include "standin/fonts/Fonts.h"
#include "standin/gallery/MotifAtlas.h"
#include "standin/homework/Homeworks.h"
#include "standin/invitations/Invitations.h"
#include "standin/notifications/Notifications.h"
#include "standin/palettes/Palettes.h"
#include "standin/reports/Reports.h"
#include "standin/rewards/Rewards.h"
#include "standin/start/StartUpData.h"
#include "standin/suggestions/Suggestions.h"
#include "standin/tags/Tags.h"
#include "standin/telemetry/Tracking.h"
#include "standin/tips/Tips.h"
#include "standin/topics/Topics.h"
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

    Accounts accounts{*this};
    Profiles profiles{*this, accounts};
    Notifications notifications{*this, accounts};
    StartUpData startUpData{*this, accounts, notifications};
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
};

} // namespace standin

// What tests speak of.
using standin::Account;
using standin::Answer;
using standin::Disturbance;
using standin::Refusal;
using standin::Request;
using standin::StandInServer;
