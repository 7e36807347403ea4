#pragma once

#include <QtGlobal>

/// What a backup says of itself.
namespace BackupFormat {

inline constexpr auto full = "qormu_full_backup";
/// What older versions wrote: only patterns and their folders.
inline constexpr auto projects = "qormu_backup";

inline constexpr auto version = "3.0";
inline constexpr int majorVersion = 3;

/// Other versions hold a backup in memory as one text, which can't be longer.
inline constexpr qint64 largestFile = (qint64(1) << 31) - 1;

}
