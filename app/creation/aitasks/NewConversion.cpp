/*
 * Prepares a photo for the AI and sends it with the chosen size and model. Choosing and cropping
 * both run through take(), which reads the new file in the background and replaces the photo only
 * if there is one. send() builds the request from the current settings and gives it to the
 * LocalConvertQueue. If credits are lacking, before or after the request, it offers more and
 * starts again.
 */
#include "NewConversion.h"

#include "ai/jobs/AiFailures.h"
#include "components/files/PlatformImageService.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"
#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PictureReader.h"
#include "core/tasks/Attempt.h"
#include "core/tasks/InBackground.h"
#include "creation/aitasks/ConvertSize.h"
#include "creation/aitasks/LocalConvertQueue.h"

/// The AI takes no larger ones.
static constexpr QSize largestPhoto(500, 500);

static QImage readPhoto(const QByteArray &file)
{
    const QImage image = readPicture(file, largestPhoto);
    // Shrinks but never enlarges: 1000 by 600 becomes 500 by 300, while 100 by 80 would grow to
    // 500 by 400 and is bounded back. The minimum of 1 keeps a very narrow picture from losing a
    // side, as 5000 by 2 would scale to 500 by 0.
    const QSize smaller = image.size().scaled(largestPhoto, Qt::KeepAspectRatio).expandedTo({1, 1});
    return resizeByArea(image, image.size().boundedTo(smaller));
}

void NewConversion::setBoardSize(int boardSize)
{
    m_boardSize = std::clamp(boardSize, 32, 200);
    emit changed();
}

QSize NewConversion::size() const
{
    if (!m_keepsShape || !hasPhoto())
        return computeOutputSize(m_boardSize);
    // With 52 beads and a photo of 300 by 200 the ratio is 1.5, so the height of 34.67 rounds to
    // 35 and then drops to the even 34.
    return computeOutputSize(m_boardSize, double(m_photo.image.width()) / m_photo.image.height());
}

QImage NewConversion::photo() const { return cutToShape(m_photo.image, size()); }

int NewConversion::cost() const { return aiPictureCost(m_boardSize, m_isPro); }

int NewConversion::proCost() const { return aiPictureCost(m_boardSize, true); }

void NewConversion::forgetUser()
{
    m_photo = {};
    emit changed();
}

void NewConversion::choose()
{
    take([this] { return askForFile(); });
}

void NewConversion::crop()
{
    take([this] { return askForCut(); });
}

QCoro::Task<QByteArray> NewConversion::askForFile()
{
    const auto file = co_await shared<PlatformImageService>().pickImageDataFromGallery();
    co_return file ? file->bytes : QByteArray();
}

QCoro::Task<QByteArray> NewConversion::askForCut()
{
    // Cuts the file last taken, so a second crop starts from the result of the first.
    const QVariantMap page{{"title", shared<LanguageController>().translate("aiConvertCropImage")},
                           {"imageBytes", m_photo.file}};
    co_return (co_await shared<Router>().askView("Tessellane.Components/ImageAdjustCropPage", page)).toByteArray();
}

void NewConversion::take(const std::function<QCoro::Task<QByteArray>()> &ask)
{
    // Holds its own copy of ask, because take() returns before the user has answered.
    const auto take = [ask]() -> QCoro::Task<std::optional<Photo>> {
        const QByteArray file = co_await ask();
        // Empty bytes mean that nothing was chosen, and the present photo then stays.
        if (file.isEmpty())
            co_return std::nullopt;
        co_return Photo{file, co_await inBackground([file] { return readPhoto(file); })};
    };
    choosing->run(take, [this](const std::optional<Photo> &photo) {
        if (!photo)
            return;
        m_photo = *photo;
        emit changed();
    });
}

void NewConversion::send()
{
    if (!hasPhoto()) {
        tell("aiConvertPickImageFirst");
        return;
    }
    // Tested before the photo is cut and encoded, which would be wasted work without the credits.
    if (shared<AiJobs>().isTooExpensive(cost())) {
        runAlone(attempt(sendWithMoreCredits()));
        return;
    }
    const QImage image = photo();
    const ImageToPixel request{.image = encodePickedImage(image),
                               .imageSize = image.size(),
                               .size = size(),
                               .isPro = m_isPro,
                               .proTheme = m_isPro ? m_theme : QString()};
    // The request is copied into the task, so settings changed meanwhile do not affect it.
    sending->run([=, this] { return submit(request); },
                 [this](std::optional<bool> isWaiting) {
                     // The account turned out to have too few credits although the test above had
                     // passed.
                     if (!isWaiting) {
                         runAlone(attempt(sendWithMoreCredits()));
                         return;
                     }
                     tell(*isWaiting ? "aiConvertLocalQueuedTip" : "aiConvertEnqueueSuccess");
                     emit sent();
                 });
}

QCoro::Task<std::optional<bool>> NewConversion::submit(ImageToPixel request)
{
    try {
        co_return co_await shared<LocalConvertQueue>().submit(request);
    } catch (const Failure &failure) {
        // Only a lack of credits becomes an empty answer, which send() can act on. Other failures
        // go on to the action that runs this.
        if (!lacksCredits(failure))
            throw;
    }
    co_return std::nullopt;
}

QCoro::Task<> NewConversion::sendWithMoreCredits()
{
    const QPointer self(this);
    // Starts from the beginning, so the request is built from the settings as they are after the
    // offer.
    if (co_await offerCredits(shared<AiJobs>(), shared<Layers>(), shared<Router>(), cost()) && self)
        send();
}
