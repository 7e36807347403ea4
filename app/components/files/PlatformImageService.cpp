#include "PlatformImageService.h"

#include "components/files/FileDialogs.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "core/failure/Failure.h"
#include "core/pictures/PictureFile.h"
#include "core/tasks/InBackground.h"

static QByteArray leaveAsItIs(const QByteArray &bytes) { return bytes; }

QCoro::Task<QList<PickedImage>> PlatformImageService::pick(bool allowMultiple, Normalize normalize)
{
    const QList<PickedFile> files = co_await m_dialogs.pickFiles(pictureEndings, allowMultiple);
    const auto prepare = [files, normalize] {
        QList<PickedImage> images;
        for (const PickedFile &file : files) {
            if (file.bytes.isEmpty())
                continue;
            refuseUnreadableImage(file.bytes);
            images << PickedImage{normalize(file.bytes), file.name};
        }
        return images;
    };
    co_return co_await inBackground(prepare);
}

QCoro::Task<std::optional<PickedImage>> PlatformImageService::pickOne(Normalize normalize)
{
    const QPointer self(this);
    try {
        const QList<PickedImage> images = co_await pick(false, normalize);
        if (!images.isEmpty())
            co_return images.first();
    } catch (const Failure &failure) {
        if (self)
            tellFailure(m_layers, failure);
    }
    co_return std::nullopt;
}

QCoro::Task<QList<PickedImage>> PlatformImageService::pickImages(bool allowMultiple)
{
    return pick(allowMultiple, normalizePickedBytes);
}

QCoro::Task<std::optional<PickedImage>> PlatformImageService::pickImageDataFromGallery()
{
    return pickOne(normalizePickedBytes);
}

QCoro::Task<std::optional<PickedImage>> PlatformImageService::pickOriginalImage() { return pickOne(leaveAsItIs); }

void PlatformImageService::pickImageDataFromGallery(const QJSValue &answered)
{
    m_layers.handOn(pickImageDataFromGallery(), answered);
}

void PlatformImageService::pickOriginalImage(const QJSValue &answered)
{
    m_layers.handOn(pickOriginalImage(), answered);
}
