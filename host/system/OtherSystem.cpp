#include "System.h"

#include <QDebug>
#include <QDir>

bool System::wantsNoAnimations() { return false; }

void System::joinConsole() { }

void System::announceProgram() { }

void System::keepToUser(const QDir &profile)
{
    const auto onlyOwner = QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner;
    if (!profile.mkpath(".") || !QFile::setPermissions(profile.path(), onlyOwner))
        qWarning("Others may be able to read %s", qPrintable(profile.path()));
}

void System::followFonts() { }

void System::hideUntilDrawn(QQuickWindow &) { }

void System::tellFailure(const QString &title, const QString &text) { qCritical().noquote() << title + ":" << text; }

void System::serveBossKey(BossKey &, QWindow &) { }
