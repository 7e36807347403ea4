#pragma once

#include "patterns/document/PatternDocument.h"

#include <QLockFile>

/// A document in a file beside the library. The program that first writes or reads it holds it until it is removed or
/// this object goes; others can tell by that whether somebody still works on the document.
class RecoveryFile {
public:
    explicit RecoveryFile(const QString &path);

    /// Returns how many bytes it took. Throws a Failure and leaves the old version when the new one cannot be written
    /// completely.
    qint64 write(const PatternDocument &document);
    /// Nothing when another program holds the file or has removed it. Throws a Failure when it cannot be read.
    std::optional<PatternDocument> read();
    void remove();

private:
    const QString m_path;
    QLockFile m_lock;
};
