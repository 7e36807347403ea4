#include "ScreenReader.h"

#include <private/qguiapplication_p.h>
#include <qpa/qplatformaccessibility.h>
#include <qpa/qplatformintegration.h>

void startScreenReader() { QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true); }
