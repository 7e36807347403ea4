#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "api/homework/HomeworkSubmission.h"
#include "components/pages/PageObject.h"

/// One homework, with what can be done to it.
class ShownHomework : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// Follows every change from then on.
    Q_PROPERTY(HomeworkSubmission homework READ homework WRITE setHomework NOTIFY changed)
    /// How long ago it was handed in.
    Q_PROPERTY(QString age READ age NOTIFY changed)
    /// It has been deleted, maybe elsewhere.
    Q_PROPERTY(bool isGone MEMBER m_isGone NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;

    const HomeworkSubmission &homework() const { return m_homework; }
    void setHomework(const HomeworkSubmission &homework);
    QString age() const;

    Q_INVOKABLE void toggleLike();
    Q_INVOKABLE void toggleFeatured();
    /// Asks before.
    Q_INVOKABLE void remove();
    /// A poster of the work with its photo in place of the pattern.
    Q_INVOKABLE void makePoster(ArtworkSummary artwork) const;

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<> like();
    [[nodiscard]] QCoro::Task<> feature();

    HomeworkSubmission m_homework;
    bool m_isGone = false;
    PageAction *const m_liking = new PageAction(this);
    PageAction *const m_changing = new PageAction(this);
};
