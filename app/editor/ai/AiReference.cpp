/*
 * Lets the user take a picture from the gallery, crops it to the shape of a region and keeps it
 * for the AI. The action runs choose(), which waits for the gallery, the crop page and the
 * shrinking; a null image from it leaves the earlier picture in place.
 */
#include "AiReference.h"

#include "components/files/PlatformImageService.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"

/// The AI draws no larger ones.
static constexpr QSize largest(500, 500);

void AiReference::pick(const QRect &region)
{
    // The cast keeps the fraction: 30×20 cells give 1.5, not 1. The region needs a height above
    // zero.
    picking->run([=, this] { return choose(double(region.width()) / region.height()); },
                 [this](const QImage &image) {
                     if (image.isNull())
                         return;
                     m_image = image;
                     emit changed();
                 });
}

void AiReference::remove()
{
    m_image = {};
    emit changed();
}

QCoro::Task<QImage> AiReference::choose(double shape)
{
    // This object can go while the gallery is open. After the crop page no member is used, so one
    // check is enough.
    const QPointer self(this);
    const auto file = co_await shared<PlatformImageService>().pickImageDataFromGallery();
    if (!self || !file)
        co_return {};
    const QVariantMap page{{"title", shared<LanguageController>().translate("voziruroCropTitle")},
                           {"imageBytes", file->bytes},
                           {"aspectRatio", shape}};
    const QVariant cropped = co_await shared<Router>().askView("Tessellane.Components/ImageAdjustCropPage", page);
    if (!cropped.isValid())
        co_return {};
    // Works on its own copy of the bytes. A picture of 1000×800 becomes 500×400, while one of
    // 300×200 stays as it is.
    const auto reduce = [bytes = cropped.toByteArray()] {
        const QImage image = QImage::fromData(bytes);
        const bool isLarger = image.width() > largest.width() || image.height() > largest.height();
        return isLarger ? image.scaled(largest, Qt::KeepAspectRatio, Qt::SmoothTransformation) : image;
    };
    co_return co_await inBackground(reduce);
}
