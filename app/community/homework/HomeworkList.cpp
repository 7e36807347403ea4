/*
 * Ties the list to the shared homework when its first page loads: what is added, removed or
 * featured, or another user, outdates the whole list, because its members or their order may
 * differ then.
 */
#include "HomeworkList.h"

#include "api/homework/Homeworks.h"
#include "api/session/AuthNotifier.h"

void HomeworkList::follow(const PageObject &page)
{
    const Homeworks &homeworks = page.shared<Homeworks>();
    keepUpWith(homeworks);
    connect(&homeworks, &Homeworks::added, this, &HomeworkList::outdate);
    connect(&homeworks, &Homeworks::removed, this, &HomeworkList::outdate);
    connect(&homeworks, &Homeworks::changed, this, [this](const QVariant &, const QJsonObject &values) {
        if (values.contains("is_featured"))
            outdate(); // these stand first
    });
    connect(&page.shared<AuthNotifier>(), &AuthNotifier::userChanged, this, &HomeworkList::outdate);
}
