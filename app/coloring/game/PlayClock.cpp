/*
 * Gathers playing time in milliseconds from a timer of one second and hands it out in whole
 * seconds, carrying the rest over.
 */
#include "PlayClock.h"

using namespace std::chrono_literals;

constexpr auto longestTick = 2000ms;

PlayClock::PlayClock()
{
    m_ticks.setInterval(1s);
    m_ticks.callOnTimeout([this] { tick(); });
}

// After ten minutes of sleep, the late tick adds only 2000 ms.
void PlayClock::tick() { m_played += std::min(std::chrono::milliseconds(m_sinceTick.restart()), longestTick); }

void PlayClock::setRunning(bool isRunning)
{
    if (isRunning == m_ticks.isActive())
        return;
    if (isRunning) {
        m_sinceTick.start();
        m_ticks.start();
    } else {
        tick();
        m_ticks.stop();
    }
}

qint64 PlayClock::takeSeconds()
{
    if (m_ticks.isActive())
        tick();
    // From 1600 ms it takes 2 seconds and leaves -400 ms, which the next playing time makes up
    // for.
    const auto seconds = std::chrono::round<std::chrono::seconds>(m_played); // or each short visit would lose its end
    m_played -= seconds;
    return seconds.count();
}
