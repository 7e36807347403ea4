#pragma once

#include <QDateTime>
#include <optional>

/// The day that the server named, wherever one is.
inline QString sentDay(const std::optional<QDateTime> &time) { return time ? time->toString("yyyy-MM-dd") : QString(); }
