#pragma once

#include "api/address/RequestPath.h"
#include "console/decisions/ReviewQueue.h"

/// Photos of real beads, which the automatic review has seen first. Its parts are the codes of their status.
class PhotoQueue : public ReviewQueue {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each page has one of its own")

    /// Only what the automatic review takes for something else.
    Q_PROPERTY(bool suspectOnly MEMBER m_isSuspectOnly NOTIFY narrowed)

public:
    using ReviewQueue::ReviewQueue;

protected:
    /// The codes of the status that they may get.
    static constexpr int accepted = 1;
    static constexpr int refused = 3;

    /// The decisions that lead to another status than this one.
    QStringList offeredFor(int status) const;

    bool showsEveryDecision() const override { return true; }
    bool keepsDecided() const override { return false; }
    /// What the server is asked for: the part that is shown, and of it maybe only what looks suspect.
    Query query() const
    {
        constexpr int suspect = 2;
        return {{"status", part()}, {"aiReviewStatus", m_isSuspectOnly ? QVariant(suspect) : QVariant()}};
    }

private:
    bool m_isSuspectOnly = false;
};
