/*
 * Measures against a deadline instead of counting ticks, so late ticks do not add up. start() sets
 * the deadline, and look() runs with the timer until nothing is left.
 */
#pragma once

#include <QDeadlineTimer>
#include <QTimer>

/// Counts the seconds until something may happen.
class Countdown : public QObject {
    Q_OBJECT

public:
    explicit Countdown(QObject *parent)
        : QObject(parent)
    {
        m_ticking.setInterval(200); // often, so that no second is left out
        connect(&m_ticking, &QTimer::timeout, this, &Countdown::look);
    }

    int secondsLeft() const { return m_secondsLeft; }

    void start(std::chrono::milliseconds time)
    {
        m_end.setRemainingTime(time);
        m_ticking.start();
        look();
    }

signals:
    void changed();

private:
    void look()
    {
        // Rounds up, so that 0 means really over: 1001 ms give 2, while 1000 ms and 1 ms give 1.
        const int left = int((m_end.remainingTime() + 999) / 1000);
        if (left == 0)
            m_ticking.stop();
        if (std::exchange(m_secondsLeft, left) != left)
            emit changed();
    }

    QDeadlineTimer m_end;
    QTimer m_ticking;
    int m_secondsLeft = 0;
};
