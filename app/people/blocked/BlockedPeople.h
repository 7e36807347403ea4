/*
 * Gives a page the people whom the user has blocked, fetched page by page from the shared People.
 */
#pragma once

#include "api/people/People.h"
#include "people/lists/PeopleList.h"

/// Those whom the user wants to see nothing of.
class BlockedPeople : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *people READ people CONSTANT)

public:
    explicit BlockedPeople(QObject *parent = nullptr)
        : PageObject(parent)
    {
        m_people.showMarked("is_blocked");
    }

    // The list is a member, so the pointer is valid only as long as this object.
    PagedList *people() { return &m_people; }

private:
    PeopleList m_people{[this](int page, int pageSize) { return shared<People>().fetchBlocked(page, pageSize); }, this};
};
