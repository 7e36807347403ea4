#pragma once

#include "api/topics/Topics.h"
#include "components/lists/PagedList.h"
#include "components/pages/ShownRecord.h"

/// A topic on its own page, and the works that belong to it.
class ShownTopic : public ShownRecordOf<Topic, Topics> {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(bool commentsOpen READ areCommentsOpen NOTIFY changed)
    Q_PROPERTY(PagedList *works READ works CONSTANT)
    Q_PROPERTY(int workCount READ workCount NOTIFY worksChanged)

public:
    using ShownRecordOf::ShownRecordOf;

    void classBegin() override;

    /// What is known of it stays, and its head tells when that could not be updated.
    Content content() const override { return m_record && !isGone() ? Shown : ShownRecordOf::content(); }
    bool areCommentsOpen() const;
    PagedList *works() { return &m_works; }
    int workCount() const { return std::max(m_workTotal, m_works.rowCount()); }

    PageAction *const liking = new PageAction(this, "topicDetailLikeFailed");
    PageAction *const following = new PageAction(this, "topicDetailFollowFailed");

    Q_INVOKABLE void toggleLike();
    Q_INVOKABLE void toggleFollow();

signals:
    void worksChanged();

protected:
    [[nodiscard]] QCoro::Task<Topic> fetch() override { return shared<Topics>().fetchTopic(id()); }

private:
    [[nodiscard]] QCoro::Task<ListPage<TopicArtwork>> fetchWorks(int page, int pageSize);

    int m_workTotal = 0;
    PagedListOf<TopicArtwork> m_works{[this](int page, int pageSize) { return fetchWorks(page, pageSize); }, this, 30};
};
