#pragma once

#include "api/people/UserHomepage.h"
#include "community/homework/HomeworkList.h"

/// The homepage of a user as it is now, whoever changes it.
class Homepage : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 publicId MEMBER m_publicId)
    /// A UserHomepage; undefined until the server has told.
    Q_PROPERTY(QVariant shown READ shown NOTIFY changed)
    /// Whether its marks are those of whoever is signed in now. Else a press would take back an earlier like.
    Q_PROPERTY(bool upToDate MEMBER m_isUpToDate NOTIFY changed)
    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)
    /// What he has made after works of others.
    Q_PROPERTY(PagedList *homework READ homework CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;
    void componentComplete() override { load(); }

    QVariant shown() const { return m_shown ? QVariant::fromValue(*m_shown) : QVariant(); }
    PagedList *homework() { return &m_homework; }

    PageAction *const loading = new PageAction(this, PageAction::ByPage);
    Q_INVOKABLE void load();
    Q_INVOKABLE void toggleLike();

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<> like();
    [[nodiscard]] QCoro::Task<ListPage<HomeworkSubmission>> fetchHomework(int page, int pageSize);

    qint64 m_publicId = 0;
    std::optional<UserHomepage> m_shown;
    bool m_isUpToDate = false;
    int m_attempt = 0;
    PageAction *const m_liking = new PageAction(this);
    HomeworkList m_homework{[this](int page, int pageSize) { return fetchHomework(page, pageSize); }, this, 50};
};
