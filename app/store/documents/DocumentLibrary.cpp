/*
 * Offers the stored documents as coroutines, by handing free functions and their values to the
 * database's thread: read for looking up, change for work that must happen completely or not at
 * all. Loading alone has a second path, which salvages a damaged document, marks it and tells of
 * it by a signal. The last colours and the last folder lie in the preferences instead, under keys
 * made from the document's id, and are cleared out by comparing them with the ids in the library.
 */
#include "DocumentLibrary.h"

#include "core/pictures/Thumbnail.h"
#include "core/settings/Preferences.h"
#include "core/tasks/Attempt.h"
#include "store/database/DatabaseError.h"
#include "store/documents/DamagedDocument.h"
#include "store/documents/DocumentList.h"
#include "store/folders/LibraryFolders.h"
#include "store/sync/SyncEntityStates.h"

#include <QImage>
#include <QPointer>

static const QString lastFolderKey = QStringLiteral("library_last_save_folder_id");

static QString colorKey(const QString &documentId) { return "current_color_" + documentId; }
// This key also begins with the prefix of colorKey, so forgetOldColors finds both kinds with one
// prefix.
static QString colorCodeKey(const QString &documentId) { return "current_color_code_" + documentId; }

DocumentLibrary::DocumentLibrary(Database &database, Preferences &preferences, QObject *parent)
    : StoredSubject(database, {"documents", "categories"}, parent)
    , m_preferences(preferences)
{
}

QCoro::Task<QList<DocumentSummary>> DocumentLibrary::summaries() { return read(documentSummaries); }

QCoro::Task<std::optional<PatternDocument>> DocumentLibrary::load(QString id)
{
    // The library object may be destroyed while the coroutine waits, so it is checked after a wait
    // before a member is used.
    const QPointer self(this);
    try {
        // The id is copied rather than moved, as the salvage below needs it again.
        co_return co_await read(loadDocument, id);
    } catch (const RecordError &error) {
        qWarning("A document is damaged: %s", error.what());
    } catch (const DatabaseError &error) {
        // Other troubles, such as a locked file, say nothing about the document and go to the
        // caller.
        if (!error.isDamage())
            throw;
    }
    if (!self)
        co_return std::nullopt;
    const SalvagedDocument salvaged = co_await read(salvageDocument, id, database().file());
    if (self)
        co_await attempt(change(noteDamaged, QStringList(id)));
    // The signal comes before the caller receives the document. If the library object is gone by
    // now, the mark or the signal is skipped, but the document is still returned.
    if (self)
        emit foundDamaged(salvaged.document.name, salvaged.copy);
    co_return salvaged.document;
}

QCoro::Task<bool> DocumentLibrary::has(QString id) { return read(hasDocument, std::move(id)); }

QCoro::Task<> DocumentLibrary::save(PatternDocument document) { return change(saveDocument, std::move(document)); }

QCoro::Task<std::optional<DocumentSettings>>
DocumentLibrary::saveChanged(PatternDocument document, DocumentVersion changed, DocumentSettings known)
{
    return change(saveChangedDocument, std::move(document), std::move(changed), std::move(known));
}

QCoro::Task<> DocumentLibrary::changeWorkflow(QString id, DocumentWorkflow workflow)
{
    return change(updateDocumentWorkflow, std::move(id), workflow);
}

QCoro::Task<QImage> DocumentLibrary::thumbnail(QString id)
{
    co_return co_await decodeThumbnail(co_await read(documentThumbnail, std::move(id)));
}

QCoro::Task<QList<LibraryFolder>> DocumentLibrary::folders() { return read(libraryFolders); }

// The colons are needed, as the member hides the free function of the same name.
QCoro::Task<FolderIndex> DocumentLibrary::folderIndex() { return read(::folderIndex); }

QString DocumentLibrary::lastFolder() const { return m_preferences.text(lastFolderKey).value_or(""); }

void DocumentLibrary::rememberFolder(const QString &id) { m_preferences.store(lastFolderKey, id); }

QRgb DocumentLibrary::lastColor(const QString &documentId) const
{
    bool isColor = false;
    // A missing entry becomes an empty text, which is no number, so the answer is black. The flag
    // tells this apart from a stored 0.
    const QRgb color = m_preferences.text(colorKey(documentId)).value_or("").toUInt(&isColor);
    return isColor ? color : qRgb(0, 0, 0);
}

QString DocumentLibrary::lastColorCode(const QString &documentId) const
{
    return m_preferences.text(colorCodeKey(documentId)).value_or("");
}

void DocumentLibrary::rememberColor(const QString &documentId, QRgb color, const QString &code)
{
    m_preferences.store(colorKey(documentId), color);
    m_preferences.store(colorCodeKey(documentId), code);
}

QCoro::Task<> DocumentLibrary::forgetOldColors()
{
    const QPointer self(this);
    // True includes documents whose content is still on the server, so their colours are kept.
    const QStringList ids = co_await read(documentIds, true);
    if (!self)
        co_return;
    QSet<QString> present;
    for (const QString &id : ids)
        present << colorKey(id) << colorCodeKey(id);
    // With an empty id, colorKey gives the bare prefix, so other preferences are not touched.
    m_preferences.removeIf([&](const QString &key) { return key.startsWith(colorKey({})) && !present.contains(key); });
}
