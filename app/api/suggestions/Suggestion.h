#pragma once

#include "api/changes/Mark.h"

/// What others see of whoever made a suggestion.
struct SuggestionAuthor {
    Q_GADGET
    /// May be empty.
    FIELD(QString, nickname)
    FIELD(QString, avatar)
    FIELD(bool, isAnonymous)

    bool operator==(const SuggestionAuthor &) const = default;
};

/// How far the makers of the program have come with a suggestion.
ENUMERATION(SuggestionStatus, open, pending, reviewing, adopted, shipped, rejected, duplicate)
ENUM_CODES(SuggestionStatus, {pending, 0}, {open, 1}, {reviewing, 2}, {adopted, 3}, {shipped, 4}, {rejected, 5},
           {duplicate, 6})

/// What somebody wishes for the program, or finds wrong with it.
struct Suggestion {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, title)
    FIELD(QString, summary)
    /// The whole text, which lists do not have.
    FIELD(std::optional<QString>, content)
    /// The server's number for what it is about.
    FIELD(int, category, 5)
    FIELD(SuggestionStatus, status, SuggestionStatus::pending)
    FIELD(QStringList, images)
    FIELD(SuggestionAuthor, author)
    FIELD(qint64, voteCount)
    FIELD(qint64, commentCount)
    /// By whoever is signed in.
    FIELD(Mark, voted)
    FIELD(bool, isMine)
    FIELD(QString, rejectReason)
    FIELD(QString, createdAt)

    bool operator==(const Suggestion &) const = default;

    void forgetMarks()
    {
        voted = {};
        isMine = false;
    }
};

/// What the makers of the program say to a suggestion.
struct SuggestionReply {
    Q_GADGET
    FIELD(qint64, id)
    FIELD(QString, content)
    FIELD(int, visibility, 1)
    FIELD(QString, image)
    /// May be empty.
    FIELD(QString, adminName)
    FIELD(QString, createdAt)

    bool operator==(const SuggestionReply &) const = default;

    void finishReading(const QJsonObject &json) { adminName = json["admin"]["nickname"].toString(); }
};
