#pragma once

#include "store/database/Connection.h"

/// A table of the library, as one part of a backup.
struct BackupSection {
    enum Kind {
        Strict,
        Forgiving, ///< Whatever a row lacks is empty, except for its ids.
        /// Other programs don't know it: it stands in the file only when there are rows, and a file without it leaves
        /// the table alone.
        Optional,
    };

    /// Where its rows stand in the file.
    QByteArray place;
    QString table;
    QString order;
    /// The keys of a row in their order, each with its column where that has another name. What else the table has
    /// follows, so that nothing is lost.
    QString keys;
    Kind kind = Strict;
};

namespace BackupPlace {
inline constexpr auto documents = "documents";
inline constexpr auto frames = "documents/frames";
inline constexpr auto layers = "documents/frames/layers";
inline constexpr auto sync = "sync";
}

/// All of them, in the order of the file.
const QList<BackupSection> &backupSections();
const BackupSection &backupSection(const QByteArray &place);

/// A column of a section's table, under its key in the file.
struct BackupColumn {
    QByteArray key;
    QString name;
    bool isText = false;
    /// The number of the row, which can't be anything else. Other columns for numbers take texts, too.
    bool isRowNumber = false;
    /// Every row needs a value.
    bool isRequired = false;
    /// A row without a value takes the usual one.
    bool hasDefault = false;
};
QList<BackupColumn> columnsOf(Connection &connection, const BackupSection &section);
