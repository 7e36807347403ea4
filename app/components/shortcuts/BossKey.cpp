#include "BossKey.h"

void BossKey::setWindow(QWindow &window)
{
    m_window = &window;
    connect(&window, &QWindow::windowStateChanged, this, [this](Qt::WindowState state) {
        if (state != Qt::WindowMinimized)
            m_isHidden = false;
    });
}

bool BossKey::useDefaultKey()
{
    constexpr int f10 = 0x79;
    for (int code = f10; code > f10 - 4; --code) {
        if (setKey({code, {}}))
            return true;
    }
    return false;
}

bool BossKey::setBinding(const std::optional<KeyBinding> &binding)
{
    return setKey(binding ? systemKey(*binding) : SystemKey());
}

bool BossKey::setKey(const SystemKey &key)
{
    if (registerKey(key)) {
        m_key = key;
        return true;
    }
    registerKey(m_key);
    return false;
}

void BossKey::toggle()
{
    if (!m_window)
        return;
    if (m_isHidden)
        restore();
    else
        hide();
}

void BossKey::hide()
{
    // A minimised one has no place of its own. The user who hides it wants to be sure.
    m_place.reset();
    if (m_window->windowState() == Qt::WindowNoState)
        m_place = m_window->geometry();
    m_window->setWindowStates(m_window->windowStates() | Qt::WindowMinimized);
    m_isHidden = true;
}

void BossKey::restore()
{
    m_window->setWindowStates(m_window->windowStates() & ~Qt::WindowMinimized);
    // The system forgets the place of a window that was snapped to a side of the screen.
    if (m_place)
        m_window->setGeometry(*m_place);
    m_window->requestActivate();
}
