#include "MovingPicture.h"

#include "components/pictures/PictureLoader.h"
#include "core/pictures/PictureFile.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/RunAlone.h"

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
    Picture next()
    {
        if (!file || !file->reader.canRead()) {
            file.emplace(data);
            const QSize size = file->reader.size();
            if (file->reader.imageCount() < 2 || qint64(size.width()) * size.height() > SharedPicture::mostPixels)
                return {};
        }
        const QImage image = file->reader.read().convertToFormat(QImage::Format_ARGB32_Premultiplied);
        return {image, file->reader.nextImageDelay()};
    }

    const QByteArray data;
    std::optional<PictureFile> file;
    bool isTurning = false;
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
    connect(this, &MovingPicture::runningChanged, this, &MovingPicture::goOn);
}

void MovingPicture::load()
{
    m_film.reset();
    m_image = {};
    if (m_download)
        m_download->disconnect(this); // it may go on for others
    m_download.reset();
    emit changed();
    if (m_address.isEmpty())
        return;
    m_download = shared<PictureLoader>().fetch(m_address, m_asUser);
    const auto start = [this] {
        m_film = std::make_shared<Film>(m_download->data());
        goOn();
    };
    if (m_download->isFinished())
        start();
    else
        connect(m_download.get(), &PictureDownload::finished, this, start);
}

void MovingPicture::goOn()
{
    if (m_running && m_film && !m_film->isTurning)
        runAlone(showNext(m_film));
}

QCoro::Task<> MovingPicture::showNext(std::shared_ptr<Film> film)
{
    constexpr int shortest = 20; // viewers don't go faster either
    const QPointer self(this);
    film->isTurning = true;
    const auto turn = [film] { return film->next(); };
    const Film::Picture next = co_await inBackground(turn);
    film->isTurning = false;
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
