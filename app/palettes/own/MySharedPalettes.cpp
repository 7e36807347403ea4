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

void MySharedPalettes::takeDown(const SharedPalette &palette)
{
    listing->runFor(
        palette.id, [=, this] { return shared<SharedPalettes>().takeDown(palette.id); },
        [=, this] {
            tell("paletteUnshared", {{"name", palette.name}}, {{"tone", "success"}});
        });
}

void MySharedPalettes::relist(const SharedPalette &palette)
{
    listing->runFor(
        palette.id, [=, this] { return shared<SharedPalettes>().relist(palette.id); },
        [=, this](bool isListed) {
            m_palettes.outdate();
            tell(isListed ? "paletteRelisted" : "paletteRelistUnderReview", {{"name", palette.name}},
                 {{"tone", "success"}});
        });
}
