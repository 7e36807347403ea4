#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"

/// What a page of the console lists: a part of all, and of that what somebody searches for. Each page has a
/// ConsoleListOf, and a ConsolePage shows it.
class ConsoleList : public PageObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each page has one of its own")

    Q_PROPERTY(PagedList *entries READ entries CONSTANT)
    /// The part, by a name or code that the page gives it. Choosing it again loads it again.
    Q_PROPERTY(QVariant part READ part WRITE choose NOTIFY narrowed)
    /// What the entries were searched for. Each loading of the list takes it from the field.
    Q_PROPERTY(QString keyword READ keyword NOTIFY searched)
    /// What stands in the field to search with.
    Q_PROPERTY(QString typed MEMBER m_typed WRITE type)

public:
    using PageObject::PageObject;

    void classBegin() override
    {
        PageObject::classBegin();
        connect(this, &ConsoleList::narrowed, entries(), &PagedList::startOver);
    }

    virtual PagedList *entries() = 0;
    const QVariant &part() const { return m_part; }
    void choose(const QVariant &part)
    {
        m_part = part;
        emit narrowed();
    }
    const QString &keyword() const { return m_keyword; }
    void type(const QString &typed)
    {
        m_typed = typed;
        if (m_filtersWhileTyping)
            runAlone(entries()->load());
        else if (typed.trimmed().isEmpty() && !m_keyword.isEmpty())
            emit narrowed(); // nobody would know why so little is there
    }
    Q_INVOKABLE void search() { emit narrowed(); }

    /// For codes of which 0 stands for all.
    static QVariant unlessAll(int code) { return code ? QVariant(code) : QVariant(); }
    /// Nothing for any other name, such as "all".
    template <CodedEnumeration Type> static QVariant codeNamed(const QVariant &name)
    {
        const std::optional<Type> value = valueNamed<Type>(name.toString());
        return value ? QVariant(codeOf(*value)) : QVariant();
    }

signals:
    /// Something else is wanted now. Other properties that narrow the list have this signal, too.
    void narrowed();
    void searched();

protected:
    /// Comes before each loading from the beginning. Tells whether that is another search than before.
    bool takeKeyword()
    {
        const QString before = std::exchange(m_keyword, m_typed.trimmed());
        if (before == m_keyword)
            return false;
        emit searched();
        return true;
    }

    /// For lists that have KeptPages.
    bool m_filtersWhileTyping = false;

private:
    QVariant m_part;
    QString m_keyword;
    QString m_typed;
};

/// A list of these records, told apart by their id or another field:
///
///     class TargetTopics : public ConsoleListOf<ReviewedTopic> {
///         Q_OBJECT
///         QML_ELEMENT
///         QCoro::Task<ListPage<ReviewedTopic>> fetch(int page, int pageSize) override;
///     };
template <class Entry, auto id = &Entry::id, class Base = ConsoleList> class ConsoleListOf : public Base {
public:
    using Base::Base;

    PagedList *entries() override { return &m_entries; }

protected:
    /// One page of the part and keyword that are chosen.
    [[nodiscard]] virtual QCoro::Task<ListPage<Entry>> fetch(int page, int pageSize) = 0;

    PagedListOf<Entry, id> m_entries{[this](int page, int pageSize) {
                                         if (page == 1)
                                             this->takeKeyword();
                                         return fetch(page, pageSize);
                                     },
                                     nullptr, 50};
};
