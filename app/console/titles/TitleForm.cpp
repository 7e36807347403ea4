/*
 * Fills and sends the form for a title. Whether m_title is valid decides, here and throughout, if
 * one is changed or a new one made. componentComplete() sets the start values from it, and send()
 * hands either the changes to update() or all that was written to create().
 */
#include "TitleForm.h"

#include "api/address/ApiPath.h"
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
    // A sort that is present but holds no number goes out as 0.
    if (values.contains("sort"))
        values["sort"] = number("sort").value_or(0);
    // With nothing to send there is no request, and false makes thanks() return an empty text.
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
    // The form may be destroyed while find() waits, so the id is copied before and the form is
    // looked at again after.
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

// Names are compared exactly, and all titles that share the name are returned.
static QCoro::Task<QJsonArray> findNamed(HttpClient &client, QJsonValue name)
{
    QJsonArray found;
    for (const AdminTitle &title : co_await fetchTitles(client)) {
        if (title.name == name)
            found += writeRecord(title);
    }
    co_return found;
}

QCoro::Task<> TitleForm::create(QJsonObject values)
{
    HttpClient &client = shared<HttpClient>();
    const auto find = [&client](const QJsonObject &sent) { return findNamed(client, sent["title_name"]); };
    // Copies the values before the nulls are removed below, so a correction still sends the nulls
    // while the creation leaves them out.
    const auto correct = [&client, values](qint64 id) -> QCoro::Task<QJsonObject> {
        co_await updateTitle(client, id, values);
        co_return {{"id", id}};
    };
    for (const QString &name : values.keys()) {
        if (values[name].isNull())
            values.remove(name);
    }
    co_await client.postOnce(ApiPath::titleManageCreate, values, find, {this, correct});
}
