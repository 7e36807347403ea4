#pragma once

#include "people/lists/PeopleList.h"

/// Who follows a user, and whom he follows.
class FollowLists : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// The number of his homepage; 0 stands for whoever is signed in.
    Q_PROPERTY(qint64 publicId MEMBER m_publicId)
    /// Undefined until the server has told.
    Q_PROPERTY(QVariant person READ person NOTIFY changed)
    Q_PROPERTY(PagedList *followers READ followers CONSTANT)
    Q_PROPERTY(PagedList *followings READ followings CONSTANT)

public:
    using PageObject::PageObject;

    QVariant person() const { return m_person ? QVariant::fromValue(*m_person) : QVariant(); }
    PagedList *followers() { return &m_followers; }
    PagedList *followings() { return &m_followings; }

signals:
    void changed();

private:
    bool isOwn() const;
    /// Needed by both lists, as these go by the uuid.
    [[nodiscard]] QCoro::Task<QString> findUuid();
    [[nodiscard]] QCoro::Task<ListPage<UserSummary>> fetchFollowers(int page, int pageSize);
    [[nodiscard]] QCoro::Task<ListPage<UserSummary>> fetchFollowings(int page, int pageSize);

    qint64 m_publicId = 0;
    std::optional<UserSummary> m_person;
    PeopleList m_followers{[this](int page, int pageSize) { return fetchFollowers(page, pageSize); }, this};
    PeopleList m_followings{[this](int page, int pageSize) { return fetchFollowings(page, pageSize); }, this};
};
