#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "community/lists/FollowingList.h"

/// Works for an ArtworkGrid. It shows every change of them, whoever made it, and starts over for another user unless
/// everybody sees the same:
///
///     ArtworkList works{[this](int page, int size) { return shared<Albums>().fetchWorks(m_id, page, size); }, this};
class ArtworkList : public FollowingList<ArtworkSummary> {
public:
    using FollowingList::FollowingList;

    /// How many works the lists of a profile ask for at once.
    static constexpr int profilePageSize = 30;

    /// For one's own works: it then loads anew after each publication.
    void showOwn() { m_isOwn = true; }
    /// For a part of them, such as the private ones: those that do not belong into it any more leave at once.
    void showOwn(std::function<bool(const ArtworkSummary &)> belongs);
    /// For works that everybody sees: whoever signs in to like one goes on where he was.
    void showPublic() { m_isPublic = true; }

protected:
    void follow(const PageObject &page) override;

private:
    bool m_isOwn = false;
    bool m_isPublic = false;
};
