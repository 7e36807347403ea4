#include "QuickStart.h"

#include "beads/inventory/InventoryController.h"
#include "components/files/PlatformImageService.h"
#include "editor/document/ProjectFiles.h"

void QuickStart::openProjectFile() { shared<ProjectFiles>().choose(); }

void QuickStart::pickPhoto()
{
    beginHere(); // a section may have been built below another page
    m_picking->run([this] { return shared<PlatformImageService>().pickOriginalImage(); },
                   [this](const std::optional<PickedImage> &image) {
                       if (!image || !isInFront())
                           return;
                       auto &inventory = shared<InventoryController>();
                       const BeadBrand brand = inventory.activeBrand();
                       const QList<PixelColor> palette = inventory.activeColors();
                       if (palette.isEmpty())
                           tell("imageToPixelNoPaletteSelected");
                       else
                           emit photoPicked({image->bytes, palette, brand.key});
                   });
}
