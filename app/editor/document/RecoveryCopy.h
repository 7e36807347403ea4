#pragma once

#include "canvas/drawing/Drawing.h"
#include "editor/document/RecoveryCopies.h"

/// Keeps a copy of a new canvas while it changes. Whatever ends the program, the copy stays until somebody removes it.
class RecoveryCopy : public QObject {
    Q_OBJECT

public:
    RecoveryCopy(RecoveryCopies &copies, const Drawing &drawing, const PatternDocument &document);

    /// Writes it soon, together with what is drawn until then.
    void update();
    /// Writes it with another document around what is drawn.
    void follow(const PatternDocument &document);
    /// For when the canvas is saved or nobody wants it. The next change writes it again.
    void remove();

private:
    [[nodiscard]] QCoro::Task<> writeUntilUpToDate();

    RecoveryCopies &m_copies;
    const Drawing &m_drawing;
    /// Without what is drawn.
    PatternDocument m_document;
    const std::shared_ptr<RecoveryFile> m_file;
    bool m_isWanted = false;
    bool m_isWriting = false;
    /// The last version could not be written.
    bool m_hasFailed = false;
};
