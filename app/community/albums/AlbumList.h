#pragma once

#include "api/albums/AlbumSummary.h"
#include "community/lists/FollowingList.h"

/// Albums for an AlbumGrid. Like an ArtworkList, it shows every change of them.
class AlbumList : public FollowingList<AlbumSummary> {
public:
    using FollowingList::FollowingList;

protected:
    void follow(const PageObject &page) override;
};
