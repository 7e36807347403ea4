/*
 * Filters the key events of one window and collects a colour code while Alt is down. A key press
 * goes through isElsewhere, then press, which extends, shortens or drops the code; the release of
 * Alt hands it to take, which sets the paint of the shared tool box.
 */
#include "ColorCodeTyping.h"

#include "canvas/tools/ToolBox.h"

#include <QQuickItem>

void ColorCodeTyping::setWindow(QQuickWindow *window)
{
    if (m_window)
        m_window->removeEventFilter(this);
    m_window = window;
    if (m_window)
        m_window->installEventFilter(this);
}

QStringList ColorCodeTyping::candidates() const
{
    QStringList found;
    const QList<PixelColor> colors = m_drawing && !m_code.isEmpty() ? m_drawing->colors() : QList<PixelColor>();
    for (const PixelColor &entry : colors) {
        // Stops at five matches in palette order, so a short code may have more than are listed.
        if (found.size() < 5 && entry.code.startsWith(m_code, Qt::CaseInsensitive))
            found += entry.code;
    }
    return found;
}

void ColorCodeTyping::setCode(const QString &code)
{
    if (std::exchange(m_code, code) != code)
        emit codeChanged();
}

bool ColorCodeTyping::isElsewhere() const
{
    const QQuickItem *item = m_window->activeFocusItem();
    if (item && item->flags().testFlag(QQuickItem::ItemAcceptsInputMethod))
        return true;
    // Climbs the parents to see whether the focus lies within an overlay; running out of parents
    // gives null, thus false.
    while (item && !item->inherits("QQuickOverlay"))
        item = item->parentItem();
    return item;
}

bool ColorCodeTyping::eventFilter(QObject *, QEvent *event)
{
    switch (event->type()) {
    case QEvent::KeyPress:
        if (!m_isEnabled || isElsewhere()) {
            setCode({});
            return false;
        }
        return press(*static_cast<QKeyEvent *>(event));
    case QEvent::KeyRelease:
        // Without a code the release of Alt passes on, so the window can still use it.
        if (static_cast<QKeyEvent *>(event)->key() != Qt::Key_Alt || m_code.isEmpty())
            return false;
        take(m_code);
        setCode({});
        return true;
    case QEvent::FocusOut: // Alt + Tab
        // The release of Alt would go to another window, and the code would linger.
        setCode({});
        return false;
    default:
        return false;
    }
}

bool ColorCodeTyping::press(const QKeyEvent &key)
{
    // Alt must be the only modifier besides GroupSwitch. Shift ends the code, and so does a keypad
    // digit, which carries a modifier of its own.
    if ((key.modifiers() & ~Qt::GroupSwitchModifier) != Qt::AltModifier) {
        setCode({});
        return false;
    }
    if (key.key() == Qt::Key_Escape && !m_code.isEmpty()) {
        setCode({});
        return true;
    }
    if (key.key() == Qt::Key_Backspace && !m_code.isEmpty()) {
        setCode(m_code.chopped(1));
        return true;
    }
    const bool isPartOfCode =
        (key.key() >= Qt::Key_A && key.key() <= Qt::Key_Z) || (key.key() >= Qt::Key_0 && key.key() <= Qt::Key_9);
    // Qt's values for these keys equal the capital letters and digits, so the code is in capitals.
    if (isPartOfCode && !key.isAutoRepeat())
        setCode(m_code + QChar(key.key()));
    // Repeats of a held key add nothing but are still swallowed.
    return isPartOfCode;
}

void ColorCodeTyping::take(const QString &code)
{
    const QList<PixelColor> colors = m_drawing ? m_drawing->colors() : QList<PixelColor>();
    const auto isMeant = [&](const PixelColor &entry) { return entry.code.compare(code, Qt::CaseInsensitive) == 0; };
    // Only a whole code counts: "A1" never takes "A10", and an unknown code leaves the paint as it
    // is.
    if (const auto entry = std::ranges::find_if(colors, isMeant); entry != colors.end())
        shared<ToolBox>().setPaint(CellColor(*entry));
}
