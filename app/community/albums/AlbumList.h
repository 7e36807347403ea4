#pragma once

#include "api/albums/Albums.h"
#include "community/lists/FollowingList.h"

/// Albums for an AlbumGrid. Like an ArtworkList, it shows every change of them.
class AlbumList : public FollowingList<AlbumSummary> {
public:
    using FollowingList::FollowingList;

protected:
    void follow(const PageObject &page) override { follow(page, page.shared<Albums>()); }
    void follow(const PageObject &page, const ServerRecords &records);
};

/// The same for collections.
class CollectionList : public AlbumList {
public:
    using AlbumList::AlbumList;

protected:
    void follow(const PageObject &page) override;
};
