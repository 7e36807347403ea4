#pragma once

#include <QDateTime>
#include <optional>

/// The time on the clock of the server, for texts that tell all others in the zone of this computer.
inline QDateTime sentTime(const QDateTime &time) { return {time.date(), time.time()}; }

/// The day that the server named, wherever one is.
inline QString sentDay(const std::optional<QDateTime> &time) { return time ? time->toString("yyyy-MM-dd") : QString(); }
