#include "TouchButton.h"

#include "components/press/PressedThing.h"
#include "components/press/TabKey.h"

#include <QQuickWindow>
#include <QScopedValueRollback>
#include <private/qquickabstractbutton_p_p.h>
#include <private/qquickaccessibleattached_p.h>
#include <private/qquicktextinput_p.h>

namespace {

/// The last button that had the keyboard.
struct {
    const TouchButton *button = nullptr;
    QPointer<QQuickItem> scope;
    Qt::FocusReason reason = Qt::OtherFocusReason;
    /// Once it is gone.
    QString text;
} last;

} // namespace

/// In pixels. Fingers need more room than the eye.
static constexpr qreal fingerSize = 48;

/// Whether another control than the button, those around it and those in it shows itself at this point of the window.
static bool isTaken(const QQuickItem &view, const QPointF &point, const QQuickItem &button)
{
    if (&view == &button || !view.isVisible() || !view.isEnabled())
        return false;
    const bool isControl = qobject_cast<const QQuickControl *>(&view) || qobject_cast<const QQuickTextInput *>(&view);
    if (isControl && view.boundingRect().contains(view.mapFromScene(point)) && !view.isAncestorOf(&button))
        return true;
    return std::ranges::any_of(view.childItems(),
                               [&](const QQuickItem *child) { return isTaken(*child, point, button); });
}

static QQuickItem *scopeOf(const QQuickItem &button)
{
    QQuickItem *scope = button.parentItem();
    while (scope && !scope->isFocusScope())
        scope = scope->parentItem();
    return scope;
}

/// Nothing where none of them is, or can be.
static QQuickItem *chosenOf(const QList<QQuickItem *> &group)
{
    const auto chosen = std::ranges::find_if(group, [](const QQuickItem *item) {
        const auto *told = QQuickAccessibleAttached::attachedProperties(item);
        return told && (told->checked() || told->selected());
    });
    return chosen == group.end() ? nullptr : *chosen;
}

Qt::FocusPolicy TouchButton::presentPolicy() const
{
    const QQuickItem *focused = window()->activeFocusItem();
    const bool isWriting = focused && focused->flags() & ItemAcceptsInputMethod;
    return isWriting ? Qt::FocusPolicy(focusPolicy() & ~Qt::ClickFocus) : focusPolicy();
}

void TouchButton::mousePressEvent(QMouseEvent *event)
{
    if (event->button() != Qt::LeftButton) {
        // Qt shows it these, too, where a handler waits for them, as for a menu.
        if (presentPolicy() & Qt::ClickFocus)
            forceActiveFocus(Qt::MouseFocusReason);
        return;
    }
    const QScopedValueRollback policy(QQuickControlPrivate::get(this)->focusPolicy, presentPolicy());
    QQuickAbstractButton::mousePressEvent(event);
}

void TouchButton::touchEvent(QTouchEvent *event)
{
    const QScopedValueRollback policy(QQuickControlPrivate::get(this)->focusPolicy, presentPolicy());
    QQuickAbstractButton::touchEvent(event);
}

void TouchButton::focusInEvent(QFocusEvent *event)
{
    // From outside of the group, as within it only the arrow keys lead on.
    QQuickItem *chosen = TabKey::isLeading() ? chosenOf(group()) : nullptr;
    if (chosen && chosen != this)
        return chosen->forceActiveFocus(event->reason());
    QQuickAbstractButton::focusInEvent(event);
    // With its page, dialog or window, and whoever uses the keyboard has to see where it is.
    const bool comesAlong =
        QList{Qt::OtherFocusReason, Qt::ActiveWindowFocusReason, Qt::PopupFocusReason}.contains(event->reason());
    if (comesAlong && QList{Qt::TabFocusReason, Qt::BacktabFocusReason, Qt::ShortcutFocusReason}.contains(last.reason))
        setFocusReason(last.reason);
    last = {this, scopeOf(*this), focusReason(), {}};
}

/// Qt would click again with every repeat of a Space that is held down.
static bool isHeldSpace(const QKeyEvent &event) { return event.key() == Qt::Key_Space && event.isAutoRepeat(); }

QList<QQuickItem *> TouchButton::group() const
{
    const QQuickItem *row = parentItem();
    const QAccessible::Role role = accessibleRole();
    if (!row || (role != QAccessible::RadioButton && role != QAccessible::PageTab))
        return {};
    // Lists have keys of their own.
    const auto *told = QQuickAccessibleAttached::attachedProperties(row);
    if (!row->inherits("QQuickBasePositioner") && !row->inherits("QQuickLayout")
        && !(told && told->role() == QAccessible::Grouping))
        return {};
    QList<QQuickItem *> group = row->childItems();
    group.removeIf([role](const QQuickItem *item) {
        const auto *button = qobject_cast<const TouchButton *>(item);
        return !button || button->accessibleRole() != role || !button->isVisible() || !button->isEnabled();
    });
    return group;
}

