#pragma once

#include "backup/file/BackupReader.h"
#include "backup/file/BackupSections.h"
#include "patterns/document/PatternDocument.h"

/// Makes rows of the library's tables out of the entries of a backup.
class RestoredRows {
public:
    explicit RestoredRows(Connection &connection);

    /// Calls take for each row, a document before its frames and a frame before its layers. Throws a Failure that names
    /// an entry which doesn't fit.
    using Take = std::function<void(const BackupSection &section, const QVariantMap &row)>;
    void visit(const BackupEntry &entry, const Take &take) const;

    /// Whether a document stands there as older versions wrote it, which is also the form of a project file.
    static bool isProject(const BackupEntry &entry);
    static PatternDocument readProject(const BackupEntry &entry);

private:
    QVariantMap row(const QByteArray &place, QVariantMap values) const;
    void visitDocument(const QVariantMap &entry, const Take &take) const;
    static void visitProject(const PatternDocument &document, const Take &take);

    QHash<QByteArray, QList<BackupColumn>> m_columns;
};
