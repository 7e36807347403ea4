#pragma once

#include "console/announcements/AdminAnnouncement.h"
#include "console/decisions/ReviewQueueOf.h"

/// What operators tell everybody, and what they have not published yet. An AnnouncementForm writes it.
class Announcements : public ReviewQueueOf<AdminAnnouncement> {
    Q_OBJECT
    QML_ELEMENT

public:
    using ReviewQueueOf::ReviewQueueOf;
    void classBegin() override;

    /// All that are there now, however many pages they fill.
    [[nodiscard]] static QCoro::Task<QList<AdminAnnouncement>> fetchAll(HttpClient &client);

protected:
    const QList<Decision> &decisions() const override;
    QStringList offered(const AdminAnnouncement &announcement) const override;
    bool keepsDecided() const override { return true; }
    bool keepsAfter(const Decision &decision) const override { return decision.name != "delete"; }

    QCoro::Task<ListPage<AdminAnnouncement>> fetch(int page, int pageSize) override;
    QCoro::Task<std::optional<AdminAnnouncement>> fetchNow(AdminAnnouncement announcement) override;
    QCoro::Task<> send(AdminAnnouncement announcement, Decision decision, QVariant answer) override;
};
