#pragma once

#include "beads/files/Table.h"

#include <QCoro/QCoroTask>
#include <QMetaType>
#include <functional>

/// Reads the lists of beads that people keep in spreadsheets and text files.
class TableFiles {
public:
    /// Whatever the format and the encoding. No rows when nothing of it can be read.
    [[nodiscard]] QCoro::Task<Table> read(QByteArray file) const;

    /// Decodes GB 18030, and answers with a null text for bytes that are none.
    QString (*chineseText)(const QByteArray &) = [](const QByteArray &) { return QString(); };
};
