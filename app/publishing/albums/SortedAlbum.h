#pragma once

#include "community/albums/ShownAlbum.h"
#include "publishing/sorting/SortedArtworks.h"

/// An album for its owner, who fills and sorts it. So it holds all works, the hidden ones too.
class SortedAlbum : public ShownAlbum {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(PageAction *adding MEMBER adding CONSTANT)
    Q_PROPERTY(PageAction *sorting MEMBER sorting CONSTANT)
    /// Its subjects are the ids of works.
    Q_PROPERTY(PageAction *removing MEMBER removing CONSTANT)

public:
    using ShownAlbum::ShownAlbum;

    void classBegin() override;
    void componentComplete() override;

    PagedList *works() override { return &m_works; }

    PageAction *const adding = new PageAction(this);
    PageAction *const sorting = new PageAction(this);
    PageAction *const removing = new PageAction(this);

    /// Lets the user choose some.
    Q_INVOKABLE void addWorks();
    Q_INVOKABLE void removeWork(qint64 artworkId);
    Q_INVOKABLE void moveWork(int from, int to);

private:
    [[nodiscard]] QCoro::Task<QList<ArtworkSummary>> fetchWorks();
    [[nodiscard]] QCoro::Task<> pickAndAdd();

    SortedArtworks m_works{[this] { return fetchWorks(); }};
    /// The order that the server does not have yet. It gets it even if the page closes.
    std::shared_ptr<QList<qint64>> m_unsentOrder = std::make_shared<QList<qint64>>();
};
