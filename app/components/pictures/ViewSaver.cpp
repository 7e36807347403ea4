/*
 * Paints a view into an image of limited size, encodes it as PNG in the background and hands the
 * bytes to PlatformFileIo. This runs as one coroutine of the saving action, whose second function
 * then emits saved() and shows the result. The layers may go while the coroutine waits, so it
 * looks for them before it touches the files.
 */
#include "ViewSaver.h"

#include "components/files/PlatformFileIo.h"
#include "components/layers/Layers.h"
#include "components/layers/dialogs/BackupLocation.h"
#include "core/failure/Failure.h"
#include "core/files/FileNames.h"
#include "core/pictures/PngFile.h"
#include "core/tasks/InBackground.h"

#include <QCoro/QCoroSignal>
#include <QQuickItemGrabResult>

static QSize pictureSize(QSizeF view, qreal scale)
{
    // The longer side gets at most this many pixels and the shape is kept: a view of 1000 x 500 at
    // scale 10 is scaled by 8.192 instead, to 8192 x 4096.
    constexpr qreal largest = 8192;
    return (view * std::min(scale, largest / std::max(view.width(), view.height()))).toSize();
}

void ViewSaver::save(QQuickItem *view, qreal scale)
{
    saving->run(
        [this, view, scale]() -> QCoro::Task<SaveResult> {
            PlatformFileIo &files = shared<PlatformFileIo>();
            const QPointer there(&shared<Layers>()); // the files go with them
            const QString name = m_countsSeconds
                ? QString("%1_%2").arg(m_fileName).arg(QDateTime::currentSecsSinceEpoch())
                : timestampedFileName(m_fileName);
            const auto grabbed = view->grabToImage(pictureSize(view->size(), scale));
            if (!grabbed)
                throw Failure("the view cannot be painted", "fileNotSaved");
            co_await qCoro(grabbed.get(), &QQuickItemGrabResult::ready);
            const auto encode = [image = grabbed->image()] { return pngOf(image); };
            const QByteArray png = co_await inBackground(encode);
            // Both waits are over here, and without the layers the reference to the files may
            // dangle. An empty result ends the save without a Failure.
            if (!there)
                co_return {};
            if (png.isEmpty())
                throw Failure("the picture of the view is empty", "fileNotSaved");
            co_return co_await files.saveBytes(png, "png", name);
        },
        [this](const SaveResult &result) {
            if (result.saved)
                emit saved();
            showSavedFile(shared<Layers>(), m_textKey, result);
        });
}
