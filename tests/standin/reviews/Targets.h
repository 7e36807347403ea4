#pragma once

#include "standin/tips/Tips.h"
#include "standin/topics/Topics.h"

namespace standin {

/// What comments and reports are about, as moderators get it.
class Targets {
public:
    Targets(const Artworks &artworks, const Topics &topics, const Comments &comments, const Tips &tips)
        : m_artworks(artworks)
        , m_topics(topics)
        , m_comments(comments)
        , m_tips(tips)
    {
    }

    /// Nothing when it is gone.
    QJsonValue find(int type, qint64 id) const;

    static constexpr int comment = 3;
    static constexpr int tip = 6;

private:
    const Artworks &m_artworks;
    const Topics &m_topics;
    const Comments &m_comments;
    const Tips &m_tips;
};

} // namespace standin
