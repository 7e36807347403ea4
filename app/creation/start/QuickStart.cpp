#include "QuickStart.h"

#include "beads/inventory/InventoryController.h"
#include "components/files/FileDialogs.h"
#include "components/files/PlatformImageService.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/InBackground.h"
#include "patterns/document/DocumentIds.h"
#include "patterns/projectfile/ProjectFile.h"
#include "store/documents/DocumentLibrary.h"

static PatternDocument readProject(const QByteArray &file)
{
    try {
        return decodeProjectFile(file);
    } catch (const PxaFormatException &error) {
        throw Failure(error.what(), looksLikeProjectFile(file) ? "homeFileOpenFailed" : "homeFileFormatError");
    }
}

static QCoro::Task<std::optional<PatternDocument>> pickProject(FileDialogs &dialogs, DocumentLibrary &library)
{
    const QList<PickedFile> files = co_await dialogs.pickFiles({"pxa"});
    if (files.isEmpty())
        co_return std::nullopt;
    const auto read = [file = files.first().bytes] { return readProject(file); };
    PatternDocument document = co_await inBackground(read);
    // An old file must not take the place of what has been drawn since.
    if (co_await library.has(document.id))
        document = copyOfDocument(document, newId(), document.name);
    co_return document;
}

void QuickStart::openProjectFile()
{
    m_opening->run([this] { return pickProject(shared<FileDialogs>(), shared<DocumentLibrary>()); },
                   [this](const std::optional<PatternDocument> &document) {
                       if (document)
                           openInEditor(*document);
                   });
}

void QuickStart::pickPhoto()
{
    m_picking->run([this] { return shared<PlatformImageService>().pickOriginalImage(); },
                   [this](const std::optional<PickedImage> &image) {
                       if (!image || !isInFront())
                           return;
                       const auto &inventory = shared<InventoryController>();
                       const QList<PixelColor> palette = inventory.activeColors();
                       if (palette.isEmpty())
                           shared<Layers>().showToast(
                               shared<LanguageController>().translate("imageToPixelNoPaletteSelected"));
                       else
                           emit photoPicked({image->bytes, palette, inventory.state().brand->key});
                   });
}
