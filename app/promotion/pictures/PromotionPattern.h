#pragma once

#include "api/artworks/Artwork.h"
#include "api/client/Downloads.h"
#include "core/sharing/SharedObjects.h"
#include "patterns/document/PatternDocument.h"

#include <QObject>

class ArtworkImport;

/// Where the pattern of a work comes from. Its project has the very cells, the preview shows them only.
ENUMERATION(PatternOrigin, preview, project, paidProject)

/// Fetches the patterns of works that are promoted.
class PromotionPattern : public QObject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    PromotionPattern(ArtworkImport &import, const Session &session, const Deployment &deployment);

    /// Takes the preview when there is no project to have, unless the user pays for it, which he does only while it is
    /// awaited. Throws a Failure.
    [[nodiscard]] QCoro::Task<PatternDocument> fetch(Artwork artwork, PatternOrigin origin,
                                                     std::function<bool()> isAwaited);

private:
    [[nodiscard]] QCoro::Task<PatternDocument> readPreview(Artwork artwork);

    ArtworkImport &m_import;
    Downloads m_previews;
};
