/*
 * Loads one account together with its policies and carries out what an administrator changes of
 * it: the ban, its titles and its policies. Such a change pairs a request with a test that tells
 * from the loaded detail whether the account is so already. change() runs make() through the page
 * action, make() sends the request, and lookAgain() loads the account anew. m_changes and the page
 * action together decide isBusy(), which keeps a second change from starting meanwhile.
 */
#include "ShownAccount.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "components/layers/Layers.h"
#include "console/changes/ChangeAndLook.h"
#include "console/titles/TitleCatalogue.h"

#include <QScopeGuard>

void ShownAccount::classBegin()
{
    ShownRecordOf::classBegin();
    connect(changing, &PageAction::changed, this, &ShownAccount::changed);
}

QCoro::Task<QList<UserActionPolicy>> ShownAccount::fetchPolicies(HttpClient &client, QString userUuid)
{
    return fetchList<UserActionPolicy>(client, ApiPath::userManageActionPolicies, {{"userUuid", userUuid}});
}

static QCoro::Task<AccountDetail> fetchDetail(HttpClient &client, QString userUuid)
{
    // The client may be destroyed while the answer is on its way, so it is looked at through this
    // pointer before it is used again.
    const QPointer there(&client);
    AccountDetail detail =
        readRecord<AccountDetail>(co_await client.getApi(ApiPath::userManageDetail, {{"userUuid", userUuid}}));
    // Without a user there is nothing to show, and setBanned() reads detail.user without asking
    // whether it is there.
    if (!there || !detail.user)
        throw Failure("no such account", "adminUserNotFound");
    detail.policies = co_await ShownAccount::fetchPolicies(client, userUuid);
    co_return detail;
}

QCoro::Task<AccountDetail> ShownAccount::fetch() { return fetchDetail(shared<HttpClient>(), m_userUuid); }

QCoro::Task<> ShownAccount::make(AccountChange change)
{
    const QPointer self(this);
    // A count rather than a flag, since make() is public and may run more than once at a time. The
    // account is busy until the last one has ended.
    ++m_changes;
    emit changed();
    // Runs on each way out, also when a request throws or the loop below returns early. Otherwise
    // the account would stay busy for good.
    const auto ended = qScopeGuard([self] {
        if (!self)
            return;
        --self->m_changes;
        emit self->changed();
    });
    // Nothing is sent on top of an unknown state. If the fresh detail shows that the change has
    // arrived after all, sending it twice is spared. A failing load leaves make() before anything
    // is sent.
    while (!isUpToDate()) { // an answer was lost, and nobody knows yet what became of the change
        co_await fetchAnew();
        if (!self || change.isDone(detail()))
            co_return;
    }
    co_await changeAndLook(
        this, change.send(), [this] { return lookAgain(); },
        [&](const ApiException &) { // a colleague may have been faster
            return isUpToDate() && change.isDone(detail());
        });
}

QCoro::Task<> ShownAccount::lookAgain()
{
    const QPointer self(this);
    m_isUpToDate = false;
    m_outdated = m_attempt; // what was asked for before may lack the change
    // Kept instead of thrown on, so that a failed reload does not end lookAgain() itself with an
    // exception. The change may well have succeeded.
    std::optional<Failure> failure;
    try {
        co_await fetchAnew();
    } catch (const Failure &error) {
        failure = error;
    }
    if (self && failure)
        loading->runEach([=]() -> QCoro::Task<> {
            // The co_return after it is never reached, but it makes the lambda a coroutine, so the
            // failure ends up in the task instead of leaving the call.
            throw *failure; // which the page shows in the place of the old state
            co_return;
        });
}

void ShownAccount::change(const QVariant &subject, const AccountChange &change)
{
    // A call while something else runs is dropped without a message.
    if (!isBusy())
        changing->runFor(
            subject, [=, this] { return make(change); }, [this] { tell("commonActionSuccess"); });
}

void ShownAccount::setBanned(bool isBanned)
{
    change("ban",
           {[=, this] {
                return shared<HttpClient>().putApi(isBanned ? ApiPath::userManageBan : ApiPath::userManageUnban,
                                                   {{"user_uuid", m_userUuid}});
            },
            [=](const AccountDetail &now) { return now.user->isBanned() == isBanned; }});
}

void ShownAccount::offerTitles()
{
    const auto offer = [this](const QList<AdminTitle> &titles) {
        QVariantList free;
        for (const AdminTitle &title : titles) {
            // Only titles of status 1 that the account does not hold. If 3 and 5 both have status
            // 1 and the account holds 3, only 5 is offered.
            if (title.status == 1 && !std::ranges::count(detail().titles, title.id, &UserTitleHolding::titleId))
                free += QVariant::fromValue(title);
        }
        shared<Layers>().open("Tessellane.Console/GrantTitleDialog",
                              {{"account", QVariant::fromValue(this)}, {"titles", free}});
    };
    // Loading the titles counts as busy too, so no change can begin through change() before the
    // dialog opens.
    if (!isBusy())
        changing->runFor(
            "grant",
            [this] {
                return fetchTitles(shared<HttpClient>(), {{"status", 1}});
            },
            offer);
}

void ShownAccount::revokeTitle(const QVariant &titleId)
{
    // The variant itself remains the subject of the action, while the number goes into the request
    // and the comparison.
    const qint64 id = titleId.toLongLong();
    change(titleId,
           {[=, this] {
                return shared<HttpClient>().putApi(ApiPath::titleManageRevoke,
                                                   {{"user_uuid", m_userUuid}, {"title_id", id}});
            },
            [=](const AccountDetail &now) { return !std::ranges::count(now.titles, id, &UserTitleHolding::titleId); }});
}

void ShownAccount::removePolicy(const QString &actionType)
{
    const Query query{{"userUuid", m_userUuid}, {"actionType", actionType}};
    change(actionType,
           {[=, this] {
                return shared<HttpClient>().request("DELETE",
                                                    buildRequestPath(ApiPath::userManageActionPolicies, query));
            },
            [=](const AccountDetail &now) {
                return !std::ranges::count(now.policies, actionType, &UserActionPolicy::actionType);
            }});
}
