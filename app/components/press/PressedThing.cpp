/*
 * Finds out what a press or key is for and notes enough about it to compare it with a later one.
 * at() searches the item tree below a point, and forKey() starts from the item with the keyboard;
 * both pass what they find to of(), which reads its text, state and entry. PressGuard keeps such a
 * note and asks isStill() at the next press. The properties entryId, defaultAction and isLeaving
 * are looked up by name, so the compiler does not notice when one is renamed.
 */
#include "PressedThing.h"

#include "components/press/PressFeedback.h"

#include <private/qquickabstractbutton_p.h>
#include <private/qquickaccessibleattached_p.h>
#include <private/qquickitem_p.h>
#include <private/qquickmousearea_p.h>
#include <private/qquickoverlay_p.h>
#include <private/qquicktaphandler_p.h>
#include <private/qquicktext_p.h>
#include <private/qquicktextedit_p.h>
#include <private/qquicktextinput_p.h>

static bool hasTapHandler(const QQuickItem &item)
{
    // Qt allocates this part of an item only when it is needed, so it has to be checked before the
    // handlers are read.
    const auto &extra = QQuickItemPrivate::get(&item)->extra;
    return extra.isAllocated() && std::ranges::any_of(extra->pointerHandlers, [](const QQuickPointerHandler *handler) {
               const auto *taps = qobject_cast<const QQuickTapHandler *>(handler);
               return taps && taps->enabled() && taps->acceptedButtons() & Qt::LeftButton;
           });
}

static bool isButton(const QQuickItem &item) { return qobject_cast<const QQuickAbstractButton *>(&item); }

static bool takesPresses(const QQuickItem &item)
{
    // These accept every press, only to let it go on.
    const auto *area = qobject_cast<const QQuickMouseArea *>(&item);
    const bool onlyLooks = qobject_cast<const PressFeedback *>(&item) || qobject_cast<const QQuickText *>(&item)
        || qobject_cast<const QQuickOverlay *>(&item) || (area && area->propagateComposedEvents());
    const bool isListening = item.acceptedMouseButtons() & Qt::LeftButton || hasTapHandler(item);
    // A button counts even when it is disabled, so that at() can find it and ask
    // wouldPressAnother() about it. Anything else has to be enabled.
    return isButton(item) || (item.isEnabled() && !onlyLooks && isListening);
}

/// The uppermost item that a press at this place of the window is for.
static QQuickItem *itemAt(const QQuickItem &view, const QPointF &place)
{
    const QPointF inside = view.mapFromScene(place);
    // This leaves out the whole branch: children of a hidden view, or outside of a clipping one,
    // cannot be hit either.
    if (!view.isVisible() || (view.clip() && !view.clipRect().contains(inside)))
        return nullptr;
    const QList<QQuickItem *> children = QQuickItemPrivate::get(&view)->paintOrderChildItems();
    // The list runs in the order of painting, so from its end the item on top comes first. The
    // view itself is asked only after all its children.
    for (auto child = children.rbegin(); child != children.rend(); ++child) {
        if (QQuickItem *item = itemAt(**child, place))
            return item;
    }
    return takesPresses(view) && view.contains(inside) ? const_cast<QQuickItem *>(&view) : nullptr;
}

/// Choosing again what is chosen changes nothing.
static bool canBeTurnedOff(const QQuickItem &item)
{
    const auto *told = QQuickAccessibleAttached::attachedProperties(&item);
    return told && told->checkable() && told->checked() && told->role() != QAccessible::RadioButton;
}

/// Qt gives the presses of a disabled button to whatever lies around it.
static bool wouldPressAnother(const QQuickItem &item)
{
    // An enabled item keeps its press, so the search starts only for a disabled one. It ends at
    // the first enabled button or tap handler around it, or with null at the root, which means
    // false.
    const QQuickItem *around = item.isEnabled() ? nullptr : item.parentItem();
    while (around && !(around->isEnabled() && (isButton(*around) || hasTapHandler(*around))))
        around = around->parentItem();
    return around;
}

const QQuickItem *layerAround(const QQuickItem &item)
{
    // Climbs until the parent is the overlay, which gives the layer's own item. Outside of the
    // overlay it ends at the root, which has no parent item.
    const QQuickItem *layer = &item;
    while (layer->parentItem() && !qobject_cast<const QQuickOverlay *>(layer->parentItem()))
        layer = layer->parentItem();
    return layer;
}

static bool liesInClosingLayer(const QQuickItem &item)
{
    const QQuickItem *layer = layerAround(item);
    // No parent item means the pages, which do not count as closing. An object without isLeaving
    // gives an invalid value, which reads as false.
    return layer->parentItem() && layer->parent() && layer->parent()->property("isLeaving").toBool();
}

PressedThing PressedThing::of(QQuickItem *item)
{
    PressedThing thing;
    thing.item = item;
    if (!item)
        return thing;
    thing.text = item->property("text").toString();
    thing.isOn = canBeTurnedOff(*item);
    // The nearest valid value wins: a button without an entryId in a card with 7 gets 7, whatever
    // lies around the card.
    for (const QQuickItem *view = item; view && !thing.entryId.isValid(); view = view->parentItem())
        thing.entryId = view->property("entryId");
    return thing;
}

PressedThing PressedThing::at(const QQuickItem &window, const QPointF &place)
{
    PressedThing thing = of(itemAt(window, place));
    // Only pointer presses can be deaf; what forKey() returns keeps the default of false.
    thing.isDeaf = thing.item && (wouldPressAnother(*thing.item) || liesInClosingLayer(*thing.item));
    return thing;
}

QQuickItem *scopeWithMainButton(QQuickItem &item)
{
    QQuickItem *scope = &item;
    while (scope && scope->metaObject()->indexOfProperty("defaultAction") < 0)
        scope = scope->parentItem();
    return scope;
}

PressedThing PressedThing::forKey(QQuickItem &focused, int key)
{
    const bool isEnter = key == Qt::Key_Return || key == Qt::Key_Enter;
    if (isButton(focused))
        return of(isEnter || key == Qt::Key_Space ? &focused : nullptr);
    // In a QQuickTextEdit, Enter writes a new line and presses nothing.
    if (!isEnter || qobject_cast<QQuickTextEdit *>(&focused))
        return {};
    const QQuickItem *scope = scopeWithMainButton(focused);
    // A scope whose defaultAction is empty at the moment falls through to the form below.
    if (auto *mainButton = scope ? scope->property("defaultAction").value<QQuickItem *>() : nullptr)
        return of(mainButton);
    // The fields of a form are one: Enter leads from each to the next, and sends them all in the end.
    QQuickItem *form = qobject_cast<QQuickTextInput *>(&focused);
    // The focus scope around a text field stands for the whole form. For other items form is null
    // from the start, and of() then returns an empty thing.
    while (form && !form->isFocusScope())
        form = form->parentItem();
    return of(form);
}

bool PressedThing::isStill(const PressedThing &before) const
{
    // An entry may have got another item, but what belongs to none is known by its own.
    const bool isThere = item && item->isEnabled() && (item == before.item || entryId.isValid());
    // With entry 7 before, a new item with entry 7, the same text and the same state is still the
    // same thing. The old item is not, once it shows entry 8.
    return isThere && text == before.text && isOn == before.isOn && entryId == before.entryId;
}
