#include "UserPresence.h"

#include <QGuiApplication>

UserPresence::UserPresence(QObject *parent)
    : QObject(parent)
{
    m_patience.setSingleShot(true);
    connect(&m_patience, &QTimer::timeout, this, &UserPresence::changed);
    qGuiApp->installEventFilter(this);
}

void UserPresence::setPatience(int milliseconds)
{
    m_patience.start(milliseconds);
    emit changed();
}

bool UserPresence::eventFilter(QObject *, QEvent *event)
{
    if (event->isInputEvent() && event->spontaneous()) { // views that move below a resting pointer make their own
        const bool wasHere = isHere();
        m_patience.start();
        if (!wasHere)
            emit changed();
    }
    return false;
}
