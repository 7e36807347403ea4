#pragma once

#include "api/people/UserSummary.h"

/// Whom a homepage is about.
struct HomepageOwner : UserSummary {
    Q_GADGET
    FIELD(std::optional<QString>, bgImage)
    FIELD(std::optional<QString>, signature)
    FIELD(qint64, userLevel, 1)

    bool operator==(const HomepageOwner &) const = default;
};

struct HomepageStats {
    Q_GADGET
    FIELD(qint64, followCount)
    FIELD(qint64, fansCount)
    /// Of his works.
    FIELD(qint64, likeCount)
    FIELD(qint64, favoriteCount)
    FIELD(qint64, workCount)
    FIELD(qint64, profileViewCount)
    FIELD(qint64, profileLikeCount)

    bool operator==(const HomepageStats &) const = default;
};

/// What everybody can see of a user, and what whoever is signed in has to do with him.
struct UserHomepage {
    Q_GADGET
    FIELD(HomepageOwner, user)
    FIELD(HomepageStats, stats)
    /// The page itself, not the works on it.
    FIELD(Mark, isLiked)
    FIELD(bool, isMe)

    bool operator==(const UserHomepage &) const = default;

    /// The marks and the title stand beside the user.
    void finishReading(const QJsonObject &json);
    /// Takes over what has become of the marks, and counts the reader among the fans or not.
    void update(const QJsonObject &marks);
    /// For another reader.
    void forgetMarks() { isLiked = user.isFollowed = user.isBlocked = {}; }
};
