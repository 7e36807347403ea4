#pragma once

#include "api/topics/Topic.h"
#include "community/lists/FollowingList.h"
#include "components/pages/PersonalObject.h"

/// Topics for a TopicCard each. It shows every change of them, whoever made it.
class TopicRows : public FollowingList<Topic> {
public:
    using FollowingList::FollowingList;

protected:
    void follow(const PageObject &page) override;
};

/// Topics that the user looks through, by a word if he wants.
class TopicSearch : public PersonalObject {
    Q_OBJECT
    QML_ELEMENT

    /// Those that he follows, instead of the recommended ones.
    Q_PROPERTY(bool onlyFollowed MEMBER m_onlyFollowed NOTIFY changed)
    Q_PROPERTY(QString keyword READ keyword WRITE setKeyword NOTIFY changed)
    Q_PROPERTY(PagedList *topics READ topics CONSTANT)

public:
    using PersonalObject::PersonalObject;

    const QString &keyword() const { return m_keyword; }
    void setKeyword(const QString &keyword);
    PagedList *topics() { return &m_topics; }

signals:
    void changed();

protected:
    void forgetUser() override { setKeyword({}); }

private:
    [[nodiscard]] QCoro::Task<ListPage<Topic>> fetch(int page, int pageSize);

    bool m_onlyFollowed = false;
    QString m_keyword;
    TopicRows m_topics{[this](int page, int pageSize) { return fetch(page, pageSize); }, this};
};
