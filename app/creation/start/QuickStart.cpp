#include "QuickStart.h"

#include "beads/inventory/InventoryController.h"
#include "components/files/PlatformImageService.h"
#include "core/tasks/RunAlone.h"
#include "editor/document/ProjectFiles.h"

void QuickStart::openProjectFile() { shared<ProjectFiles>().choose(); }

void QuickStart::pickPhoto()
{
    beginHere(); // a section may have been built below another page
    runAlone(shared<InventoryController>().requireActiveBrand()); // nobody may have asked for its colours yet
    m_picking->run([this] { return shared<PlatformImageService>().pickOriginalImage(); },
                   [this](const std::optional<PickedImage> &image) {
                       if (!image || !isInFront())
                           return;
                       const auto &inventory = shared<InventoryController>();
                       const QList<PixelColor> palette = inventory.activeColors();
                       if (palette.isEmpty())
                           tell("imageToPixelNoPaletteSelected");
                       else
                           emit photoPicked({image->bytes, palette, inventory.state().brand->key});
                   });
}
