#pragma once

#include "publishing/albums/ArtworkChoice.h"
#include "publishing/sorting/SortedArtworks.h"

/// All works of a collection for its owner, who sorts them and takes some out. The server gets the order at the end.
class SortedCollection : public ArtworkChoice {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 collectionId MEMBER m_id)
    Q_PROPERTY(PagedList *works READ works CONSTANT)
    Q_PROPERTY(PageAction *removing MEMBER removing CONSTANT)
    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)

public:
    using ArtworkChoice::ArtworkChoice;

    void classBegin() override;
    void componentComplete() override;

    PagedList *works() { return &m_works; }

    PageAction *const removing = new PageAction(this);
    PageAction *const saving = new PageAction(this);

    Q_INVOKABLE void moveWork(int from, int to);
    Q_INVOKABLE void removeChosen();
    Q_INVOKABLE void save();

signals:
    void saved();

protected:
    void forgetUser() override;

private:
    [[nodiscard]] QCoro::Task<QList<ArtworkSummary>> fetchWorks();
    [[nodiscard]] QCoro::Task<> sendOrder();

    qint64 m_id = 0;
    bool m_hasMoved = false;
    bool m_hasRemoved = false;
    SortedArtworks m_works{[this] { return fetchWorks(); }};
};
