#include "SharedPicture.h"

#include "core/pictures/PictureFile.h"

#include <QCoro/QCoroFuture>
#include <QPointer>
#include <QtConcurrent>

/// A small file can hold a picture that would fill the memory, even when it is decoded to a small size.
static constexpr qint64 mostPixels = 64'000'000;

std::shared_ptr<SharedPicture> SharedPicture::load(std::shared_ptr<PictureDownload> download, QSize wanted,
                                                   QThreadPool &workers)
{
    auto picture = std::make_shared<SharedPicture>();
    picture->m_download = std::move(download);
    // A view may hold it for longer than the program has workers.
    const auto decode = [picture = std::weak_ptr(picture), wanted, workers = QPointer(&workers)] {
        if (workers)
            finish(picture, wanted, workers);
    };
    if (picture->m_download->isFinished())
        decode();
    else
        connect(picture->m_download.get(), &PictureDownload::finished, picture.get(), decode);
    return picture;
}

SharedPicture::Decoded SharedPicture::decode(const QByteArray &data, QSize wanted)
{
    PictureFile file(data);
    const QSize whole = file.size();
    if (whole.isEmpty() || qint64(whole.width()) * whole.height() > mostPixels)
        return {};
    file.reduceTo(wanted);
    const QImage image = file.reader.read().convertToFormat(QImage::Format_ARGB32_Premultiplied);
    // A file may claim another size than that of the picture in it.
    return {image, file.reader.scaledSize().isValid() ? whole : image.size()};
}

QCoro::Task<> SharedPicture::finish(std::weak_ptr<SharedPicture> picture, QSize wanted, QThreadPool *workers)
{
    const QByteArray data = picture.lock()->m_download->data();
    // Not within the co_await: there, GCC 12 destroys twice what a lambda has captured.
    const QFuture<Decoded> decoding = QtConcurrent::run(
        workers, [picture, data, wanted] { return picture.expired() ? Decoded() : decode(data, wanted); });
    const Decoded decoded = co_await decoding;
    const auto self = picture.lock();
    if (!self)
        co_return;
    self->m_download.reset();
    self->m_image = decoded.image;
    self->m_wholeSize = decoded.wholeSize;
    self->m_finished = true;
    emit self->finished();
}
