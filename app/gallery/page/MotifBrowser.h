#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "gallery/atlas/MotifAtlasService.h"

/// What the gallery has, and what a search finds in it. Until it has found something, all subjects stay.
class MotifBrowser : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// All that there are.
    Q_PROPERTY(PagedList *subjects READ subjects CONSTANT)
    Q_PROPERTY(PagedList *foundSubjects READ foundSubjects CONSTANT)
    /// What a search has found when it has found no subject.
    Q_PROPERTY(PagedList *foundPatterns READ foundPatterns CONSTANT)
    Q_PROPERTY(bool hasSubjects READ hasSubjects NOTIFY found)
    Q_PROPERTY(bool hasPatterns READ hasPatterns NOTIFY found)
    /// Whether there is a search, under way or over.
    Q_PROPERTY(bool isSearching READ isSearching NOTIFY found)
    Q_PROPERTY(PageAction *searching MEMBER searching CONSTANT)
    /// How many are on show, as a text: of all subjects also how many there are. Empty for none.
    Q_PROPERTY(QString count READ count NOTIFY counted)

public:
    explicit MotifBrowser(QObject *parent = nullptr);

    void componentComplete() override;

    PagedList *subjects() { return &m_subjects; }
    PagedList *foundSubjects() { return &m_foundSubjects; }
    PagedList *foundPatterns() { return &m_foundPatterns; }
    bool hasSubjects() const { return !m_found.subjects.isEmpty(); }
    bool hasPatterns() const { return !m_found.assets.isEmpty(); }
    bool isSearching() const { return !m_text.isEmpty(); }
    QString count() const;

    PageAction *const searching = new PageAction(this, PageAction::ByPage);
    /// Without a text, everything is there again.
    Q_INVOKABLE void search(const QString &text);

signals:
    void found();
    void counted();

private:
    [[nodiscard]] QCoro::Task<ListPage<MotifSubject>> fetchSubjects(int page, int pageSize);
    void take(const MotifSearchResult &result);
    /// Const, or the coroutines would move them out of here.
    [[nodiscard]] QCoro::Task<QList<MotifSubject>> listSubjects() const { co_return m_found.subjects; }
    [[nodiscard]] QCoro::Task<QList<MotifAsset>> listPatterns() const { co_return m_found.assets; }

    static constexpr int pageSize = 60;

    QString m_text;
    /// Of all subjects.
    int m_total = 0;
    MotifSearchResult m_found;
    PagedListOf<MotifSubject> m_subjects{[this](int page, int size) { return fetchSubjects(page, size); }, nullptr,
                                         pageSize};
    PagedListOf<MotifSubject> m_foundSubjects{[this] { return listSubjects(); }};
    PagedListOf<MotifAsset> m_foundPatterns{[this] { return listPatterns(); }};
};
