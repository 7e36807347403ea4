#include "QuickStart.h"

#include "components/files/PlatformImageService.h"
#include "editor/document/ProjectFiles.h"

void QuickStart::openProjectFile() { shared<ProjectFiles>().choose(); }
void QuickStart::openProjectFile(const QUrl &address) { shared<ProjectFiles>().open(address); }

void QuickStart::pickPhoto()
{
    beginHere(); // a section may have been built below another page
    m_picking->run([this] { return shared<PlatformImageService>().pickOriginalImage(); },
                   [this](const std::optional<PickedImage> &image) {
                       if (!image || !isInFront())
                           return;
                       if (const auto input = withBeads(image->bytes))
                           emit photoPicked(*input);
                   });
}
