#pragma once

#include "community/artworks/ArtworkList.h"
#include "components/pages/PageObject.h"

#include <QBasicTimer>

/// The works that the user has looked at, the latest first.
class VisitedWorks : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PagedList *works READ works CONSTANT)
    /// Only works with these words are shown.
    Q_PROPERTY(QString search READ search NOTIFY searchChanged)

public:
    using PageObject::PageObject;

    PagedList *works() { return &m_works; }
    const QString &search() const { return m_search; }
    /// Waits until no more letters come.
    Q_INVOKABLE void searchSoon(const QString &text);
    Q_INVOKABLE void searchNow(const QString &text);
    /// How long ago the user was there.
    Q_INVOKABLE QString ageOf(const QVariant &time) const;

signals:
    void searchChanged();

protected:
    void timerEvent(QTimerEvent *event) override;

private:
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetch(int page, int pageSize);

    QString m_typed;
    QString m_search;
    QBasicTimer m_typing;
    ArtworkList m_works{[this](int page, int pageSize) { return fetch(page, pageSize); }, this, 50};
};
