#include "Announcements.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

static constexpr Endpoint<1> single{"/api/announcement/manage/*"};
static constexpr Endpoint<2> deciding{"/api/announcement/manage/*/*"};

static QCoro::Task<ListPage<AdminAnnouncement>> fetchPart(HttpClient &client, int page, int pageSize)
{
    return fetchPage<AdminAnnouncement>(client, ApiPath::announcementManage, page, pageSize);
}

QCoro::Task<QList<AdminAnnouncement>> Announcements::fetchAll(HttpClient &client)
{
    constexpr int pageSize = 20;
    const QPointer stillThere(&client);
    QList<AdminAnnouncement> all;
    for (int page = 1; stillThere; ++page) {
        const ListPage<AdminAnnouncement> part = co_await fetchPart(client, page, pageSize);
        all += part.items;
        if (part.items.size() < pageSize || all.size() >= part.total.value_or(std::numeric_limits<int>::max()))
            break;
    }
    co_return std::as_const(all);
}

const QList<Decision> &Announcements::decisions() const
{
    static constexpr auto dialog = "Tessellane.Console/AnnouncementDecision";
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
        {.name = "delete",
         .label = "commonDelete",
         .symbol = "delete",
         .look = DecisionLook::severe,
         .done = "adminAnnouncementDeleted",
         .title = "adminAnnouncementDelete",
         .hint = "adminAnnouncementDeleteConfirmBody",
         .dialog = dialog},
    };
    return all;
}

QStringList Announcements::offered(const AdminAnnouncement &announcement) const
{
    switch (announcement.status) {
    case AdminAnnouncement::draft:
    case AdminAnnouncement::takenDown:
        return {"publish", "delete"};
    case AdminAnnouncement::published:
        return {"unpublish", "delete"};
    default: // nobody here knows what that is
        return {"delete"};
    }
}

QCoro::Task<ListPage<AdminAnnouncement>> Announcements::fetch(int page, int pageSize)
{
    return fetchPart(shared<HttpClient>(), page, pageSize);
}

QCoro::Task<std::optional<AdminAnnouncement>> Announcements::fetchNow(AdminAnnouncement announcement)
{
    const QList<AdminAnnouncement> all = co_await fetchAll(shared<HttpClient>());
    const auto found = std::ranges::find(all, announcement.id, &AdminAnnouncement::id);
    co_return found == all.end() ? std::nullopt : std::optional(*found);
}

QCoro::Task<> Announcements::send(AdminAnnouncement announcement, Decision decision, QVariant)
{
    if (decision.name == "delete")
        co_await shared<HttpClient>().deleteApi(single.of({announcement.id}));
    else
        co_await shared<HttpClient>().postApi(deciding.of({announcement.id, decision.path()}));
}
