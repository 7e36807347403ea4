/*
 * Shows the works that can go into a collection and adds the ticked ones in a single request. The
 * ticks come from the base class, the list is filled through fetch, and both requests use m_id,
 * which therefore has to be set before the list loads.
 */
#pragma once

#include "api/collections/Collections.h"
#include "community/artworks/ArtworkList.h"
#include "publishing/albums/ArtworkChoice.h"

/// The works that the server offers for a collection, of which its owner adds some.
class SelectableArtworks : public ArtworkChoice {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qint64 collectionId MEMBER m_id)
    Q_PROPERTY(PagedList *works READ works CONSTANT)
    Q_PROPERTY(PageAction *adding MEMBER adding CONSTANT)

public:
    using ArtworkChoice::ArtworkChoice;

    PagedList *works() { return &m_works; }

    PageAction *const adding = new PageAction(this);
    Q_INVOKABLE void addChosen()
    {
        // The ids are read when the action runs, in the order of ticking.
        adding->run([this] { return shared<Collections>().addWorks(m_id, chosenIds()); },
                    [this] {
                        tell("collectionAddSuccess");
                        emit added();
                    });
    }

signals:
    void added();

private:
    [[nodiscard]] QCoro::Task<ListPage<ArtworkSummary>> fetch(int page, int pageSize)
    {
        auto works = co_await shared<Collections>().fetchSelectableWorks(m_id, page, pageSize);
        // With the total equal to what came, say 50 of 50, the list asks for no second page.
        works.total = int(works.items.size()); // the server offers no more of them
        co_return works;
    }

    qint64 m_id = 0;
    ArtworkList m_works{[this](int page, int pageSize) { return fetch(page, pageSize); }, this, 50};
};
