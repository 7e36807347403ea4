#include "RecoveryCopies.h"

#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"
#include "patterns/document/DocumentIds.h"
#include "patterns/document/UsedColors.h"
#include "store/documents/DocumentLibrary.h"
#include "store/documents/DocumentVersion.h"

static const QString ending = QStringLiteral(".pattern");

RecoveryCopies::RecoveryCopies(const QDir &profile, DocumentLibrary &library, Layers &layers)
    : m_folder(profile.filePath("recovery"))
    , m_library(library)
    , m_layers(layers)
{
    m_thread.setMaxThreadCount(1);
}

std::shared_ptr<RecoveryFile> RecoveryCopies::newFile() const
{
    m_folder.mkpath(".");
    return std::make_shared<RecoveryFile>(m_folder.filePath(newId() + ending));
}

void RecoveryCopies::tellNotWritten() const { tellFailure(m_layers, "editorNoRecoveryCopy"); }

QCoro::Task<> RecoveryCopies::bringBack()
{
    const QPointer self(this);
    for (const QString &name : m_folder.entryList({'*' + ending}, QDir::Files)) {
        try {
            co_await bringBack(std::make_shared<RecoveryFile>(m_folder.filePath(name)));
        } catch (const std::exception &error) {
            qWarning("A pattern cannot be recovered: %s", error.what()); // its file stays
        }
        if (!self)
            co_return;
    }
}

QCoro::Task<> RecoveryCopies::bringBack(std::shared_ptr<RecoveryFile> file)
{
    const QPointer self(this);
    const auto read = [file] { return file->read(); };
    const std::optional<PatternDocument> found = co_await inBackground(read, m_thread);
    if (!self || !found)
        co_return;
    if (!usedColorValues(*found).isEmpty()) {
        co_await store(*found);
        if (!self)
            co_return;
        m_layers.tell("editorRecovered", {{"name", found->name}}, {{"duration", 8000}});
    }
    m_thread.start([file] { file->remove(); });
}

QCoro::Task<> RecoveryCopies::store(PatternDocument found)
{
    const QPointer library(&m_library);
    const QString name = m_layers.language().translate("editorRecoveredName", {{"name", found.name}});
    const auto drawnIn = DocumentVersion::of(found);
    found.updatedAt = QDateTime::currentDateTime(); // so that it stands first
    ++found.revision;
    // The library may never have had it, or has another version, maybe from a save right before the crash.
    if (!co_await library->saveChanged(found, drawnIn, DocumentSettings::of(found)) && library)
        co_await library->save(copyOfDocument(found, newId(), name));
}
