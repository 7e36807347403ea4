#pragma once

#include "api/topics/Topics.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"

/// A topic with a page of its own, and the works that belong to it.
class TopicPage : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 topicId MEMBER m_id)
    /// Undefined while nothing is known of it. Whoever knows it already sets it, and that is shown until the server has
    /// told the rest.
    Q_PROPERTY(QVariant topic READ topic WRITE setTopic NOTIFY changed)
    /// Whether its marks are those of whoever is signed in now. Else a press would take back an earlier like.
    Q_PROPERTY(bool upToDate MEMBER m_isUpToDate NOTIFY changed)
    Q_PROPERTY(bool commentsOpen READ areCommentsOpen NOTIFY changed)
    Q_PROPERTY(PagedList *works READ works CONSTANT)
    Q_PROPERTY(int workCount READ workCount NOTIFY worksChanged)
    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;
    void componentComplete() override { load(); }

    QVariant topic() const { return m_isKnown ? QVariant::fromValue(m_topic) : QVariant(); }
    void setTopic(const QVariant &topic);
    bool areCommentsOpen() const;
    PagedList *works() { return &m_works; }
    int workCount() const { return std::max(m_workTotal, m_works.rowCount()); }

    PageAction *const loading = new PageAction(this, PageAction::ByPage);
    PageAction *const liking = new PageAction(this);
    PageAction *const following = new PageAction(this);

    Q_INVOKABLE void load();
    Q_INVOKABLE void toggleLike();
    Q_INVOKABLE void toggleFollow();

signals:
    void changed();
    void worksChanged();

private:
    /// Leads to an account before, if need be.
    [[nodiscard]] QCoro::Task<> react(const char *reasonKey, LooseTruth Topic::*mark,
                                      QCoro::Task<bool> (Topics::*toggle)(Topic));
    [[nodiscard]] QCoro::Task<ListPage<TopicArtwork>> fetchWorks(int page, int pageSize);

    qint64 m_id = 0;
    Topic m_topic;
    bool m_isKnown = false;
    bool m_isUpToDate = false;
    int m_attempt = 0;
    int m_workTotal = 0;
    PagedListOf<TopicArtwork> m_works{[this](int page, int pageSize) { return fetchWorks(page, pageSize); }, this, 30};
};
