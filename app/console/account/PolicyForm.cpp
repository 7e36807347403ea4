#include "PolicyForm.h"

#include "api/address/ApiPath.h"

PolicyForm::PolicyForm(QObject *parent)
    : AccountForm({choiceValue("action_type"), choiceValue("is_allowed", 1), choiceValue("review_exempt", 0),
                   numberValue("daily_limit", 0, std::numeric_limits<int>::max()), textValue("expire_at"),
                   textValue("remark")},
                  parent)
{
}

static UserActionPolicy policyFor(const AccountDetail &account, const QString &actionType)
{
    const auto found = std::ranges::find(account.policies, actionType, &UserActionPolicy::actionType);
    UserActionPolicy policy = found == account.policies.end() ? UserActionPolicy() : *found;
    policy.actionType = actionType;
    policy.isAllowed = policy.isAllowed == 1;
    policy.reviewExempt = policy.reviewExempt == 1;
    return policy;
}

void PolicyForm::chooseAction(const QString &actionType)
{
    set("action_type", actionType);
    begin(policyFor(account()->detail(), actionType));
}

std::optional<AccountChange> PolicyForm::change()
{
    QJsonObject values = written();
    for (const QString name : {"daily_limit", "expire_at", "remark"}) {
        if (values[name].isNull() && !changes().contains(name)) // null is for what was emptied
            values.remove(name);
    }
    const auto wanted = readRecord<UserActionPolicy>(values);
    return put(ApiPath::userManageActionPolicies, values,
               [=](const AccountDetail &now) { return policyFor(now, wanted.actionType) == wanted; });
}
