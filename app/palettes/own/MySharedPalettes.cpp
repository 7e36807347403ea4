/*
 * Fills the paged list from fetchMine, ties it to changes in SharedPalettes, and starts it over on
 * userChanged, as the palettes belong to one user.
 */
#include "MySharedPalettes.h"

#include "api/palettes/SharedPalettes.h"
#include "api/session/AuthNotifier.h"

void MySharedPalettes::classBegin()
{
    PageObject::classBegin();
    m_palettes.keepUpWith(shared<SharedPalettes>());
    connect(&shared<AuthNotifier>(), &AuthNotifier::userChanged, &m_palettes, &PagedList::startOver);
}

QCoro::Task<ListPage<SharedPalette>> MySharedPalettes::fetch(int page, int pageSize)
{
    return shared<SharedPalettes>().fetchMine(page, pageSize);
}
