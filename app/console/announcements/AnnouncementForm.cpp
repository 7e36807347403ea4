/*
 * Fills the form from an announcement and saves it, as a new draft or over the present one.
 * catchUp() uploads a changed picture and then looks up how the server has the announcement now;
 * save() decides by the id in m_present whether to create or to update. m_known and m_sent let a
 * later catchUp() recognise a new announcement whose answer got lost, so that it is not made
 * twice.
 */
#include "AnnouncementForm.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "console/announcements/Announcements.h"

static constexpr Endpoint<1> single{"/api/announcement/manage/*"};

AnnouncementForm::AnnouncementForm(QObject *parent)
    : ServiceForm({textValue("title", required("adminAnnouncementTitleRequired")), textValue("content"),
                   choiceValue("image_url"), choiceValue("image_file_record_id"), choiceValue("type", 1),
                   choiceValue("priority", 0)},
                  parent)
{
}

void AnnouncementForm::setAnnouncement(const QVariant &announcement)
{
    // Anything else leaves the form as one for a new announcement.
    if (!announcement.canConvert<AdminAnnouncement>())
        return;
    m_isNew = false;
    beginWith(announcement.value<AdminAnnouncement>());
}

void AnnouncementForm::beginWith(const AdminAnnouncement &announcement)
{
    const auto shown = [](const auto &value) { return value ? QVariant(*value) : QVariant(); };
    m_present = announcement;
    begin({{"title", announcement.title},
           {"content", announcement.content.value_or("")},
           {"image_url", shown(announcement.imageUrl)},
           {"image_file_record_id", shown(announcement.imageFileRecordId)},
           {"type", announcement.type},
           {"priority", announcement.priority}});
}

void AnnouncementForm::showPicture()
{
    const QString address = typed("image_url");
    photos()->show(address.isEmpty() ? QList<PhotoImage>() : QList{PhotoImage{.url = address}});
}

QCoro::Task<> AnnouncementForm::sendPicture()
{
    const QPointer self(this);
    const QList<PhotoImage> sent = co_await photos()->send("announcement_image");
    if (!self)
        co_return;
    // An empty list gives a default picture here, which clears both fields, so the address and the
    // record id cannot belong to different pictures.
    const PhotoImage picture = sent.value(0);
    set("image_url", picture.url.isEmpty() ? QVariant() : picture.url);
    set("image_file_record_id", picture.fileRecordId ? QVariant(*picture.fileRecordId) : QVariant());
}

bool AnnouncementForm::isOurs(const AdminAnnouncement &announcement) const
{
    // If 4 and 7 were there before we sent and 9 has appeared with our title and content, 9 is
    // ours. A 7 with the same text is not, as somebody made it earlier.
    return !m_sent.isEmpty() && !m_known.contains(announcement.id) && announcement.title == m_sent["title"].toString()
        && announcement.content.value_or("") == m_sent["content"].toString();
}

QCoro::Task<> AnnouncementForm::catchUp()
{
    const QPointer self(this);
    const bool hasOtherPicture = photos()->isChanged();
    if (hasOtherPicture)
        co_await sendPicture();
    if (!self)
        co_return;
    const QList<AdminAnnouncement> all = co_await Announcements::fetchAll(shared<HttpClient>());
    if (!self)
        co_return;
    const auto found = std::ranges::find_if(all, [this](const AdminAnnouncement &announcement) {
        // An id of 0 means that the server has not told us of one yet, so what we sent has to
        // identify it.
        return m_present.id ? announcement.id == m_present.id : isOurs(announcement);
    });
    if (found != all.end()) {
        beginWith(*found);
        if (!hasOtherPicture)
            showPicture();
    } else if (m_present.id) {
        throw Failure("The announcement is gone", "adminGoneMeanwhile");
    } else if (m_sent.isEmpty()) {
        // Only before the first sending. Once m_sent is filled, the ids must not grow any more, or
        // an announcement of ours whose answer got lost would count as known.
        for (const AdminAnnouncement &announcement : all)
            m_known += announcement.id;
    }
}

QCoro::Task<> AnnouncementForm::save()
{
    QJsonObject body = written();
    if (m_present.id) {
        co_await shared<HttpClient>().putApi(single.of({m_present.id}), body);
        co_return;
    }
    body["status"] = AdminAnnouncement::draft;
    // Set before the request, since it is needed just when no answer comes.
    m_sent = body;
    const QPointer self(this);
    const QJsonObject made = co_await shared<HttpClient>().postApi(ApiPath::announcementManage, body);
    if (self)
        m_present = readRecord<AdminAnnouncement>(made);
}

QString AnnouncementForm::thanks(const QVariant &) const
{
    // Goes by m_isNew, because save() has given m_present an id by now even when the announcement
    // is new.
    return m_isNew ? "adminAnnouncementCreated" : "adminAnnouncementUpdated";
}
