#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "api/client/Downloads.h"

class Layers;
class PlatformFileIo;

/// Saves the pictures of artworks as files.
class PreviewSaving : public QObject {
    Q_OBJECT

public:
    PreviewSaving(const Session &session, const Deployment &deployment, PlatformFileIo &files, Layers &layers);

    /// The user chooses the place.
    void savePreview(const ArtworkSummary &artwork);

private:
    [[nodiscard]] QCoro::Task<> save(ArtworkSummary artwork);
    /// Empty when the user does not wait for it any more.
    [[nodiscard]] QCoro::Task<QByteArray> fetch(QString address);

    Downloads m_downloads;
    PlatformFileIo &m_files;
    Layers &m_layers;
};
