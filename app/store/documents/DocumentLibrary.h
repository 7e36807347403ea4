#pragma once

#include "core/sharing/SharedObjects.h"
#include "patterns/document/PatternDocument.h"
#include "store/database/StoredSubject.h"
#include "store/documents/DocumentSummary.h"
#include "store/documents/StoredDocuments.h"
#include "store/folders/FolderIndex.h"

#include <QRgb>
#include <functional>

class Preferences;

/// The user's documents and their folders, for all who show, open or change them. Each task throws a Failure when it
/// does not succeed.
class DocumentLibrary : public StoredSubject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(DocumentLibrary)

public:
    DocumentLibrary(Database &database, Preferences &preferences, QObject *parent = nullptr);

    /// The last changed one first.
    [[nodiscard]] QCoro::Task<QList<DocumentSummary>> summaries();

    /// Nothing when there is none with this id. Of a damaged document comes what can be read; see foundDamaged.
    [[nodiscard]] QCoro::Task<std::optional<PatternDocument>> load(QString id);
    [[nodiscard]] QCoro::Task<bool> has(QString id);
    /// Fetches what only the cloud has of these documents. Answers whether all is here, after the user has been told
    /// why not. The room that knows the cloud sets it.
    std::function<QCoro::Task<bool>(QStringList ids)> haveContent;
    [[nodiscard]] QCoro::Task<> save(PatternDocument document);
    /// Answers nothing, and stores nothing, when the library has another version than the one that was changed. See
    /// saveChangedDocument.
    [[nodiscard]] QCoro::Task<std::optional<DocumentSettings>>
    saveChanged(PatternDocument document, DocumentVersion changed, DocumentSettings known);
    [[nodiscard]] QCoro::Task<> changeWorkflow(QString id, DocumentWorkflow workflow);
    /// Null for a document without a picture.
    [[nodiscard]] QCoro::Task<QImage> thumbnail(QString id);

    [[nodiscard]] QCoro::Task<QList<LibraryFolder>> folders();
    [[nodiscard]] QCoro::Task<FolderIndex> folderIndex();
    /// The id of the folder that the user last saved in; empty for none.
    QString lastFolder() const;
    void rememberFolder(const QString &id);

    /// The colour that the user last painted with in a document, and its code, as others may look the same.
    QRgb lastColor(const QString &documentId) const;
    QString lastColorCode(const QString &documentId) const;
    void rememberColor(const QString &documentId, QRgb color, const QString &code = {});
    /// Those of documents that are gone, whoever has deleted them.
    [[nodiscard]] QCoro::Task<> forgetOldColors();

signals:
    /// A document is not all there. What was stored of it is kept in the file "copy", unless that is empty.
    void foundDamaged(const QString &name, const QString &copy);

private:
    Preferences &m_preferences;
};
