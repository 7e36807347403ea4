#pragma once

#include "core/record/Record.h"

/// How an exchange with the cloud went.
struct SyncRunResult {
    Q_GADGET
    /// Works sent.
    FIELD(int, pushed)
    /// Works that came or were brought up to date.
    FIELD(int, downloaded)
    FIELD(int, conflicts)
    /// Works and deletions that the server refused, or whose content did not come. They are tried again.
    FIELD(int, failed)
    /// The names of works that were deleted here, and came back because somebody has drawn on elsewhere.
    FIELD(QStringList, returned)
    /// Set when the user must first say whether so many works, which were here before his account, shall go into his
    /// cloud. Nothing was sent then. See CloudSync::includeWorks.
    FIELD(int, undecided)
    /// The key of the text that tells why it ended early: "syncAlreadyRunning" when it did not even begin.
    FIELD(std::optional<QString>, error)
};
