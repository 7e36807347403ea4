#include "SystemMotion.h"

#include "api/secrets/SystemSecretStore.h"
#include "components/toolkit/Toolkit.h"
#include "shell/start/Application.h"
#include "shell/start/ProgramWindow.h"

#include <QIcon>
#include <QStandardPaths>

int main(int argc, char **argv)
{
    const Toolkit toolkit(argc, argv);
    Toolkit::setApplicationName("Tessellane Guild");
    Toolkit::setApplicationVersion(PROGRAM_VERSION);
    Toolkit::setWindowIcon(QIcon(":/assets/image/app_icon.png"));

    const QDir profile(QStandardPaths::writableLocation(QStandardPaths::AppDataLocation));
    Application application(profile, std::make_unique<SystemSecretStore>(profile.filePath("secrets.json")));
    application.motion.setReduced(systemWantsNoAnimations());
    const ProgramWindow window(application);
    application.startUp.start();
    return Toolkit::exec();
}
