#pragma once

#include "ai/jobs/AiRun.h"

/// A picture from the history of the jobs, on its way to the canvas that it is to be placed on.
class PendingPicture : public QObject {
    Q_OBJECT

public:
    explicit PendingPicture(const AiJobs &jobs)
    {
        connect(&jobs, &AiJobs::userChanged, this, [this] { m_picture.reset(); });
    }

    void set(const AiPicture &picture) { m_picture = picture; }
    /// Whoever takes it places it.
    std::optional<AiPicture> take() { return std::exchange(m_picture, std::nullopt); }

private:
    std::optional<AiPicture> m_picture;
};
