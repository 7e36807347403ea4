#pragma once

#include "editor/document/DrawnState.h"
#include "editor/document/RecoveryCopy.h"
#include "store/documents/DocumentSettings.h"
#include "store/documents/DocumentVersion.h"

#include <QFuture>
#include <QTimer>

class DocumentLibrary;
class Layers;

/// Keeps the work on a document from getting lost: knows what the library does not have yet, saves it when asked and by
/// itself, and has a recovery copy of it until then. What cannot be saved, it tells the user.
class DocumentKeeper : public QObject {
    Q_OBJECT

public:
    /// The document is as the library has it, or would have it; what is drawn since is in the drawing.
    DocumentKeeper(PatternDocument &document, const Drawing &drawing, DocumentLibrary &library, RecoveryCopies &copies,
                   Layers &layers, QObject *parent);

    // How the work begins. The drawing shows the document already.
    void beginStored(const DocumentVersion &version);
    void beginNew(bool isInFile);

    /// All cells have other colours now.
    void noteNewColors();

    bool isStored() const { return m_isStored; }
    bool hasUnsavedWork() const;

    // These answer whether the library has it now. Failures are shown.
    [[nodiscard]] QCoro::Task<bool> save();
    /// Only for a document that is saved.
    [[nodiscard]] QCoro::Task<bool> markDone();

    /// Lets the user decide about what is drawn: it is not saved without him, unless he draws on. First the save under
    /// way comes to its end.
    [[nodiscard]] QCoro::Task<> pause();
    void resume() { m_leftUnsaved = {}; }
    /// Nothing shall come back after a crash, unless the user draws on.
    void removeRecoveryCopy() { m_recoveryCopy.remove(); }

signals:
    /// The document is another one in the library, or has other settings or another publication there.
    void changed();

private:
    [[nodiscard]] QCoro::Task<> autosave();
    /// The community may get the document, review it or lose it while it is open.
    [[nodiscard]] QCoro::Task<> followPublication();

    PatternDocument &m_document;
    const Drawing &m_drawing;
    DocumentLibrary &m_library;
    Layers &m_layers;

    bool m_isStored = false;
    DocumentVersion m_savedVersion;
    /// What the library has of the drawing.
    DrawnState m_saved;
    DocumentSettings m_savedSettings;
    /// What the user may choose not to save, or has chosen so while a page below kept this one open.
    DrawnState m_leftUnsaved;
    RecoveryCopy m_recoveryCopy;
    /// Ends with the save under way.
    QFuture<void> m_saving;
    QTimer m_autosave{this};
};
