#include "Settings.h"

namespace standin {

static const QString secret = QStringLiteral("jwt_secret");

/// Every value is sent as a text, a switch as "1" or "0".
static QJsonObject recordFor(const Settings::Entry &entry, qsizetype id)
{
    const QJsonValue value = entry.place->value(entry.name);
    QJsonObject record{
        {"id", id},
        {"config_key", entry.key},
        {"config_value", value.isBool() ? QString::number(value.toBool()) : value.toVariant().toString()},
        {"updated_at", entry.time}};
    if (!entry.description.isEmpty())
        record["config_desc"] = entry.description;
    return record;
}

Settings::Settings(Administrators &administrators, Accounts &accounts, StartUpData &startUpData)
    : m_accounts(accounts)
{
    QJsonObject *features = &startUpData.features;
    QJsonObject *publicConfig = &startUpData.publicConfig;
    QJsonObject *info = &startUpData.info;
    entries = {
        {"comment_entry_visible", features, "commentEntryVisible", "Whether there are comments at all"},
        {"comment_require_qualified", features, "commentRequireQualified"},
        {"credits_entry_visible", features, "creditsEntryVisible"},
        {"voziruro_enabled", features, "aiPixelEnabled"},
        {"app_upload_max_size", features, "uploadMaxSize", "In bytes"},
        {"register_email_verify", publicConfig, "registerEmailVerify"},
        {"reset_email_verify", publicConfig, "resetEmailVerify"},
        {"nickname_change_limit", publicConfig, "nicknameChangeLimit"},
        {"avatar_change_limit", publicConfig, "avatarChangeLimit"},
        {"gender_change_limit", publicConfig, "genderChangeLimit"},
        {"app_intro", info, "intro"},
        {"app_contact_email", info, "contactEmail"},
    };
    const QList<std::pair<QString, QString>> own{
        {secret, "4f8a1c0e97d24b35"},
        {"jwt_expire_seconds", "2592000"},
        {"verify_code_expire", "5m"},
        {"artwork_review_enabled", "1"},
        {"comment_review_enabled", "0"},
        {"topic_review_enabled", "1"},
        {"artwork_daily_publish_limit", "0"},
        {"comment_daily_publish_limit", "200"},
        {"exp_daily_limit", "500"},
        {"credits_register_bonus", "120"},
        {"cdn_region", "eu-1"},
    };
    for (const auto &[key, value] : own) {
        values[key] = value;
        entries += Entry{key, &values, key};
    }

    const auto list = [this](const QString &keyword) {
        QJsonArray found;
        for (qsizetype place = 0; place < entries.size(); ++place) {
            const Entry &entry = entries[place];
            if ((entry.key + ' ' + entry.description).contains(keyword, Qt::CaseInsensitive))
                found += recordFor(entry, place + 1);
        }
        return QJsonObject{{"list", found}};
    };
    administrators.answer("GET /api/config/manage", [=](const Request &) { return list({}); });
    administrators.answer("GET /api/config/manage/search", [=](const Request &request) {
        return list(request.query.queryItemValue("keyword", QUrl::FullyDecoded));
    });
    administrators.answer("PUT /api/config/manage", [=, this](const Request &request) {
        for (const QJsonValue item : request.json()["items"].toArray())
            store(item.toObject());
        return list({});
    });
}

void Settings::store(const QJsonObject &item)
{
    const auto entry = std::ranges::find(entries, item["key"].toString(), &Entry::key);
    if (entry == entries.end())
        throw Refusal{400};
    const QJsonValue before = entry->place->value(entry->name);
    const QString value = item["value"].toVariant().toString();
    if (entry->key == secret && before != value)
        m_accounts.expireSessions();
    (*entry->place)[entry->name] = before.isBool() ? QJsonValue(value == "1")
        : before.isDouble()                        ? QJsonValue(value.toLongLong())
                                                   : QJsonValue(value);
    entry->time = QDateTime::currentDateTimeUtc().toString(Qt::ISODateWithMs);
}

} // namespace standin
