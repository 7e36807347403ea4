#include "MovingPicture.h"

#include "components/pictures/PictureLoader.h"
#include "core/pictures/PictureFile.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"

/// It is decoded whole however small it is shown, and stays in memory while it moves.
static constexpr qint64 mostPixels = 4'000'000;

/// Only one thread at a time may turn it.
struct MovingPicture::Film {
    explicit Film(const QByteArray &data)
        : data(data)
    {
    }

    struct Picture {
        QImage image;
        int milliseconds = 0;
    };
    /// After the last picture comes the first one again. Null when there is but one.
    Picture next(QSize wanted)
    {
        if (!file || !file->reader.canRead()) {
            file.emplace(data);
            const QSize size = file->size();
            if (file->reader.imageCount() < 2 || qint64(size.width()) * size.height() > mostPixels)
                return {};
            file->reduceTo(wanted);
        }
        const QImage image = file->reader.read().convertToFormat(QImage::Format_ARGB32_Premultiplied);
        return {image, file->reader.nextImageDelay()};
    }

    const QByteArray data;
    std::optional<PictureFile> file;
};

MovingPicture::MovingPicture(QObject *parent)
    : PageObject(parent)
{
    m_pause.setSingleShot(true);
    connect(&m_pause, &QTimer::timeout, this, &MovingPicture::goOn);
}

void MovingPicture::componentComplete()
{
    load();
    // Queued, until all that changes at once has changed.
    connect(this, &MovingPicture::addressChanged, this, &MovingPicture::load, Qt::QueuedConnection);
    connect(this, &MovingPicture::runningChanged, this, &MovingPicture::run);
}

void MovingPicture::load()
{
    if (m_download)
        m_download->disconnect(this); // it may go on for others
    m_download = m_address.isEmpty() ? nullptr : shared<PictureLoader>().fetch(m_address, m_asUser);
    if (m_download && !m_download->isFinished())
        connect(m_download.get(), &PictureDownload::finished, this, &MovingPicture::run);
    run();
}

void MovingPicture::run()
{
    const bool hasCome = m_download && m_download->isFinished();
    m_film = m_running && hasCome ? std::make_shared<Film>(m_download->data()) : nullptr;
    m_image = {};
    m_pause.stop();
    emit changed();
    goOn();
}

void MovingPicture::goOn()
{
    if (m_film)
        runAlone(showNext(m_film));
}

QCoro::Task<> MovingPicture::showNext(std::shared_ptr<Film> film)
{
    constexpr int shortest = 20; // viewers don't go faster either
    const QPointer self(this);
    const auto turn = [film, size = m_size] { return film->next(size); };
    const Film::Picture next = co_await inBackground(turn);
    if (!self || film != m_film)
        co_return;
    if (next.image.isNull()) { // it doesn't move, or never came and may be tried again
        m_film.reset();
        m_download.reset();
        co_return;
    }
    m_image = next.image;
    m_pause.start(std::max(next.milliseconds, shortest));
    emit changed();
}
