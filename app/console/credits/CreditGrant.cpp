/*
 * Notes a grant in the preferences before it goes out, and removes the note once the outcome is
 * clear. There is one key for each receiving user, so there is room for one grant each, and kept()
 * has to be looked at before the next one is sent.
 */
#include "CreditGrant.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"
#include "api/client/LostAnswer.h"
#include "core/settings/KeptRecords.h"

static QString keyFor(const QString &userUuid) { return "unanswered_grant_" + userUuid; }

UnansweredGrants::UnansweredGrants(Preferences &preferences, const QString &userUuid)
    : m_preferences(&preferences)
    , m_userUuid(userUuid)
{
}

std::optional<CreditGrant> UnansweredGrants::kept() const
{
    return keptRecord<CreditGrant>(*m_preferences, keyFor(m_userUuid));
}

void UnansweredGrants::forget()
{
    if (m_preferences)
        m_preferences->removeNow(keyFor(m_userUuid));
}

QCoro::Task<QJsonObject> UnansweredGrants::send(UnansweredGrants grants, HttpClient &client, CreditGrant grant)
{
    QJsonObject body{{"user_uuid", grants.m_userUuid}, {"amount", grant.amount}};
    if (!grant.expireAt.isEmpty())
        body["expire_at"] = grant.expireAt;
    if (!grant.remark.isEmpty())
        body["remark"] = grant.remark;
    // This has to come before the request: when storing fails, it throws, and nothing has been
    // sent that nobody would remember.
    grants.m_preferences->storeOrThrow(keyFor(grants.m_userUuid), recordText(grant));
    try {
        const QJsonObject answer = co_await client.postApi(ApiPath::creditManageGrant, body);
        grants.forget();
        co_return answer;
    } catch (const ApiException &error) {
        // Any other ApiException counts as a clear refusal, so the note can go.
        if (!isAnswerLost(error))
            grants.forget();
        throw;
    }
}
