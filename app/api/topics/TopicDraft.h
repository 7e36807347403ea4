#pragma once

#include "core/record/Record.h"

/// The texts of a topic, as the server proposes them.
struct TopicDraft {
    Q_GADGET
    FIELD(QString, title)
    FIELD(QString, intro)
    FIELD(QString, description)

    bool isEmpty() const { return (title + intro + description).trimmed().isEmpty(); }
};

/// What a draft shall be like.
struct TopicIdea {
    QString text;
    /// The draft that shall get better, and how.
    std::optional<TopicDraft> previous;
    QString feedback;
    /// What the user has written himself, if it shall count.
    QString context;
};
