#pragma once

#include "api/albums/AlbumSummary.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"

/// One album with its works, for a page about it. Which works these are says its class.
class ShownAlbum : public PageObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each page has a class of its own")

    Q_PROPERTY(qint64 albumId MEMBER m_id)
    /// Undefined until the server has told. Later it shows every change.
    Q_PROPERTY(QVariant album READ album NOTIFY changed)
    Q_PROPERTY(PagedList *works READ works CONSTANT)
    /// It has been deleted meanwhile, maybe on a page above.
    Q_PROPERTY(bool isGone MEMBER m_isGone NOTIFY changed)

public:
    using PageObject::PageObject;

    void classBegin() override;

    QVariant album() const { return m_album ? QVariant::fromValue(*m_album) : QVariant(); }
    virtual PagedList *works() = 0;

signals:
    void changed();

protected:
    qint64 id() const { return m_id; }
    bool isOwn() const { return m_album && m_album->isOwner; }
    /// Asks the server about the album itself.
    [[nodiscard]] QCoro::Task<> fetchAlbum();

private:
    qint64 m_id = 0;
    std::optional<AlbumSummary> m_album;
    bool m_isGone = false;
};
