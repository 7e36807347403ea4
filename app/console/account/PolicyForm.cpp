#include "PolicyForm.h"

#include "api/address/ApiPath.h"
#include "api/client/HttpClient.h"

PolicyForm::PolicyForm(QObject *parent)
    : AccountForm({choiceValue("action_type"), choiceValue("is_allowed", 1), choiceValue("review_exempt", 0),
                   numberValue("daily_limit", 0, std::numeric_limits<int>::max()), textValue("expire_at"),
                   textValue("remark")},
                  parent)
{
}

static UserActionPolicy policyFor(const QList<UserActionPolicy> &policies, const QString &actionType)
{
    const auto found = std::ranges::find(policies, actionType, &UserActionPolicy::actionType);
    UserActionPolicy policy = found == policies.end() ? UserActionPolicy() : *found;
    policy.actionType = actionType;
    policy.isAllowed = policy.isAllowed == 1;
    policy.reviewExempt = policy.reviewExempt == 1;
    return policy;
}

void PolicyForm::chooseAction(const QString &actionType)
{
    set("action_type", actionType);
    begin(policyFor(account()->detail().policies, actionType));
}

std::optional<AccountChange> PolicyForm::change()
{
    const QString actionType = typed("action_type");
    if (!isChanged() && std::ranges::count(account()->detail().policies, actionType, &UserActionPolicy::actionType))
        return {};
    const QPointer self(this);
    return AccountChange{[self] { return save(self); },
                         [=](const AccountDetail &now) {
                             return self
                                 && policyFor(now.policies, actionType) == readRecord<UserActionPolicy>(self->body());
                         }};
}

QJsonObject PolicyForm::body() const
{
    QJsonObject values = written();
    for (const QString name : {"daily_limit", "expire_at", "remark"}) {
        if (values[name].isNull() && !changes().contains(name)) // null is for what was emptied
            values.remove(name);
    }
    return values;
}

QCoro::Task<QJsonObject> PolicyForm::save(QPointer<PolicyForm> form)
{
    const Failure notSent("the form has closed", "adminNotSent");
    if (!form || !form->account())
        throw notSent;
    const QString userUuid = form->account()->userUuid();
    HttpClient &client = form->shared<HttpClient>();
    const QList<UserActionPolicy> now = co_await ShownAccount::fetchPolicies(client, userUuid);
    if (!form || !form->setOff())
        throw notSent;
    form->begin(policyFor(now, form->typed("action_type")));
    QJsonObject body = form->body();
    body["user_uuid"] = userUuid;
    co_return co_await client.putApi(ApiPath::userManageActionPolicies, body);
}
