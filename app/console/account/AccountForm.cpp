#include "AccountForm.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "console/changes/SecretSent.h"

QCoro::Task<QVariant> AccountForm::send()
{
    const std::optional<AccountChange> wanted = change();
    if (wanted && m_account)
        co_await m_account->make(*wanted);
    co_return wanted.has_value();
}

AccountChange AccountForm::put(RequestPath path, QJsonObject values, std::function<bool(const AccountDetail &)> isDone)
{
    values["user_uuid"] = m_account->userUuid();
    return {[=, &client = shared<HttpClient>()] { return client.putApi(path, values); }, std::move(isDone)};
}

RoleForm::RoleForm(QObject *parent)
    : AccountForm({choiceValue("role")}, parent)
{
}

void RoleForm::componentComplete()
{
    AccountForm::componentComplete();
    begin({{"role", account()->detail().user->role}});
}

std::optional<AccountChange> RoleForm::change()
{
    if (!isChanged()) // it would take back what a colleague has just given
        return {};
    const int role = value("role").toInt();
    return put(ApiPath::userManageRole, {{"role", role}},
               [=](const AccountDetail &now) { return now.user->role == role; });
}

PasswordForm::PasswordForm(QObject *parent)
    : AccountForm(
        {textValue("new_password", [](const QString &typed) { return typed.isEmpty() ? "adminPasswordMissing" : ""; })},
        parent)
{
}

static QCoro::Task<QJsonObject> sendSecret(HttpClient &client, QJsonObject values)
{
    try {
        const QJsonObject answer = co_await client.putApi(ApiPath::userManageResetPassword, values);
        co_return answer;
    } catch (const ApiException &error) {
        throw withoutWords(error);
    }
}

std::optional<AccountChange> PasswordForm::change()
{
    const QJsonObject values{{"user_uuid", account()->userUuid()}, {"new_password", typed("new_password")}};
    return AccountChange{[=, &client = shared<HttpClient>()] { return sendSecret(client, values); }};
}

GrantForm::GrantForm(QObject *parent)
    : AccountForm({choiceValue("title_id"), textValue("expire_time")}, parent)
{
}

std::optional<AccountChange> GrantForm::change()
{
    const qint64 title = value("title_id").toLongLong();
    const QString end = text("expire_time");
    QJsonObject values{{"title_id", title}};
    if (!end.isEmpty())
        values["expire_time"] = end;
    const auto isGranted = [=](const UserTitleHolding &held) {
        constexpr int day = 10; // the server may write the time in another way
        return held.titleId == title && held.expireTime.value_or("").left(day) == end.left(day);
    };
    return put(ApiPath::titleManageGrant, values,
               [=](const AccountDetail &now) { return std::ranges::any_of(now.titles, isGranted); });
}
