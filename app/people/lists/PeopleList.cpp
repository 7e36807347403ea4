/*
 * Turns each loaded page of people into one whose entries carry a key, and keeps the rows in step
 * with changes told by People. Another user starts the list over.
 */
#include "PeopleList.h"

#include "api/people/People.h"
#include "api/session/AuthNotifier.h"

static QCoro::Task<ListPage<ListedPerson>> withKeys(QCoro::Task<ListPage<UserSummary>> loading)
{
    const ListPage<UserSummary> page = co_await loading;
    ListPage<ListedPerson> people{{}, page.total};
    // Without a uuid, the user name and the nickname make the key, with a line break between.
    for (const UserSummary &person : page.items)
        people.items += {person, person.uuid.isEmpty() ? person.username + '\n' + person.nickname : person.uuid};
    co_return people;
}

PeopleList::PeopleList(Loader loader, PageObject *page)
    : FollowingList([loader](int number, int size) { return withKeys(loader(number, size)); }, page)
{
}

void PeopleList::follow(const PageObject &page)
{
    const People &people = page.shared<People>();
    followMark(people, &UserSummary::uuid);
    // Only the UserSummary part is updated, so the key stays.
    keepUpWith(people, &UserSummary::uuid,
               [](ListedPerson &person, const QJsonObject &values) { updateRecord<UserSummary>(person, values); });
    connect(&page.shared<AuthNotifier>(), &AuthNotifier::userChanged, this, &PeopleList::startOver);
}
