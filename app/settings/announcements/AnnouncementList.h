/*
 * Gives a page the server's announcements as a paged list that fetches its pages through the
 * function held beside it.
 */
#pragma once

#include "api/account/Announcement.h"
#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"

/// All that the makers of the program have announced, the latest first.
class AnnouncementList : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *announcements READ announcements CONSTANT)

public:
    using PageObject::PageObject;

    PagedList *announcements() { return &m_announcements; }

private:
    // The shared client is looked up at each fetch, so this object keeps no reference to it.
    PagedListOf<Announcement> m_announcements{[this](int page, int pageSize) {
        return fetchPage<Announcement>(shared<HttpClient>(), ApiPath::appAnnouncements, page, pageSize);
    }};
};
