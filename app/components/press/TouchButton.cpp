#include "TouchButton.h"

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

void TouchButton::focusInEvent(QFocusEvent *event)
{
    QQuickAbstractButton::focusInEvent(event);
    last = {this, scopeOf(*this), event->reason(), {}};
}

/// Qt would click again with every repeat of a Space that is held down.
static bool isHeldSpace(const QKeyEvent &event) { return event.key() == Qt::Key_Space && event.isAutoRepeat(); }

void TouchButton::keyPressEvent(QKeyEvent *event)
{
    if (!isHeldSpace(*event))
        QQuickAbstractButton::keyPressEvent(event);
}

void TouchButton::keyReleaseEvent(QKeyEvent *event)
{
    if (!isHeldSpace(*event))
        QQuickAbstractButton::keyReleaseEvent(event);
}

void TouchButton::itemChange(ItemChange change, const ItemChangeData &value)
{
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
    const QQuickItem *layer = this; // the pages, or a dialog above them
    while (layer->parentItem() && !layer->parentItem()->inherits("QQuickOverlay"))
        layer = layer->parentItem();
    return isTaken(*layer, mapToScene(point), *this);
}

QAccessible::Role TouchButton::accessibleRole() const
{
    const auto *told = QQuickAccessibleAttached::attachedProperties(this);
    if (told && told->role() != QAccessible::NoRole)
        return told->role();
    return told && told->checkable() ? QAccessible::CheckBox : QAccessible::Button;
}
