/*
 * Gives a page the user's own shared palettes as a list that asks fetch for one page at a time.
 */
#pragma once

#include "api/palettes/SharedPalette.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"

/// The palettes that the user has shared.
class MySharedPalettes : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *palettes READ palettes CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    PagedList *palettes() { return &m_palettes; }

private:
    [[nodiscard]] QCoro::Task<ListPage<SharedPalette>> fetch(int page, int pageSize);

    // The lambda holds this page, which is sound because the list is its member and ends with it.
    PagedListOf<SharedPalette> m_palettes{[this](int page, int pageSize) { return fetch(page, pageSize); }};
};
