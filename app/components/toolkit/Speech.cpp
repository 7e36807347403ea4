#include "Speech.h"

#include <QAccessible>
#include <QGuiApplication>

Speech::Speech(QQuickItem &view)
    : QObject(&view)
    , m_view(view)
{
    // Later, as much changes with the keyboard itself.
    connect(&view, &QQuickItem::activeFocusChanged, this, &Speech::noticeKeyboard, Qt::QueuedConnection);
    noticeKeyboard();
}

void Speech::noticeKeyboard() { m_hasKeyboard = m_view.hasActiveFocus(); }

void Speech::setText(const QString &text)
{
    if (std::exchange(m_text, text) == text)
        return;
    emit textChanged();
    if (m_hasKeyboard && m_view.hasActiveFocus())
        say(text);
}

void Speech::say(const QString &text)
{
    // On Linux screen readers follow names and descriptions themselves, and Qt warns of such a value.
    static const bool isLinux = QStringList{"xcb", "wayland"}.contains(QGuiApplication::platformName());
    if (text.isEmpty() || isLinux)
        return;
    QAccessibleValueChangeEvent event(&m_view, text); // which Windows says, whatever the view is
    QAccessible::updateAccessibility(&event);
}
