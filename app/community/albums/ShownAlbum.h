#pragma once

#include "api/albums/Albums.h"
#include "components/lists/PagedList.h"
#include "components/pages/ShownRecord.h"

/// One album with its works, for a page about it. Which works these are says its class.
class ShownAlbum : public ShownRecordOf<AlbumSummary, Albums> {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each page has a class of its own")

    Q_PROPERTY(PagedList *works READ works CONSTANT)

public:
    using ShownRecordOf::ShownRecordOf;

    /// It comes with its works.
    void componentComplete() override { }

    virtual PagedList *works() = 0;

protected:
    bool isOwn() const { return m_record && m_record->isOwner; }
    [[nodiscard]] QCoro::Task<AlbumSummary> fetch() override { return shared<Albums>().fetchAlbum(id()); }
};
