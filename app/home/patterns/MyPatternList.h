#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PersonalObject.h"
#include "store/documents/DocumentSummary.h"

/// The user's patterns, the last changed one first.
class MyPatternList : public PersonalObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *patterns READ patterns CONSTANT)
    /// Only those whose name contains it.
    Q_PROPERTY(QString keyword READ keyword WRITE setKeyword NOTIFY keywordChanged)
    /// How many there are at most; 0 for all.
    Q_PROPERTY(int limit MEMBER m_limit)

public:
    using PersonalObject::PersonalObject;

    PagedList *patterns() { return &m_patterns; }
    QString keyword() const { return m_keyword; }
    void setKeyword(const QString &keyword);

    void classBegin() override;

signals:
    void keywordChanged();

protected:
    void forgetUser() override { setKeyword({}); }

private:
    [[nodiscard]] QCoro::Task<QList<DocumentSummary>> load(int most);

    QString m_keyword;
    int m_limit = 0;

    PagedListOf<DocumentSummary> m_patterns{[this](int most) { return load(most); }};
};
