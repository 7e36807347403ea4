#pragma once

#include <QPointer>
#include <QQuickItem>
#include <QVariant>

/// What a press is for, as its user sees it: this button, with this text, of this entry. The same item may show another
/// entry a moment later, and an entry may get another item.
struct PressedThing {
    static PressedThing at(const QQuickItem &window, const QPointF &place);
    /// What Enter or Space means for the item that has the keyboard. Nothing where a key only writes or moves.
    static PressedThing forKey(QQuickItem &focused, int key);

    /// Whether a press still means what it meant there.
    bool isStill(const PressedThing &before) const;

    QPointer<QQuickItem> item;
    QString text;
    /// A second press would turn it off.
    bool isOn = false;
    /// The nearest entryId around it.
    QVariant entryId;
    /// It keeps the press to itself, as a busy button in a row does, or a layer that is closing.
    bool isDeaf = false;

private:
    static PressedThing of(QQuickItem *item);
};

/// What an item lies in: a dialog or another layer, or else the pages.
const QQuickItem *layerAround(const QQuickItem &item);
/// What has a `defaultAction`, the button that Enter presses from anywhere in it. Nothing outside of dialogs.
QQuickItem *scopeWithMainButton(QQuickItem &item);
