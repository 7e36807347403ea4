#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "api/homework/Homeworks.h"
#include "components/pages/ShownRecord.h"

/// One homework, with what can be done to it.
class ShownHomework : public ShownRecordOf<HomeworkSubmission, Homeworks> {
    Q_OBJECT
    QML_ELEMENT

    /// How long ago it was handed in.
    Q_PROPERTY(QString age READ age NOTIFY changed)

public:
    using ShownRecordOf::ShownRecordOf;

    /// All that there is to know stands in the list that it comes from.
    void componentComplete() override;

    QString age() const;

    Q_INVOKABLE void toggleLike();
    Q_INVOKABLE void toggleFeatured();
    /// Asks before.
    Q_INVOKABLE void remove();
    /// A poster of the work with its photo in place of the pattern.
    Q_INVOKABLE void makePoster(ArtworkSummary artwork) const;

protected:
    [[nodiscard]] QCoro::Task<HomeworkSubmission> fetch() override { co_return std::as_const(*m_record); }
    QVariant idOfChanges() const override { return m_record ? m_record->id : 0; }

private:
    [[nodiscard]] QCoro::Task<> feature();

    PageAction *const m_liking = new PageAction(this);
    PageAction *const m_featuring = new PageAction(this);
    PageAction *const m_removing = new PageAction(this, "homeworkDeleteFailed");
};
