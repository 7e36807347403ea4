/*
 * Stores messages for users and answers the requests to list, count, read and delete them. Other
 * parts of the server bring messages in through tell, and one list holds those of all receivers,
 * so the handlers pick out the ones of the signed-in account. The fields are stored as given, and
 * recordFor completes them when they are sent.
 */
#include "Notifications.h"

#include "standin/server/Pages.h"
#include "standin/server/Records.h"

namespace standin {

Notifications::Notifications(PathServer &server, Accounts &accounts)
    : m_accounts(accounts)
{
    server.answer("GET /api/notification/list", [this](const Request &request) {
        const Account &receiver = m_accounts.of(request);
        QJsonArray records;
        for (const Message &message : std::as_const(messages)) {
            if (message.receiver == receiver.uuid())
                records += recordFor(receiver, message);
        }
        return pageOf(records, request);
    });
    server.answer("GET /api/notification/unread-count", [this](const Request &request) {
        return QJsonObject{{"count", unreadOf(m_accounts.of(request))}};
    });
    server.answer("PUT /api/notification/*/read", [this](const Request &request) {
        find(request).isRead = true;
        return QJsonObject();
    });
    server.answer("PUT /api/notification/read-all", [this](const Request &request) {
        const QString receiver = m_accounts.of(request).uuid();
        // The messages of others keep their state, since or-ing with false changes nothing.
        for (Message &message : messages)
            message.isRead |= message.receiver == receiver;
        return QJsonObject();
    });
    server.answer("DELETE /api/notification/*", [this](const Request &request) {
        // The id is taken once, before the removal begins, as the found message is itself removed.
        messages.removeIf([id = find(request).id](const Message &message) { return message.id == id; });
        return QJsonObject();
    });
}

void Notifications::tell(const QString &receiver, Type type, const QJsonObject &fields, const Account *sender)
{
    // People get no message about their own doings, such as liking their own homework. A null
    // sender skips this check.
    if (sender && sender->uuid() == receiver)
        return;
    messages.prepend({++m_latestId, receiver, sender ? sender->uuid() : QString(), fields});
    // Written after the fields, so it wins over a type among them.
    messages.first().fields["type"] = type;
}

qsizetype Notifications::unreadOf(const Account &account) const
{
    return std::ranges::count_if(messages, [uuid = account.uuid()](const Message &message) {
        return message.receiver == uuid && !message.isRead;
    });
}

QJsonObject Notifications::recordFor(const Account &receiver, const Message &message) const
{
    QJsonObject record = message.fields;
    record["id"] = message.id;
    record["is_read"] = int(message.isRead);
    record["created_at"] = message.time.toString(Qt::ISODateWithMs);
    // Without a known sender the record simply has no such key.
    if (const Account *sender = m_accounts.withUuid(message.sender))
        record["sender"] = partOf(sender->profile, "user_uuid public_id username nickname avatar");
    // These run last, so they see the finished record and may add to it or change it.
    for (const auto &add : details)
        add(receiver, record);
    return record;
}

Notifications::Message &Notifications::find(const Request &request)
{
    const QString receiver = m_accounts.of(request).uuid();
    const auto found = std::ranges::find(messages, request.ids.first().toLongLong(), &Message::id);
    // A message of somebody else gets the same answer as a missing one, so the reply does not
    // reveal that it exists.
    if (found == messages.end() || found->receiver != receiver)
        throw Refusal{404, "no such notification", 404};
    return *found;
}

} // namespace standin
