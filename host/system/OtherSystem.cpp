#include "System.h"

bool System::wantsNoAnimations() { return false; }

void System::joinConsole() { }

void System::announceProgram() { }

void System::serveBossKey(BossKey &, QWindow &) { }
