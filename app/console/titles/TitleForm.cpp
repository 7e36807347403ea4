#include "TitleForm.h"

#include "api/address/ApiPath.h"
#include "api/client/LostAnswer.h"
#include "console/titles/TitleCatalogue.h"

TitleForm::TitleForm(QObject *parent)
    : Form({textValue("title_name", required("adminTitleNameMissing")), choiceValue("title_type", 1),
            choiceValue("rarity", 1), textValue("title_desc"), textValue("title_icon"), textValue("unlock_condition"),
            choiceValue("is_limit", 0), textValue("limit_expire_time"), choiceValue("status", 1),
            numberValue("sort", std::numeric_limits<int>::min(), std::numeric_limits<int>::max())},
           parent)
{
}

void TitleForm::componentComplete()
{
    Form::componentComplete();
    if (m_title.isValid())
        begin(m_title.value<AdminTitle>());
    else
        begin({{"sort", "0"}});
}

QCoro::Task<QVariant> TitleForm::send()
{
    QJsonObject values = m_title.isValid() ? changes() : written();
    if (values.contains("sort"))
        values["sort"] = number("sort").value_or(0);
    if (values.isEmpty())
        co_return false;
    if (m_title.isValid())
        co_await update(values);
    else
        co_await create(values);
    co_return true;
}

QCoro::Task<> TitleForm::update(QJsonObject values)
{
    const QPointer self(this);
    const qint64 id = m_title.value<AdminTitle>().id;
    const auto find = [=, &client = shared<HttpClient>()]() -> QCoro::Task<AdminTitle> {
        const QList<AdminTitle> titles = co_await fetchTitles(client);
        const auto found = std::ranges::find(titles, id, &AdminTitle::id);
        if (found == titles.end())
            throw Failure("the title is gone", "apiNotFound");
        co_return *found;
    };
    if (!values.contains("status")) // which the server always wants, and somebody may have changed
        values["status"] = (co_await find()).status;
    if (self && setOff())
        co_await updateTitle(shared<HttpClient>(), id, values);
}

QCoro::Task<> TitleForm::create(QJsonObject values)
{
    const QPointer self(this);
    HttpClient &client = shared<HttpClient>();
    if (!m_made) {
        const QList<AdminTitle> titles = co_await fetchTitles(client);
        if (!self || !setOff())
            co_return;
        const auto isOurs = [this](const AdminTitle &title) {
            return !m_others.contains(title.id) && title.name == m_sentName;
        };
        const auto found = std::ranges::find_if(titles, isOurs);
        if (!m_sentName.isEmpty() && found != titles.end())
            m_made = found->id;
        for (const AdminTitle &title : titles)
            m_others += title.id;
    }
    if (m_made) {
        co_await updateTitle(client, *m_made, values);
        co_return;
    }
    m_sentName = values["title_name"].toString();
    for (const QString &name : values.keys()) {
        if (values[name].isNull())
            values.remove(name);
    }
    try {
        co_await client.postApi(ApiPath::titleManageCreate, values);
    } catch (const ApiException &error) {
        if (self && !isAnswerLost(error))
            m_sentName.clear(); // one of this name will be that of a colleague
        throw;
    }
}
