/*
 * Notes the texts that accessible value changes announce, until heard fetches and clears them.
 */
#include "ScreenReader.h"

#include <QAccessible>
#include <private/qguiapplication_p.h>
#include <qpa/qplatformaccessibility.h>
#include <qpa/qplatformintegration.h>

// Outside the class because the handler is a plain function without an object. Two readers at once
// would share this list, and the first to end would remove the handler.
static QStringList said;

static void note(QAccessibleEvent *event)
{
    if (event->type() != QAccessible::ValueChanged)
        return;
    const QVariant value = static_cast<QAccessibleValueChangeEvent *>(event)->value();
    if (value.typeId() == QMetaType::QString)
        said += value.toString();
}

void startScreenReader() { QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true); }

ScreenReader::ScreenReader()
{
    startScreenReader();
    said.clear();
    QAccessible::installUpdateHandler(note);
}

ScreenReader::~ScreenReader() { QAccessible::installUpdateHandler(nullptr); }

QString ScreenReader::heard() { return std::exchange(said, {}).join(" / "); }
