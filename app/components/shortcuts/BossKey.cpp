#include "BossKey.h"

void BossKey::setWindow(QWindow &window)
{
    m_window = &window;
    connect(&window, &QWindow::windowStateChanged, this, [this](Qt::WindowState state) {
        if (state == Qt::WindowMinimized)
            return;
        m_isHidden = false;
        m_place.reset();
    });
}

void BossKey::begin(const std::function<bool(const SystemKey &)> &registerKey)
{
    m_registerKey = registerKey;
    if (!useBinding())
        useDefaultKey();
}

void BossKey::useDefaultKey()
{
    constexpr int f10 = 0x79;
    for (int code = f10; code > f10 - 4; --code) {
        if (setKey({code, {}}))
            return;
    }
}

bool BossKey::setBinding(const std::optional<KeyBinding> &binding)
{
    return std::exchange(m_binding, binding) == binding || !m_registerKey || useBinding();
}

bool BossKey::useBinding()
{
    const auto key = m_binding ? systemKey(*m_binding) : SystemKey();
    return key && setKey(*key);
}

bool BossKey::setKey(const SystemKey &key)
{
    if (m_registerKey(key)) {
        m_key = key;
        return true;
    }
    m_registerKey(m_key);
    return false;
}

void BossKey::toggle()
{
    if (!m_window)
        return;
    if (m_isHidden && !others.isOneInSight()) {
        restore();
        m_window->requestActivate();
        others.setHidden(false);
    } else {
        others.setHidden(true);
        setHidden(true);
    }
}

void BossKey::setHidden(bool isHidden)
{
    if (isHidden == m_isHidden)
        return;
    if (isHidden)
        hide();
    else
        restore();
}

void BossKey::hide()
{
    // A minimised one has no place of its own. The user who hides it wants to be sure.
    const bool hasPlace = m_window->windowState() == Qt::WindowNoState;
    const QRect place = m_window->frameGeometry();
    m_window->setWindowStates(m_window->windowStates() | Qt::WindowMinimized);
    // Not before, as the news of an earlier change may have come just now.
    m_isHidden = true;
    m_place = hasPlace ? std::optional(place) : std::nullopt;
    m_screens = screens();
}

void BossKey::bringBack()
{
    if (!m_window || !m_window->windowStates().testFlag(Qt::WindowMinimized))
        return;
    restore();
    m_window->requestActivate();
}

void BossKey::restore()
{
    const auto place = std::exchange(m_place, {}); // which ends with the next line
    m_window->setWindowStates(m_window->windowStates() & ~Qt::WindowMinimized);
    // The system forgets the place of a window that was snapped to a side of the screen. Only other screens give it
    // another one, as the user may have put it partly outside.
    if (place)
        placeWithFrame(*m_window, screens() == m_screens ? *place : placeWithin(screens(), *place));
}
