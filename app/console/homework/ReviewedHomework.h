#pragma once

#include "api/homework/HomeworkSubmission.h"

/// A homework as moderators get it, with what the automatic review has found.
struct ReviewedHomework : HomeworkSubmission {
    Q_GADGET
    FIELD(QString, artworkTitle)
    /// The status as it came: the server may have others.
    FIELD_FROM("status", int, statusCode, 1)
    FIELD(int, reviewStage)
    FIELD(int, aiReviewScore)
    /// These are 1 for yes.
    FIELD(int, aiReviewPhysical)
    FIELD(int, aiReviewMatch)
    FIELD(int, aiReviewReuse)

    bool operator==(const ReviewedHomework &) const = default;
    /// What counts for a decision about it.
    auto judged() const { return std::tie(statusCode, reviewStage, content, images, coverUrl); }
};
