#pragma once

#include "api/account/OwnedTitle.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"

/// The titles that the user owns. One of them can be worn.
class OwnedTitles : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *list READ list CONSTANT)
    Q_PROPERTY(PageAction *changing MEMBER changing CONSTANT)
    /// The id of the title that the user last wanted to wear or take off.
    Q_PROPERTY(QVariant wantedId MEMBER m_wantedId NOTIFY wanted)

public:
    using PageObject::PageObject;

    PagedList *list() { return &m_titles; }

    PageAction *const changing = new PageAction(this, PageAction::ByPage);

    /// Takes off the title that is worn, and wears any other.
    Q_INVOKABLE void toggle(const UserTitle &title);

    Q_INVOKABLE static bool isExpired(const UserTitle &title);
    /// As the language writes a day. Empty when the title stays, or is gone already.
    Q_INVOKABLE QString lastDay(const UserTitle &title) const;

signals:
    void wanted();

private:
    [[nodiscard]] QCoro::Task<ListPage<OwnedTitle>> load() const;

    PagedListOf<OwnedTitle> m_titles{[this](int, int) { return load(); }};
    QVariant m_wantedId;
};
