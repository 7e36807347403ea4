#pragma once

#include "core/record/RecordFields.h"
#include "core/tasks/Progress.h"

#include <QByteArray>
#include <QVariantMap>
#include <functional>

// What is wrong with a file, as the user shall read it.
RecordError damagedBackup(const QString &entry);
Failure foreignBackup(const QString &path);

/// A part of a backup: something that the file says of itself, a row of a table, or a document with all that it
/// consists of.
struct BackupEntry {
    /// Where it stands, such as "version" or "beadTasks/groups".
    QByteArray place;
    /// Its own key, where entries are no list.
    QByteArray key;
    /// An object is a QVariantMap, a list a QVariantList, and a text a QByteArray. The cells of a layer are always one
    /// text, also where they are an object in the file.
    QVariant value;

    /// Whether it stands in one of the sections.
    bool isRow() const { return place != "counts" && value.typeId() == QMetaType::QVariantMap; }
};

/// Hands over the entries of a backup one after the other, as a large one doesn't fit into memory. Whatever else stands
/// in the file is passed over. Throws a Failure that tells the user what is wrong with the file.
void readBackupEntries(const QString &path, const std::function<void(BackupEntry)> &take,
                       const Progress &progress = {});
