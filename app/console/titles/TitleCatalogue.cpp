/*
 * Lists titles, switches them on or off and deletes them. setEnabled() and remove() only tell
 * change() what to send and how to recognise that it is done. The list is then loaded anew, and if
 * the answer got lost, the title found there decides whether the change has worked.
 */
#include "TitleCatalogue.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"
#include "api/client/LostAnswer.h"
#include "console/changes/ChangeAndLook.h"

QCoro::Task<QList<AdminTitle>> fetchTitles(HttpClient &client, Query query)
{
    return fetchList<AdminTitle>(client, ApiPath::titleManageList, query);
}

QCoro::Task<QJsonObject> updateTitle(HttpClient &client, qint64 id, QJsonObject values)
{
    values["id"] = id;
    return client.putApi(ApiPath::titleManageUpdate, values);
}

QCoro::Task<QList<AdminTitle>> TitleCatalogue::fetch()
{
    // 0 means all types, but it is a real status, so the type is sent from 1 on and the status
    // from 0 on.
    const int type = part().toInt();
    return fetchTitles(shared<HttpClient>(),
                       {{"titleType", type > 0 ? QVariant(type) : QVariant()},
                        {"status", m_status >= 0 ? QVariant(m_status) : QVariant()}});
}

// A title that is no longer listed counts as done, too: with only status 1 wanted, one that was
// just disabled drops out of the list.
void TitleCatalogue::setEnabled(const QVariant &title, bool isEnabled)
{
    const qint64 id = title.value<AdminTitle>().id;
    change(
        id,
        [=, this] {
            return updateTitle(shared<HttpClient>(), id, {{"status", int(isEnabled)}});
        },
        [=](const AdminTitle *now) { return !now || (now->status == 1) == isEnabled; });
}

void TitleCatalogue::remove(const QVariant &title)
{
    const qint64 id = title.value<AdminTitle>().id;
    change(
        id,
        [=, this] {
            return shared<HttpClient>().request("DELETE", buildRequestPath(ApiPath::titleManageDelete, {{"id", id}}));
        },
        [](const AdminTitle *now) { return !now; });
}

QCoro::Task<> TitleCatalogue::lookAgain()
{
    const QPointer self(this);
    co_await m_titles.load();
    if (self && !m_titles.failure().isEmpty())
        m_titles.removeItems([](const AdminTitle &) { return true; }); // what they tell does not hold any more
}

void TitleCatalogue::change(qint64 id, const std::function<QCoro::Task<QJsonObject>()> &send, const IsDone &isDone)
{
    const auto isThere = [=, this](const ApiException &error) {
        // After a failed load the list is empty, and remove() would take that for a deletion, so
        // the failure is checked before the title.
        return isAnswerLost(error) && m_titles.failure().isEmpty() && isDone(m_titles.find(id));
    };
    const auto look = [this] { return lookAgain(); };
    // A change asked for while another one runs is dropped, not queued.
    if (!changing->isRunning())
        changing->runFor(
            id, [=, this] { return changeAndLook(this, send(), look, isThere); },
            [this] { tell("commonActionSuccess"); });
}
