#include "System.h"

#include "components/shortcuts/BossKey.h"

#include <QAbstractNativeEventFilter>
#include <QCoreApplication>
#include <QFontDatabase>
#include <cstdio>
#include <windows.h>

bool System::wantsNoAnimations()
{
    BOOL animations = TRUE;
    SystemParametersInfoW(SPI_GETCLIENTAREAANIMATION, 0, &animations, 0);
    return !animations;
}

void System::joinConsole()
{
    if (!AttachConsole(ATTACH_PARENT_PROCESS))
        return;
    for (FILE *stream : {stdout, stderr}) {
        if (_fileno(stream) < 0) // else it leads to a file or another program
            std::freopen("CONOUT$", "w", stream);
    }
}

void System::announceProgram()
{
    CreateMutexW(nullptr, TRUE, L"Local\\QuillMossHarborTileWorks"); // the system closes it when the program ends
}

/// Adding a font and removing it makes the toolkit read all others anew.
static void readFontsAnew()
{
    QFontDatabase::removeApplicationFont(
        QFontDatabase::addApplicationFont(":/assets/fonts/MaterialIcons-Outlined.ttf"));
}

class FontListener : public QAbstractNativeEventFilter {
private:
    bool nativeEventFilter(const QByteArray &, void *event, qintptr *) override
    {
        if (static_cast<const MSG *>(event)->message == WM_FONTCHANGE)
            QMetaObject::invokeMethod(QCoreApplication::instance(), readFontsAnew, Qt::QueuedConnection);
        return false;
    }
};

void System::followFonts()
{
    static FontListener listener;
    QCoreApplication::instance()->installNativeEventFilter(&listener);
}

static constexpr int bossKeyId = 45141;

static bool registerKey(HWND window, const SystemKey &key)
{
    UnregisterHotKey(window, bossKeyId);
    UINT modifiers = MOD_NOREPEAT;
    for (const auto &[modifier, flag] : {std::pair(Qt::ControlModifier, MOD_CONTROL),
                                         {Qt::ShiftModifier, MOD_SHIFT},
                                         {Qt::AltModifier, MOD_ALT},
                                         {Qt::MetaModifier, MOD_WIN}})
        modifiers |= key.modifiers & modifier ? flag : 0;
    return key.code == 0 || RegisterHotKey(window, bossKeyId, modifiers, UINT(key.code));
}

/// Belongs to the window, as the registered key does.
class BossKeyListener : public QObject, QAbstractNativeEventFilter {
public:
    BossKeyListener(BossKey &bossKey, QWindow &window)
        : QObject(&window)
        , m_bossKey(bossKey)
    {
        QCoreApplication::instance()->installNativeEventFilter(this);
    }

private:
    bool nativeEventFilter(const QByteArray &, void *event, qintptr *) override
    {
        const MSG &message = *static_cast<MSG *>(event);
        if (message.message != WM_HOTKEY || message.wParam != bossKeyId)
            return false;
        m_bossKey.toggle();
        return true;
    }

    BossKey &m_bossKey;
};

void System::serveBossKey(BossKey &bossKey, QWindow &window)
{
    new BossKeyListener(bossKey, window);
    // Registered for the window and not for the thread: so it also works while a dialog of the system is open.
    bossKey.begin([handle = HWND(window.winId())](const SystemKey &key) { return registerKey(handle, key); });
}
