#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "tasks/requirement/Requirement.h"

/// Which colours the user wants to see.
ENUMERATION(RequirementFilter, all, shortage, enough, completed)

/// A colour as the list shows it.
struct ShownRequirementRow {
    Q_GADGET
    FIELD(QString, id)
    FIELD(RequirementRow, row)
    FIELD(QString, statusTextKey)
    /// Whether one can see what each task adds to it.
    FIELD(bool, hasShares)
    /// Above the first colour of a brand, if there are several brands.
    FIELD(QString, brand)
    FIELD(int, colorsOfBrand)
    FIELD(qint64, beadsOfBrand)

    bool operator==(const ShownRequirementRow &) const = default;
};

/// The colours that some tasks need, and the ways to take them along.
class RequirementColors : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Requirement requirement READ requirement WRITE setRequirement NOTIFY requirementChanged)
    Q_PROPERTY(QString filter READ filter WRITE setFilter NOTIFY filterChanged)
    Q_PROPERTY(QString search MEMBER m_search NOTIFY searchChanged)
    Q_PROPERTY(PagedList *rows READ rows CONSTANT)
    /// How many colours each filter would show, by its name.
    Q_PROPERTY(QVariantMap counts READ counts NOTIFY requirementChanged)
    /// The ids of the rows that show what each task adds.
    Q_PROPERTY(QStringList expanded MEMBER m_expanded NOTIFY expandedChanged)

    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)
    Q_PROPERTY(PageAction *buying MEMBER buying CONSTANT)

public:
    explicit RequirementColors(QObject *parent = nullptr);

    PageAction *const saving = new PageAction(this);
    PageAction *const buying = new PageAction(this);

    const Requirement &requirement() const { return m_requirement; }
    void setRequirement(const Requirement &requirement);
    QString filter() const { return nameOf(m_filter); }
    void setFilter(const QString &filter);
    PagedList *rows() { return &m_rows; }
    QVariantMap counts() const;

    Q_INVOKABLE void toggle(const QString &rowId);
    /// What each task adds to a row: {title, remaining}.
    Q_INVOKABLE QVariantList sharesOf(const RequirementRow &row) const;

    /// Lets the user choose a file for the table.
    Q_INVOKABLE void save();
    /// By the name of a RequirementCopy.
    Q_INVOKABLE void copy(const QString &what) const;
    /// Lets the user put what is missing on the shopping list.
    Q_INVOKABLE void buyMissing();

signals:
    void requirementChanged();
    void filterChanged();
    void searchChanged();
    void expandedChanged();

private:
    QList<ShownRequirementRow> shownRows() const;

    Requirement m_requirement;
    RequirementFilter m_filter = RequirementFilter::all;
    QString m_search;
    QStringList m_expanded;
    PagedListOf<ShownRequirementRow> m_rows{
        [this]() -> QCoro::Task<QList<ShownRequirementRow>> { co_return shownRows(); }};
};
