/*
 * Downloads the preview picture of an artwork and has the platform save it as a file. savePreview
 * starts save, which waits for fetch behind an overlay and then passes the bytes on with a
 * suggested name. An empty picture is how fetch says that the user gave up, and it ends the work
 * without a message.
 */
#include "PreviewSaving.h"

#include "components/files/PlatformFileIo.h"
#include "components/layers/FailureToast.h"
#include "components/layers/LoadingOverlay.h"
#include "components/layers/dialogs/BackupLocation.h"
#include "core/files/FileNames.h"

#include <QPointer>

PreviewSaving::PreviewSaving(const Session &session, const Deployment &deployment, PlatformFileIo &files,
                             Layers &layers)
    : m_downloads(session, deployment, Downloads::People)
    , m_files(files)
    , m_layers(layers)
{
}

void PreviewSaving::savePreview(const ArtworkSummary &artwork)
{
    // save dereferences previewUrl unchecked, so artworks without an address have to stop here.
    if (!artwork.previewUrl.value_or("").isEmpty())
        runTelling(m_layers, save(artwork));
}

QCoro::Task<QByteArray> PreviewSaving::fetch(QString address)
{
    LoadingOverlay overlay(m_layers, LoadingOverlay::MayGiveUp);
    overlay.onceGivenUp(this, [this] { m_downloads.abort(); });
    co_return (co_await overlay.waitFor(m_downloads.fetch(address))).value_or(QByteArray());
}

QCoro::Task<> PreviewSaving::save(ArtworkSummary artwork)
{
    // The object can be gone after each wait, so this pointer is tested before its members are
    // used again.
    const QPointer self(this);
    const QByteArray picture = co_await fetch(*artwork.previewUrl);
    if (!self || picture.isEmpty())
        co_return;
    // Looking at the path alone keeps a query from hiding the ending: "/a/b.GIF?w=9" still counts
    // as animated.
    const bool isAnimated = QUrl(*artwork.previewUrl).path().endsWith(".gif", Qt::CaseInsensitive);
    const QString title = artwork.title.trimmed();
    const SaveResult result = co_await m_files.saveBytes(picture, isAnimated ? "gif" : "png",
                                                         title.isEmpty() ? "artwork" : fileNameFor(title));
    if (self)
        showSavedFile(m_layers, "artworkSaveLocalSuccess", result);
}
