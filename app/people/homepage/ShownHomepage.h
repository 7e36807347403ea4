/*
 * Supplies the shared base for shown records with what is special to homepages: how one is
 * fetched, by which id changes are matched to it and how they are applied. The base holds the
 * record; this class adds the homework list and the like.
 */
#pragma once

#include "api/people/People.h"
#include "community/homework/HomeworkList.h"
#include "components/pages/ShownRecord.h"

/// The homepage of a user as it is now, whoever changes it.
class ShownHomepage : public ShownRecordOf<UserHomepage, People> {
    Q_OBJECT
    QML_ELEMENT

    /// What he has made after works of others.
    Q_PROPERTY(PagedList *homework READ homework CONSTANT)

public:
    using ShownRecordOf::ShownRecordOf;

    void classBegin() override;

    PagedList *homework() { return &m_homework; }

    Q_INVOKABLE void toggleLike();

protected:
    [[nodiscard]] QCoro::Task<UserHomepage> fetch() override { return shared<People>().fetchHomepage(id()); }
    // Fetching goes by id(), but changes are matched by the user's uuid, which is known only from
    // the record. Before that, an invalid value is returned.
    QVariant idOfChanges() const override { return m_record ? m_record->user.uuid : QVariant(); }
    void update(const QJsonObject &marks) override { m_record->update(marks); }

private:
    [[nodiscard]] QCoro::Task<ListPage<HomeworkSubmission>> fetchHomework(int page, int pageSize);

    PageAction *const m_liking = new PageAction(this);
    HomeworkList m_homework{[this](int page, int pageSize) { return fetchHomework(page, pageSize); }, this, 50};
};
