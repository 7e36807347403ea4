#include "SystemMotion.h"

#include "api/secrets/SystemSecretStore.h"
#include "components/toolkit/Toolkit.h"
#include "shell/start/Application.h"
#include "shell/start/ProgramWindow.h"

#include <QIcon>
#include <QStandardPaths>
#include <QThreadPool>
#include <cstdlib>

int main(int argc, char **argv)
{
    const Toolkit toolkit(argc, argv);
    Toolkit::setApplicationName("Tessellane Guild");
    Toolkit::setApplicationVersion(PROGRAM_VERSION);
    Toolkit::setWindowIcon(QIcon(":/assets/image/app_icon.png"));

    int result = 0;
    {
        const QDir profile(QStandardPaths::writableLocation(QStandardPaths::AppDataLocation));
        Application application(profile, std::make_unique<SystemSecretStore>(profile.filePath("secrets.json")));
        application.motion.setReduced(systemWantsNoAnimations());
        application.referenceImages.folder =
            QStandardPaths::writableLocation(QStandardPaths::DocumentsLocation) + "/reference_images";
        const ProgramWindow window(application);
        application.startUp.start();
        result = Toolkit::exec();
    }
    QThreadPool::globalInstance()->waitForDone();
    // The toolkit would wait for the address of a server that is still looked up: half a minute without a network.
    std::_Exit(result);
}
