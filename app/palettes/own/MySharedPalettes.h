#pragma once

#include "api/palettes/SharedPalette.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"

/// The palettes that the user has shared.
class MySharedPalettes : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *palettes READ palettes CONSTANT)
    /// For the ids of palettes.
    Q_PROPERTY(PageAction *listing MEMBER listing CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    PagedList *palettes() { return &m_palettes; }
    PageAction *const listing = new PageAction(this);
    Q_INVOKABLE void takeDown(const SharedPalette &palette);
    Q_INVOKABLE void relist(const SharedPalette &palette);

private:
    [[nodiscard]] QCoro::Task<ListPage<SharedPalette>> fetch(int page, int pageSize);

    PagedListOf<SharedPalette> m_palettes{[this](int page, int pageSize) { return fetch(page, pageSize); }};
};
