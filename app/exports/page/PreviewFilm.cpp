/*
 * Shows each picture for its own time by restarting a single-shot timer, and emits changed()
 * whenever the current one may differ.
 */
#include "PreviewFilm.h"

PreviewFilm::PreviewFilm()
{
    m_pause.setSingleShot(true);
    connect(&m_pause, &QTimer::timeout, this, [this] { showNow((m_current + 1) % int(m_pictures.size())); });
}

void PreviewFilm::show(const QList<Picture> &pictures)
{
    m_pictures = pictures;
    showNow(0);
}

void PreviewFilm::showNow(int picture)
{
    constexpr int shortest = 20; // viewers don't go faster either
    m_current = picture;
    // The timer runs only with two or more pictures, so the modulo in its handler never meets a
    // size of zero.
    if (m_pictures.size() > 1)
        m_pause.start(std::max(m_pictures[picture].milliseconds, shortest));
    else
        m_pause.stop();
    emit changed();
}
