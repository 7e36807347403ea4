#include "DoubleClickGuard.h"

#include "components/navigation/Router.h"

#include <QGuiApplication>
#include <QPointerEvent>
#include <QStyleHints>
#include <QWindow>

DoubleClickGuard::DoubleClickGuard(Router &router, QWindow &window)
    : QObject(&window)
{
    // Who presses "back" twice wants to go back twice, but not who presses what ends the work of a page.
    for (const PageStack *stack : router.sections() + QList{router.pages()}) {
        connect(stack, &PageStack::rowsInserted, this, [this] { m_pageHasCome = true; });
        connect(stack, &PageStack::answered, this, [this] { m_pageHasCome = true; });
    }
    qGuiApp->installEventFilter(this); // one of the window itself would not see what those of its dialogs take
}

bool DoubleClickGuard::eventFilter(QObject *receiver, QEvent *event)
{
    if (receiver != parent() || !holdsBack(*event))
        return false;
    event->accept(); // or a touch or a pen would come again as a mouse
    return true;
}

bool DoubleClickGuard::holdsBack(const QEvent &event)
{
    switch (event.type()) {
    case QEvent::MouseButtonPress:
    case QEvent::TouchBegin:
    case QEvent::TabletPress:
        return m_isHoldingBack = isMeantForPageBelow(static_cast<const QPointerEvent &>(event));
    case QEvent::MouseButtonDblClick:
    case QEvent::MouseMove:
    case QEvent::TouchUpdate:
    case QEvent::TabletMove:
        return m_isHoldingBack;
    case QEvent::MouseButtonRelease:
    case QEvent::TouchEnd:
    case QEvent::TouchCancel:
    case QEvent::TabletRelease:
        return std::exchange(m_isHoldingBack, false);
    default:
        return false;
    }
}

bool DoubleClickGuard::isMeantForPageBelow(const QPointerEvent &press)
{
    const QStyleHints &habits = *QGuiApplication::styleHints();
    const QPointF place = press.points().first().position();
    const bool followsTheLast = press.timestamp() - m_pressTime < quint64(habits.mouseDoubleClickInterval())
        && (place - m_pressPlace).manhattanLength() <= habits.touchDoubleTapDistance(); // the wider one: hands shake
    m_pressTime = press.timestamp();
    m_pressPlace = place;
    m_pageHasCome = m_pageHasCome && followsTheLast;
    return m_pageHasCome;
}
