#pragma once

#include "beads/files/Table.h"

/// Whether a file is an archive, as spreadsheet programs write them today.
bool isWorkbook(QByteArrayView file);

/// The rows of the first sheet. None when the file is damaged, or so large that only an attacker would write it.
Table tableOfWorkbook(const QByteArray &file);
