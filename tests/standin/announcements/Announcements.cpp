/*
 * Lets administrators write, change, publish, take down and delete announcements, and gives
 * everybody the published ones. Records are plain JSON objects in one list, which the handlers
 * change in place. Creating, editing and a new status each renew updated_at, and forEverybody
 * picks records by status and gives their keys the names that the program reads.
 */
#include "Announcements.h"

#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

static QString now() { return QDateTime::currentDateTimeUtc().toString(Qt::ISODateWithMs); }

/// What somebody says about an announcement, with its title at least.
static QJsonObject fieldsOf(const Request &request)
{
    // Taking only these fields keeps a request from overwriting the id or the time stamps of the
    // record into which they are merged.
    const QJsonObject fields =
        partOf(request.json(), "title content image_url image_file_record_id type priority status");
    if (fields["title"].toString().isEmpty())
        throw Refusal{400};
    return fields;
}

Announcements::Announcements(Administrators &administrators)
{
    administrators.answer("GET /api/announcement/manage",
                          [this](const Request &request) { return pageOf(announcements, request, std::identity()); });
    administrators.answer("POST /api/announcement/manage", [this](const Request &request) {
        QJsonObject announcement{{"id", ++m_latestId}, {"updated_at", now()}};
        change(announcement, fieldsOf(request));
        announcements.prepend(announcement);
        return announcement;
    });
    administrators.answer("PUT /api/announcement/manage/*", [this](const Request &request) {
        QJsonObject &announcement = find(request);
        change(announcement, fieldsOf(request));
        announcement["updated_at"] = now();
        return announcement;
    });
    const auto answerStatus = [&](const QString &action, int status) {
        // The handler runs after the constructor has returned, so it holds a copy of the status
        // instead of a reference. Publishing again renews published_at, and taking down leaves it
        // as it was.
        administrators.answer("POST /api/announcement/manage/*/" + action, [=, this](const Request &request) {
            QJsonObject &announcement = find(request);
            announcement["status"] = status;
            announcement["updated_at"] = now();
            if (status == published)
                announcement["published_at"] = now();
            return announcement;
        });
    };
    answerStatus("publish", published);
    answerStatus("unpublish", takenDown);
    administrators.answer("DELETE /api/announcement/manage/*", [this](const Request &request) {
        // The copy keeps the value to look for apart from the list that is being changed. Whole
        // objects are compared, and the id in them tells otherwise equal announcements apart.
        announcements.removeOne(QJsonObject(find(request)));
        return QJsonObject();
    });
}

QJsonArray Announcements::forEverybody() const
{
    QJsonArray list;
    for (const QJsonObject &one : announcements) {
        // A key that the record lacks is left out here too, since a QJsonObject drops undefined
        // values.
        if (one["status"] == published)
            list += QJsonObject{{"id", one["id"]},
                                {"title", one["title"]},
                                {"content", one["content"]},
                                {"imageUrl", one["image_url"]},
                                {"type", one["type"]},
                                {"priority", one["priority"]},
                                {"publishedAt", one["published_at"]}};
    }
    return list;
}

QJsonObject &Announcements::find(const Request &request)
{
    return findRecord(announcements, request.ids.first().toLongLong());
}

} // namespace standin
