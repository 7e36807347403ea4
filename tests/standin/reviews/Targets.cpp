/*
 * Turns a type and an id into a short description of the work, topic, comment or tip that is
 * meant. It searches the live lists on each call, so later changes to a title show.
 */
#include "Targets.h"

namespace standin {

// An unknown type and an unknown id both give null, which callers can test with isNull().
QJsonValue Targets::find(int type, qint64 id) const
{
    if (type == Comments::ofArtwork) {
        const auto work = std::ranges::find(m_artworks.works, id, &Artworks::Work::id);
        if (work != m_artworks.works.end())
            return QJsonObject{{"id", id}, {"title", work->summary["title"]}};
    } else if (type == Comments::ofTopic) {
        const auto topic = std::ranges::find(m_topics.topics, id, &Topics::Topic::id);
        if (topic != m_topics.topics.end())
            return QJsonObject{{"id", id}, {"title", topic->fields["title"]}};
    } else if (type == comment) {
        const auto found = std::ranges::find(m_comments.comments, id, &Comments::Comment::id);
        // The text of a comment serves as its title, and the parent tells where it was written.
        if (found != m_comments.comments.end())
            return QJsonObject{{"id", id},
                               {"title", found->fields["content"]},
                               {"parent_target_type", found->target.first},
                               {"parent_target_id", found->target.second}};
    } else if (type == tip && id > 0 && id <= m_tips.tips.size()) {
        // Ids count from the oldest: of five tips, id 5 is at place 0 and id 1 at place 4.
        const Tips::Tip &found = m_tips.tips[m_tips.tips.size() - id]; // the latest comes first
        return QJsonObject{{"id", id},
                           {"title", found.message},
                           {"parent_target_type", Comments::ofArtwork},
                           {"parent_target_id", found.artworkId}};
    }
    return {};
}

} // namespace standin
