#include "ProjectFiles.h"

#include "beads/adaptation/BrandAdaptation.h"
#include "canvas/tools/ToolBox.h"
#include "components/files/FileDialogs.h"
#include "components/files/PlatformFileIo.h"
#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/layers/LoadingOverlay.h"
#include "components/layers/dialogs/BackupLocation.h"
#include "components/navigation/StillHere.h"
#include "components/texts/LanguageController.h"
#include "core/files/FileNames.h"
#include "core/files/SafeFile.h"
#include "core/tasks/InBackground.h"
#include "core/tasks/Logged.h"
#include "editor/colortools/ColorCheck.h"
#include "editor/document/DrawnState.h"
#include "editor/document/OpenDocument.h"
#include "patterns/document/DocumentIds.h"
#include "patterns/projectfile/ProjectFile.h"
#include "store/documents/DocumentLibrary.h"

#include <QDir>
#include <QFileInfo>
#include <QTimer>

/// In bytes. The largest canvas, painted all over, takes less than a third of it.
static constexpr qint64 largestFile = 1 << 30;
/// From here on the user notices that it takes its time.
static constexpr qint64 largeFile = 1 << 20;

ProjectFiles::ProjectFiles(DocumentLibrary &library, FileDialogs &dialogs, PlatformFileIo &files, Router &router,
                           Layers &layers, BrandAdaptation &adaptation, ToolBox &tools)
    : m_library(library)
    , m_dialogs(dialogs)
    , m_files(files)
    , m_router(router)
    , m_layers(layers)
    , m_adaptation(adaptation)
    , m_tools(tools)
{
}

void ProjectFiles::choose() { runAlone(openChosen()); }

void ProjectFiles::open(const QString &path) { runAlone(openFile(path)); }

void ProjectFiles::open(const QUrl &address)
{
    const QString path = QDir::fromNativeSeparators(address.toLocalFile());
    if (path.startsWith("//"))
        tellFailure(m_layers, "fileOnOtherComputer");
    else
        open(path);
}

void ProjectFiles::save(const PatternDocument &document, Drawing &drawing) { runAlone(saveFile(document, &drawing)); }

QCoro::Task<> ProjectFiles::openChosen()
{
    const QPointer self(this);
    const QStringList paths = co_await m_dialogs.openFiles({"pxa"});
    if (self && !paths.isEmpty())
        co_await openFile(paths.first());
}

static QByteArray readProjectFile(const QString &path)
{
    const QFileInfo info(path);
    const auto file = info.isFile() && info.size() <= largestFile ? readFile(path) : std::nullopt;
    if (!file)
        throw Failure(path + " cannot be read", "fileOpenError");
    return *file;
}

static PatternDocument decodeProject(const QByteArray &file, const QString &path)
{
    try {
        return decodeProjectFile(file);
    } catch (const PxaFormatException &error) {
        const bool isPicture = mimeTypeForExtension(QFileInfo(path).suffix()).startsWith("image/");
        throw Failure(path + ": " + error.what(),
                      looksLikeProjectFile(file) ? "homeFileOpenFailed"
                          : isPicture            ? "homeFileIsPicture"
                                                 : "homeFileFormatError");
    }
}

static PatternDocument readProject(const QString &path)
{
    const QByteArray file = logged("PlatformFileIo.pickProjectFileBytes error:", [&] { return readProjectFile(path); });
    return logged("PlatformFileIo.openProjectFromBytes error:", [&] { return decodeProject(file, path); });
}

/// Whether a file has nothing that the library lacks. Its name is the user's own matter.
static bool hasSameContent(PatternDocument stored, const PatternDocument &file)
{
    stored.name = file.name;
    stored.createdAt = file.createdAt;
    stored.updatedAt = file.updatedAt;
    return encodeProjectFile(stored) == encodeProjectFile(file);
}

/// Whether an open page would save this document once it closes.
static bool isBeingDrawn(const QString &id, const PageStack &pages)
{
    return std::ranges::any_of(pages.questions(), [&](const ClosingQuestion &question) {
        const auto *open = qobject_cast<const OpenDocument *>(question.asker);
        return open && open->id() == id && open->hasUnsavedWork();
    });
}

QCoro::Task<> ProjectFiles::openFile(QString path)
{
    const QPointer self(this);
    const StillHere isAwaited(m_router, this);
    std::unique_ptr<LoadingOverlay> overlay;
    if (QFileInfo(path).size() > largeFile)
        overlay = std::make_unique<LoadingOverlay>(m_layers);
    try {
        const auto read = [path] { return readProject(path); };
        PatternDocument document = co_await inBackground(read);
        if (!isAwaited())
            co_return;
        if (isBeingDrawn(document.id, *m_router.pages())) {
            // What the library has of it, and what the file may replace, is known once the user has left.
            const auto openAgain = [this, path] { open(path); };
            m_router.go("home", {}, {}, [this, openAgain] { QTimer::singleShot(0, this, openAgain); });
            co_return;
        }
        const std::optional<PatternDocument> stored = co_await m_library.load(document.id);
        bool isStored = false;
        if (stored) {
            const auto compare = [stored, document] { return hasSameContent(*stored, document); };
            isStored = co_await inBackground(compare);
        }
        if (!isAwaited())
            co_return;
        // An old file must not take the place of what has been drawn since.
        const bool isOld = stored && !isStored && document.updatedAt < stored->updatedAt;
        if (stored && !isStored)
            document = copyOfDocument(document, newId(),
                                      m_layers.language().translate("layerCopySuffix", {{"name", document.name}}));
        overlay.reset();
        QVariantMap place{{"docId", document.id}};
        QVariant unknown;
        if (!isStored) {
            const auto adapted = co_await m_adaptation.adaptWhenNeeded(document, BrandAdaptation::Import);
            if (!adapted || !isAwaited())
                co_return;
            unknown = QVariant::fromValue(*adapted);
            if (isOld && adapted->paletteAdaptedAt == document.paletteAdaptedAt)
                place["isInFile"] = true;
        }
        m_router.go("editorDocument", place, unknown, [this] {
            m_tools.reset();
            m_layers.tell("fileOpenSuccess");
        });
    } catch (const Failure &error) {
        if (self)
            tellFailure(m_layers, error);
    }
}

QCoro::Task<> ProjectFiles::saveFile(PatternDocument document, QPointer<Drawing> drawing)
{
    const QPointer self(this);
    const QString offered = fileNameFor(document.name);
    const QString name = (co_await m_layers.ask("Tessellane.Editor/SaveAsDialog", {{"name", offered}})).toString();
    if (!self || !drawing || name.isEmpty() || !co_await checkColors(*drawing, m_layers) || !self || !drawing)
        co_return;
    if (name != offered) // else the document keeps its own, with all its signs
        document.name = name;
    document.updatedAt = QDateTime::currentDateTime();
    try {
        const auto encode = [document, drawn = DrawnState::of(*drawing)] {
            return encodeProjectFile(drawn.storedIn(document));
        };
        const QByteArray file = co_await inBackground(encode);
        if (!self)
            co_return;
        const SaveResult result = co_await m_files.saveBytes(file, "pxa", name);
        if (self)
            showSavedFile(m_layers, "fileExportSuccess", result);
    } catch (const Failure &error) {
        if (self)
            tellFailure(m_layers, error);
    }
}
