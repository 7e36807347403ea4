#pragma once

#include <QList>
#include <QMap>
#include <QString>

/// The cells of a row that hold something, without the blanks around it, by their columns.
using TableRow = QMap<int, QString>;
using Table = QList<TableRow>;

/// The columns that spreadsheet programs have.
constexpr int mostColumns = 16384;
