#pragma once

#include "core/sharing/SharedObjects.h"
#include "editor/document/RecoveryFile.h"

#include <QCoro/QCoroTask>
#include <QDir>
#include <QThreadPool>

class DocumentLibrary;
class Layers;

/// The copies of patterns with work that was not saved yet, beside the library. One that is left from a crash goes into
/// the library at the next start.
class RecoveryCopies : public QObject {
    Q_OBJECT

public:
    RecoveryCopies(const QDir &profile, DocumentLibrary &library, Layers &layers);

    /// Where a pattern that has just been opened gets its copy.
    std::shared_ptr<RecoveryFile> newFile() const;
    /// All work on the files is done here, in its order, so that what was removed never comes back.
    QThreadPool &thread() { return m_thread; }

    /// For when a canvas would get lost in a crash.
    void tellNotWritten() const;

    /// Stores what no running program works on, and tells the user: in its pattern, or as a new one where the library
    /// has none or another version.
    [[nodiscard]] QCoro::Task<> bringBack();

private:
    [[nodiscard]] QCoro::Task<> bringBack(std::shared_ptr<RecoveryFile> file);
    [[nodiscard]] QCoro::Task<> store(PatternDocument found);

    const QDir m_folder;
    DocumentLibrary &m_library;
    Layers &m_layers;
    QThreadPool m_thread;
};
