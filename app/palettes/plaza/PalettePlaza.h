#pragma once

#include "api/palettes/SharedPalette.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"

/// The palettes that everybody can see. The server cannot search them, so those that have come are searched here, and
/// more come as long as there is room for them.
class PalettePlaza : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *palettes READ palettes CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    PagedList *palettes() { return &m_palettes; }
    Q_INVOKABLE void search(const QString &text);

private:
    [[nodiscard]] QCoro::Task<ListPage<SharedPalette>> find(int page, int pageSize);
    void take(const QList<SharedPalette> &palettes);

    QString m_searchText;
    QList<SharedPalette> m_known;
    /// Those among them that are searched for.
    QList<SharedPalette> m_found;
    int m_knownPages = 0;
    bool m_areAllKnown = false;
    /// The next list is made from those that are known.
    bool m_keepsKnown = false;
    /// Only the latest search goes on.
    int m_searches = 0;
    PagedListOf<SharedPalette> m_palettes{[this](int page, int pageSize) { return find(page, pageSize); }};
};
