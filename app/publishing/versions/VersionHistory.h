#pragma once

#include "api/artworks/ArtworkVersion.h"
#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"

/// The states that an artwork of the user has been in.
class VersionHistory : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QVariant artworkId MEMBER m_artworkId)
    Q_PROPERTY(PagedList *versions READ versions CONSTANT)
    Q_PROPERTY(PageAction *rollingBack MEMBER rollingBack CONSTANT)

public:
    explicit VersionHistory(QObject *parent = nullptr);
    void classBegin() override;

    PagedList *versions() { return &m_versions; }

    PageAction *const rollingBack = new PageAction(this);
    /// Makes the artwork again what it was.
    Q_INVOKABLE void rollBack(int versionNo);

private:
    QVariant m_artworkId;
    PagedListOf<ArtworkVersion, &ArtworkVersion::versionNo> m_versions;
};