void TouchButton::leave(const QList<QQuickItem *> &group, bool isForward)
{
    QQuickItem *next = nextItemInFocusChain(isForward);
    while (next != this && group.contains(next))
        next = next->nextItemInFocusChain(isForward);
    next->forceActiveFocus(isForward ? Qt::TabFocusReason : Qt::BacktabFocusReason);
}

void TouchButton::goOn(const QList<QQuickItem *> &group, int key)
{
    const int way = key == Qt::Key_Right || key == Qt::Key_Down ? 1 : -1;
    QQuickItem *next = group.value(group.indexOf(this) + way);
    if (key == Qt::Key_Up || key == Qt::Key_Down) {
        const auto distance = [&](const QQuickItem *other) {
            return std::pair((other->y() - y()) * way, std::abs(other->x() - x()));
        };
        QList<QQuickItem *> others = group;
        others.removeIf([&](const QQuickItem *other) { return distance(other).first <= 0; });
        const auto nearest = std::ranges::min_element(others, {}, distance);
        if (nearest != others.end()) // else they lie in one row
            next = *nearest;
    }
    if (next)
        next->forceActiveFocus(Qt::TabFocusReason);
}

/// Many keyboards lack the key for menus, which Windows then has here.
static void pressMenuKey(QQuickWindow &window)
{
    QKeyEvent event(QEvent::KeyPress, Qt::Key_Menu, Qt::NoModifier);
    QCoreApplication::sendEvent(&window, &event);
}

void TouchButton::keyPressEvent(QKeyEvent *event)
{
    if (!isVisible())
        return event->ignore();
    if (event->key() == Qt::Key_F10 && event->modifiers() == Qt::ShiftModifier)
        return pressMenuKey(*window());
    const int key = event->key();
    const bool isTab = key == Qt::Key_Tab || key == Qt::Key_Backtab;
    const bool isArrow = key >= Qt::Key_Left && key <= Qt::Key_Down;
    const bool isShortcut = event->modifiers() & ~(Qt::KeypadModifier | (isTab ? Qt::ShiftModifier : Qt::NoModifier));
    const auto others = (isTab || isArrow) && !isShortcut ? group() : QList<QQuickItem *>();
    if (others.size() > 1 && isTab)
        leave(others, key == Qt::Key_Tab && !(event->modifiers() & Qt::ShiftModifier));
    else if (others.size() > 1)
        goOn(others, key);
    else if (!isHeldSpace(*event))
        QQuickAbstractButton::keyPressEvent(event);
}

void TouchButton::keyReleaseEvent(QKeyEvent *event)
{
    if (!isHeldSpace(*event))
        QQuickAbstractButton::keyReleaseEvent(event);
}

/// Qt leaves the keyboard with a button that hides itself, such as the menu of a card while several are chosen. Nobody
/// would see what Enter presses.
void TouchButton::handOver()
{
    QQuickItem *around = parentItem();
    while (around && !qobject_cast<TouchButton *>(around))
        around = around->parentItem();
    if (around && around->isVisible() && around->isEnabled())
        around->forceActiveFocus(focusReason());
}

void TouchButton::itemChange(ItemChange change, const ItemChangeData &value)
{
    if (change == ItemVisibleHasChanged && !value.boolValue && hasActiveFocus())
        handOver();
    if (change == ItemSceneChange && !value.window && last.button == this && hasFocus())
        last.text = text();
    QQuickAbstractButton::itemChange(change, value);
}

void TouchButton::componentComplete()
{
    QQuickAbstractButton::componentComplete();
    const bool isBack = last.scope && scopeOf(*this) == last.scope && !last.text.isEmpty() && text() == last.text;
    if (isBack && !last.scope->scopedFocusItem())
        setFocus(true, last.reason);
}

bool TouchButton::contains(const QPointF &point) const
{
    const QRectF face = boundingRect();
    if (face.contains(point))
        return true;
    const qreal beside = std::max(0.0, (fingerSize - face.width()) / 2);
    const qreal above = std::max(0.0, (fingerSize - face.height()) / 2);
    return face.adjusted(-beside, -above, beside, above).contains(point) && !isOverOther(point);
}

bool TouchButton::isOverOther(const QPointF &point) const
{
    return isTaken(*layerAround(*this), mapToScene(point), *this);
}

QAccessible::Role TouchButton::accessibleRole() const
{
    const auto *told = QQuickAccessibleAttached::attachedProperties(this);
    if (told && told->role() != QAccessible::NoRole)
        return told->role();
    return told && told->checkable() ? QAccessible::CheckBox : QAccessible::Button;
}
