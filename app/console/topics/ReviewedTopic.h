/*
 * Adds to a topic the review stage and the mark of being recommended, which moderators need for
 * their decisions.
 */
#pragma once

#include "api/topics/Topic.h"
#include "core/record/SentDay.h"

ENUMERATION(TopicReviewStage, pending, preReview, manualReview, aiReview, completed)
ENUM_CODES(TopicReviewStage, {pending, 0}, {preReview, 1}, {manualReview, 2}, {aiReview, 3}, {completed, 4})

/// A topic as moderators get it.
struct ReviewedTopic : Topic {
    Q_GADGET
    Q_PROPERTY(QString createdOn READ createdOn)
    FIELD(QString, slug)
    FIELD(TopicReviewStage, reviewStage)
    FIELD(LooseTruth, isRecommended)

    QString createdOn() const { return sentDay(createdAt); }

    bool operator==(const ReviewedTopic &) const = default;
    /// What counts for a decision about it.
    auto judged() const
    {
        // Copies the values, so the tuple may outlive the topic. A change of only the slug or the
        // creation time leaves it equal.
        return std::make_tuple(status, reviewStage, isRecommended.isTrue, title, intro, description, coverUrl,
                               examplePicUrls);
    }
};
