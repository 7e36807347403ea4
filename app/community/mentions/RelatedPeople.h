#pragma once

#include "api/people/UserSummary.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"

/// Who has to do with a work or topic, and so can be mentioned there.
class RelatedPeople : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// The {kind, id} of a CommentTarget.
    Q_PROPERTY(QVariantMap target MEMBER m_target)
    Q_PROPERTY(QString search READ search WRITE setSearch NOTIFY searchChanged)
    Q_PROPERTY(PagedList *people READ people CONSTANT)

public:
    using PageObject::PageObject;

    void classBegin() override;

    QString search() const { return m_search; }
    void setSearch(const QString &search);
    PagedList *people() { return &m_people; }

signals:
    void searchChanged();

private:
    [[nodiscard]] QCoro::Task<QList<UserSummary>> fetch();

    QVariantMap m_target;
    QString m_search;
    PagedListOf<UserSummary, &UserSummary::uuid> m_people{[this] { return fetch(); }, this};
};
