#include "System.h"

#include "components/fonts/FontChange.h"
#include "components/shortcuts/BossKey.h"

#include <QAbstractNativeEventFilter>
#include <QCoreApplication>
#include <QFontDatabase>
#include <QQuickWindow>
#include <QTimer>
#include <cstdio>
#include <windows.h>
// After the one above:
#include <dwmapi.h>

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

void System::keepToUser(const QDir &) { } // where it lies, Windows does so

/// Adding a font and removing it makes the toolkit read all others anew.
static void readFontsAnew()
{
    changeFonts([] {
        QFontDatabase::removeApplicationFont(
            QFontDatabase::addApplicationFont(":/assets/fonts/MaterialIcons-Outlined.ttf"));
    });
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

static void setCloaked(const QWindow &window, BOOL isCloaked)
{
    DwmSetWindowAttribute(HWND(window.winId()), DWMWA_CLOAK, &isCloaked, sizeof(isCloaked));
}

void System::hideUntilDrawn(QQuickWindow &window)
{
    setCloaked(window, TRUE);
    const auto show = [&window] { setCloaked(window, FALSE); };
    QObject::connect(&window, &QQuickWindow::frameSwapped, &window, show,
                     Qt::ConnectionType(Qt::QueuedConnection | Qt::SingleShotConnection));
    QTimer::singleShot(2000, &window, show); // in case that no picture comes
}

void System::tellFailure(const QString &title, const QString &text)
{
    MessageBoxW(nullptr, LPCWSTR(text.utf16()), LPCWSTR(title.utf16()), MB_OK | MB_ICONERROR);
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

/// Tells one window of the program from those of others, and names the message by which one hides the others.
static const wchar_t *const programWindow = L"QuillMossHarborTileWorks";

static QList<HWND> otherWindows(HWND own)
{
    QList<HWND> windows;
    const WNDENUMPROC add = [](HWND window, LPARAM found) -> BOOL {
        if (GetPropW(window, programWindow))
            reinterpret_cast<QList<HWND> *>(found)->append(window);
        return TRUE;
    };
    EnumWindows(add, LPARAM(&windows));
    windows.removeOne(own);
    return windows;
}

/// Belongs to the window, as the registered key does.
class BossKeyListener : public QObject, QAbstractNativeEventFilter {
public:
    BossKeyListener(BossKey &bossKey, QWindow &window)
        : QObject(&window)
        , m_bossKey(bossKey)
        , m_window(HWND(window.winId()))
    {
        SetPropW(m_window, programWindow, m_window);
        bossKey.others = {[this] { return isOtherInSight(); }, [this](bool isHidden) { hideOthers(isHidden); }};
        QCoreApplication::instance()->installNativeEventFilter(this);
    }

private:
    bool nativeEventFilter(const QByteArray &, void *event, qintptr *) override
    {
        const MSG &message = *static_cast<MSG *>(event);
        if (message.message == WM_HOTKEY && message.wParam == bossKeyId)
            m_bossKey.toggle();
        else if (message.message == m_hideMessage && message.hwnd == m_window)
            m_bossKey.setHidden(message.wParam);
        else
            return false;
        return true;
    }

    bool isOtherInSight() const
    {
        const QList<HWND> others = otherWindows(m_window);
        return std::any_of(others.begin(), others.end(), [](HWND window) { return !IsIconic(window); });
    }

    /// Waits for them, so that the one that was in front is so again.
    void hideOthers(bool isHidden)
    {
        const QList<HWND> others = otherWindows(m_window);
        if (isHidden)
            m_front = GetForegroundWindow();
        for (HWND window : others)
            SendMessageTimeoutW(window, m_hideMessage, isHidden, 0, SMTO_ABORTIFHUNG, 500, nullptr);
        if (!isHidden && others.contains(m_front))
            SetForegroundWindow(m_front);
    }

    BossKey &m_bossKey;
    const HWND m_window;
    const UINT m_hideMessage = RegisterWindowMessageW(programWindow);
    HWND m_front = nullptr;
};

void System::serveBossKey(BossKey &bossKey, QWindow &window)
{
    new BossKeyListener(bossKey, window);
    // Registered for the window and not for the thread: so it also works while a dialog of the system is open.
    bossKey.begin([handle = HWND(window.winId())](const SystemKey &key) { return registerKey(handle, key); });
}
