/*
 * Lets the user pick one picture and returns its checked bytes with its name; both public methods
 * share pick() and differ only in the function that it applies to the bytes.
 */
#include "PlatformImageService.h"

#include "components/files/FileDialogs.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "core/failure/Failure.h"
#include "core/pictures/PictureFile.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/Logged.h"

static QByteArray leaveAsItIs(const QByteArray &bytes) { return bytes; }

QCoro::Task<std::optional<PickedImage>> PlatformImageService::pick(Normalize normalize)
{
    const QPointer self(this);
    try {
        const QList<PickedFile> files = co_await m_dialogs.pickFiles(pictureEndings);
        // Cancelling and choosing an empty file end alike, without a message.
        if (files.isEmpty() || files.first().bytes.isEmpty())
            co_return std::nullopt;
        co_return co_await inBackground([file = files.first(), normalize] {
            // The check stands before normalize, so it also covers a picture that is left as it
            // is.
            refuseUnreadableImage(file.bytes);
            return PickedImage{normalize(file.bytes), file.name};
        });
    } catch (const Failure &failure) {
        logFailure("PlatformImageService.pickImageDataFromGallery error:", failure);
        // The log needs nothing of this object, but m_layers may be used only while it lives.
        if (self)
            tellFailure(m_layers, failure);
    }
    co_return std::nullopt;
}

QCoro::Task<std::optional<PickedImage>> PlatformImageService::pickImageDataFromGallery()
{
    return pick(normalizePickedBytes);
}

QCoro::Task<std::optional<PickedImage>> PlatformImageService::pickOriginalImage() { return pick(leaveAsItIs); }
