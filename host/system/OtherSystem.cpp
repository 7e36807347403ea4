#include "System.h"

bool System::wantsNoAnimations() { return false; }

void System::joinConsole() { }

void System::announceProgram() { }

void System::followFonts() { }

void System::serveBossKey(BossKey &, QWindow &) { }
