#pragma once

#include "beads/files/TableFiles.h"

#include <optional>

class FileDialogs;

/// Lets the user choose a spreadsheet or text file, and reads it. Nothing when he chooses none.
[[nodiscard]] QCoro::Task<std::optional<Table>> pickTable(FileDialogs &dialogs, const TableFiles &files);
