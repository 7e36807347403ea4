/*
 * Lists the people who can be mentioned at a target and loads them again when the search changes,
 * after a delay for typing. fetch() reads the target and the search when it runs, so it takes the
 * latest.
 */
#include "RelatedPeople.h"

#include "api/comments/Comments.h"
#include "api/people/People.h"

void RelatedPeople::classBegin()
{
    PageObject::classBegin();
    m_people.keepUpWith(shared<People>());
}

void RelatedPeople::setSearch(const QString &search)
{
    if (std::exchange(m_search, search) == search)
        return;
    emit searchChanged();
    m_people.refreshAfterTyping(m_search, 250);
}

QCoro::Task<QList<UserSummary>> RelatedPeople::fetch()
{
    return shared<Comments>().fetchRelatedPeople(readRecord<CommentTarget>(QJsonObject::fromVariantMap(m_target)),
                                                 m_search);
}
