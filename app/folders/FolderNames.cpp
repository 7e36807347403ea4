#include "FolderNames.h"

#include "components/layers/FailureToast.h"
#include "components/layers/Layers.h"
#include "components/texts/LanguageController.h"
#include "folders/NameRule.h"
#include "store/folders/LibraryFolders.h"

QCoro::Task<QString> askForFolderName(Layers &layers, FolderIndex tree, QString parentId, QString renamedId)
{
    const LanguageController &language = layers.language();
    NameRule rule([&](const QString &name) { return tree.nameProblem(name, parentId, renamedId); });
    const QString title = !renamedId.isEmpty() ? "assetsRename"
        : parentId.isEmpty()                   ? "libraryCreateFolder"
                                               : "libraryNewSubfolder";
    const QVariantMap question{{"title", language.translate(title)},
                               {"name", tree.folder(renamedId).name},
                               {"hint", language.translate("libraryFolderNameHint")},
                               {"lengthLimit", FolderIndex::longestName},
                               {"confirmText", language.translate(renamedId.isEmpty() ? "libraryCreate" : title)},
                               {"rule", QVariant::fromValue(&rule)}};
    co_return (co_await layers.ask("Tessellane.Folders/NameInputSheet", question)).toString();
}

QCoro::Task<QString> makeNamedFolder(DocumentLibrary &library, Layers &layers, QString parentId)
{
    const QPointer there(&layers); // the other goes with it
    try {
        const FolderIndex tree = co_await library.folderIndex();
        if (!there)
            co_return QString();
        if (!tree.canAddTo(parentId))
            throw Failure("too many folders in each other", "libraryFolderDepthLimit");
        const QString name = co_await askForFolderName(layers, tree, parentId);
        if (!name.isEmpty())
            co_return co_await library.change(addFolder, parentId, name);
    } catch (const Failure &failure) {
        if (there)
            tellFailure(layers, failure);
    }
    co_return QString();
}
