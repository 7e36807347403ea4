/*
 * Lists the announcements for operators and carries out their decisions: publishing, taking down
 * and deleting. decisions() describes each of them, offered() picks by status those that make
 * sense, and send() turns the chosen one into a request. fetch() gets a single page for the list,
 * while fetchAll() goes through the pages for callers that need every announcement.
 */
#include "Announcements.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "console/list/FetchMatching.h"

static constexpr Endpoint<1> single{"/api/announcement/manage/*"};
static constexpr Endpoint<2> deciding{"/api/announcement/manage/*/*"};

static QCoro::Task<ListPage<AdminAnnouncement>> fetchPart(HttpClient &client, int page, int pageSize)
{
    return fetchPage<AdminAnnouncement>(client, ApiPath::announcementManage, page, pageSize);
}

QCoro::Task<QList<AdminAnnouncement>> Announcements::fetchAll(HttpClient &client)
{
    // The test accepts each announcement, so this only joins the pages into one list.
    const ListPage<AdminAnnouncement> all = co_await fetchMatching<AdminAnnouncement>(
        [&client](int page) { return fetchPart(client, page, PagedList::usualPageSize); },
        [](const AdminAnnouncement &) { return true; });
    co_return all.items;
}

void Announcements::classBegin()
{
    ReviewQueueOf::classBegin();
    // Comes after the base class has begun, and gives the list the same page size that fetchAll()
    // uses.
    m_entries.setPageSize(PagedList::usualPageSize);
}

const QList<Decision> &Announcements::decisions() const
{
    static constexpr auto dialog = "Tessellane.Console/AnnouncementDecision";
    // The names must agree with those that offered() returns, and "delete" also with the
    // comparisons in send() and keepsAfter(). The statuses are those that an announcement has
    // after the decision.
    static const QList<Decision> all{
        {.name = "publish",
         .label = "adminPublish",
         .symbol = "publish",
         .look = DecisionLook::main,
         .statuses = {AdminAnnouncement::published},
         .done = "adminAnnouncementPublished",
         .title = "adminAnnouncementPublish",
         .hint = "adminAnnouncementPublishConfirm",
         .dialog = dialog},
        {.name = "unpublish",
         .label = "adminTakeDown",
         .symbol = "archive",
         .statuses = {AdminAnnouncement::takenDown},
         .done = "adminAnnouncementTakenDown",
         .title = "adminAnnouncementTakeDown",
         .hint = "adminAnnouncementTakeDownConfirm",
         .dialog = dialog},
        deleting({.name = "delete",
                  .done = "adminAnnouncementDeleted",
                  .title = "adminAnnouncementDelete",
                  .hint = "adminAnnouncementDeleteConfirmBody",
                  .dialog = dialog}),
    };
    return all;
}

QStringList Announcements::offered(const AdminAnnouncement &announcement) const
{
    switch (announcement.status) {
    // One that was taken down can be published again, just like a draft.
    case AdminAnnouncement::draft:
    case AdminAnnouncement::takenDown:
        return {"publish", "delete"};
    case AdminAnnouncement::published:
        return {"unpublish", "delete"};
    default: // nobody here knows what that is
        // Neither publishing nor taking down is offered for an unknown status, but it can still be
        // removed.
        return {"delete"};
    }
}

QCoro::Task<ListPage<AdminAnnouncement>> Announcements::fetch(int page, int pageSize)
{
    return fetchPart(shared<HttpClient>(), page, pageSize);
}

QCoro::Task<std::optional<AdminAnnouncement>> Announcements::fetchNow(AdminAnnouncement announcement)
{
    return findInQueue(announcement);
}

QCoro::Task<> Announcements::send(AdminAnnouncement announcement, Decision decision, QVariant)
{
    // Deleting has no path of its own: it is a DELETE to the address of the announcement. The
    // others are a POST to that address with the path of the decision behind it, so for id 7 it
    // begins with /api/announcement/manage/7/.
    if (decision.name == "delete")
        co_await shared<HttpClient>().deleteApi(single.of({announcement.id}));
    else
        co_await shared<HttpClient>().postApi(deciding.of({announcement.id, decision.path()}));
}
