#pragma once

class BossKey;
class QDir;
class QQuickWindow;
class QString;
class QWindow;

/// What the program asks of the operating system itself. Only Windows has all of it.
namespace System {

/// Whether the user has asked for windows without animations.
bool wantsNoAnimations();

/// Shows what the program prints in the console from which it was started.
void joinConsole();

/// Lets installers see that the program runs.
void announceProgram();

/// Lets no other user of the computer look into the folder of the profile.
void keepToUser(const QDir &profile);

/// Lets the program show fonts that are installed while it runs.
void followFonts();

/// Keeps a window that is about to appear out of sight until its first picture is drawn.
void hideUntilDrawn(QQuickWindow &window);

/// Tells of a failure without the program's own windows.
void tellFailure(const QString &title, const QString &text);

/// Lets the boss key work wherever the user is, for as long as there is the window.
void serveBossKey(BossKey &bossKey, QWindow &window);

} // namespace System
