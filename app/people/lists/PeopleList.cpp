#include "PeopleList.h"

#include "api/people/People.h"
#include "api/session/AuthNotifier.h"

static QCoro::Task<ListPage<ListedPerson>> withKeys(QCoro::Task<ListPage<UserSummary>> loading)
{
    const ListPage<UserSummary> page = co_await loading;
    ListPage<ListedPerson> people{{}, page.total};
    for (const UserSummary &person : page.items)
        people.items += {person, person.uuid.isEmpty() ? person.username + '\n' + person.nickname : person.uuid};
    co_return people;
}

PeopleList::PeopleList(Loader loader, PageObject *page)
    : FollowingList([loader](int number, int size) { return withKeys(loader(number, size)); }, page)
{
}

void PeopleList::showOwn(const QString &key, bool UserSummary::*mark)
{
    m_key = key;
    m_mark = mark;
}

void PeopleList::follow(const PageObject &page)
{
    const People &people = page.shared<People>();
    connect(&people, &People::changed, this, &PeopleList::sortOut); // first, as it needs the rows as they were
    keepUpWith(people, &UserSummary::uuid,
               [](ListedPerson &person, const QJsonObject &values) { updateRecord<UserSummary>(person, values); });
    connect(&page.shared<AuthNotifier>(), &AuthNotifier::userChanged, this, &PeopleList::startOver);
}

void PeopleList::sortOut(const QVariant &uuid, const QJsonObject &values)
{
    if (!m_mark || !values.contains(m_key))
        return;
    if (!values[m_key].toBool()) {
        // Told for the first time, it is only a wish, which may fail. Then the row has to stay.
        removeItems([&](const ListedPerson &person) { return person.uuid == uuid && !(person.*m_mark); });
        return;
    }
    for (int row = 0; row < rowCount(); ++row) {
        if (item(row).uuid == uuid)
            return;
    }
    outdate();
}
