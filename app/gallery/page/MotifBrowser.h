#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "gallery/atlas/MotifAtlasService.h"

/// What the gallery has, or what of it is searched for.
class MotifBrowser : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *subjects READ subjects CONSTANT)
    /// What a search has found when it has found no subject.
    Q_PROPERTY(PagedList *patterns READ patterns CONSTANT)
    Q_PROPERTY(bool hasPatterns READ hasPatterns NOTIFY found)
    Q_PROPERTY(bool isSearching READ isSearching NOTIFY found)
    /// How many are on show, as a text: of all subjects also how many there are. Empty for none.
    Q_PROPERTY(QString count READ count NOTIFY counted)

public:
    explicit MotifBrowser(QObject *parent = nullptr);

    void componentComplete() override;

    PagedList *subjects() { return &m_subjects; }
    PagedList *patterns() { return &m_patterns; }
    bool hasPatterns() const { return !m_found.isEmpty(); }
    bool isSearching() const { return !m_text.isEmpty(); }
    QString count() const;

    /// Without a text, everything is there again.
    Q_INVOKABLE void search(const QString &text);

signals:
    void found();
    void counted();

private:
    [[nodiscard]] QCoro::Task<ListPage<MotifSubject>> find(int page, int pageSize);
    void takePatterns(const QList<MotifAsset> &patterns);
    /// Const, or the coroutine would move them out of here.
    [[nodiscard]] QCoro::Task<QList<MotifAsset>> listFound() const { co_return m_found; }

    static constexpr int pageSize = 60;

    QString m_text;
    /// Of all subjects.
    int m_total = 0;
    QList<MotifAsset> m_found;
    PagedListOf<MotifSubject> m_subjects{[this](int page, int size) { return find(page, size); }, nullptr, pageSize};
    PagedListOf<MotifAsset> m_patterns{[this] { return listFound(); }};
};
