#pragma once

#include "MeasureViews.h"
#include "shell/start/Application.h"
#include "shell/start/ProgramWindow.h"
#include "standin/StandInServer.h"

#include <QTemporaryDir>
#include <optional>

/// The first visible one of this type, which may be the item itself.
QQuickItem *findItem(QQuickItem *item, const QByteArray &type);

/// A picture that no other number has.
QString thumbnail(int number);

/// What this finds, once it is there. A busy machine may need long for it.
template <class Find> auto waitFor(const char *wanted, const Find &find)
{
    QElapsedTimer passed;
    passed.start();
    for (;;) {
        if (const auto found = find())
            return found;
        if (passed.hasExpired(60'000))
            qFatal("there is no %s", wanted);
        letRun(100);
    }
}

/// The whole program with a server and a profile of its own, which are filled before its window opens.
class MeasuredProgram {
public:
    /// Signed in only when an account is given, which has to be one of this server.
    explicit MeasuredProgram(const std::function<const Account *(StandInServer &)> &fill = {});

    /// Stores what the lists are to show: store(saveAll, 5000).
    void store(const auto &function, const auto &...values)
    {
        QCoro::waitFor(application.database.initialize());
        QCoro::waitFor(application.database.transaction(function, values...));
    }

    /// Lets it finish its start.
    QQuickWindow &open();
    QQuickWindow &window() const { return m_window->window(); }

    /// The first visible item of this type, which may lie in another one: find("AlbumView", "ScrollingColumn").
    QQuickItem *find(const QByteArray &type, const QByteArray &typeInIt = {}) const;
    /// Waits for one that is still to come.
    QQuickItem &await(const QByteArray &type) const;
    /// What this takes of the processor, without the frames that are drawn meanwhile.
    double working(const std::function<void()> &work) const;
    /// The work from the click to the first frame with such an item.
    double opening(const QString &location, const QByteArray &type);
    /// The frames on the way down and half the way up again.
    QList<double> scroll(QQuickItem &view, double down = 60, double up = 100);
    /// Types into the field of a search; '\b' takes a letter back.
    QList<double> search(const QByteArray &keys);

private:
    QTemporaryDir m_profile;

public:
    StandInServer server;
    Application application;

private:
    std::optional<ProgramWindow> m_window;
};

inline void printScrolling(const QList<double> &frames)
{
    print("frame while scrolling, median", part(frames, 0.5), "ms", 4);
    print("frame while scrolling, slowest", part(frames, 1), "ms", 16);
}
