#include "System.h"

#include <QDebug>

bool System::wantsNoAnimations() { return false; }

void System::joinConsole() { }

void System::announceProgram() { }

void System::followFonts() { }

void System::hideUntilDrawn(QQuickWindow &) { }

void System::tellFailure(const QString &title, const QString &text) { qCritical().noquote() << title + ":" << text; }

void System::serveBossKey(BossKey &, QWindow &) { }
