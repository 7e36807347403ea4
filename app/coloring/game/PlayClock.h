#pragma once

#include <QElapsedTimer>
#include <QTimer>

/// Adds up the time that somebody plays. Each tick counts for a moment at most, so a computer that sleeps adds nothing.
class PlayClock {
public:
    PlayClock();

    void setRunning(bool isRunning);
    /// The nearest whole seconds since the last call. The next one makes up for the difference.
    qint64 takeSeconds();
    /// For those that were taken and could not be stored.
    void giveBack(qint64 seconds) { m_played += std::chrono::seconds(seconds); }

private:
    void tick();

    QTimer m_ticks;
    QElapsedTimer m_sinceTick;
    std::chrono::milliseconds m_played{0};
};
