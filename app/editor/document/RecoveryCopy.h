#pragma once

#include "canvas/drawing/Drawing.h"
#include "editor/document/RecoveryCopies.h"

#include <QDeadlineTimer>

/// Keeps a copy of a document while it has work that the library lacks. Whatever ends the program, the copy stays until
/// somebody removes it.
class RecoveryCopy : public QObject {
    Q_OBJECT

public:
    /// The document is without what is drawn. Both may change.
    RecoveryCopy(RecoveryCopies &copies, const Drawing &drawing, const PatternDocument &document,
                 std::function<bool()> isNeeded);

    /// Writes it soon, together with what is drawn until then.
    void update();
    /// For when the work is saved or nobody wants it. The next change writes it again.
    void remove();

signals:
    /// A crash would lose the work. Comes once, until a copy can be written again.
    void failed();

private:
    [[nodiscard]] QCoro::Task<> writeUntilUpToDate();

    RecoveryCopies &m_copies;
    const Drawing &m_drawing;
    const PatternDocument &m_document;
    const std::function<bool()> m_isNeeded;
    const std::shared_ptr<RecoveryFile> m_file;
    bool m_isWanted = false;
    bool m_isWriting = false;
    /// Outlasts a stroke.
    QDeadlineTimer m_rest;
    /// The last version could not be written.
    bool m_hasFailed = false;
};
