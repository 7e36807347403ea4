/*
 * Keeps a shown picture and an awaited one apart, so that the old one stays visible while a larger
 * one is loading. Changes of address drop both, changes of size only lead to load() again, and
 * both go through the same timer. load() decides whether anything is needed, and take() receives
 * the result and asks load() once more.
 */
#include "RemotePicture.h"

#include "components/pictures/PictureLoader.h"

#include <chrono>

using namespace std::chrono_literals;

RemotePicture::RemotePicture(QObject *parent)
    : PageObject(parent)
{
    m_pause.setSingleShot(true);
    connect(&m_pause, &QTimer::timeout, this, &RemotePicture::load);
}

void RemotePicture::componentComplete()
{
    load();
    emit changed();
    // Connected only after the first load, so that setting the initial properties doesn't start
    // others.
    connect(this, &RemotePicture::addressChanged, this, &RemotePicture::startAfresh);
    connect(this, &RemotePicture::sizeChanged, this, [this] {
        // A window that is being resized changes the size many times.
        m_pause.start(m_shown ? 200ms : 0ms);
    });
}

RemotePicture::State RemotePicture::state() const
{
    if (m_shown)
        return Ready;
    // An empty address counts as failed, but a missing size as loading.
    return m_failed || m_address.isEmpty() ? Failed : Loading;
}

QImage RemotePicture::image() const { return m_shown ? m_shown->image() : QImage(); }

qreal RemotePicture::ratio() const
{
    return m_shown ? qreal(m_shown->wholeSize().width()) / m_shown->wholeSize().height() : 0;
}

void RemotePicture::retry()
{
    forget();
    load();
}

void RemotePicture::startAfresh()
{
    forget();
    m_pause.start(0ms); // until all that changes at once has changed
}

void RemotePicture::forget()
{
    if (m_awaited)
        m_awaited->disconnect(this);
    m_awaited.reset();
    m_shown.reset();
    m_failed = false;
    emit changed();
}

bool RemotePicture::isLargeEnough() const
{
    const QSize shown = m_shown->image().size();
    const QSize rounding(1, 1);
    // True if neither wanted side exceeds the shown one by more than a pixel: 99 x 50 is enough
    // for 100 x 0, but not for 101 x 0. A picture in its whole size can't get any larger.
    return shown == m_shown->wholeSize() || (shown + rounding).expandedTo(m_size) == shown + rounding;
}

void RemotePicture::load()
{
    const bool isWanted = !m_address.isEmpty() && (m_size.width() > 0 || m_size.height() > 0);
    // After a failure nothing is loaded until forget() clears it.
    if (!isWanted || m_awaited || m_failed || (m_shown && isLargeEnough()))
        return;
    m_awaited = shared<PictureLoader>().load(m_address, m_size, m_content, m_asUser);
    if (m_awaited->isFinished())
        take();
    else
        connect(m_awaited.get(), &SharedPicture::finished, this, &RemotePicture::take);
}

void RemotePicture::take()
{
    // Emptied first, because load() does nothing while a picture is awaited.
    const auto arrived = std::exchange(m_awaited, nullptr);
    arrived->disconnect(this);
    if (arrived->image().isNull()) {
        m_failed = !m_shown; // else the smaller picture has to do
    } else {
        m_shown = arrived;
        load(); // the view may have grown meanwhile
    }
    emit changed();
}
