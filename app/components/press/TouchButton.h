#pragma once

#include <private/qquickabstractbutton_p.h>

/// What BareButton is made of: a button that fingers can hit, whose view alone says what a screen reader hears, and
/// that takes the keyboard over from the one in whose place it comes, such as when a choice makes a list anew.
///
/// Tabs, or the answers to one question, share a stop of the Tab key when they lie in one row, column, grid or
/// Accessible.Grouping: there the arrow keys lead from one to the next.
///
/// A click leaves the keyboard with a text field that has it, so that its user goes on writing, and what the button
/// inserts there replaces the selection.
class TouchButton : public QQuickAbstractButton {
    Q_OBJECT
    QML_ELEMENT

public:
    bool contains(const QPointF &point) const override;

protected:
    void mousePressEvent(QMouseEvent *event) override;
    void touchEvent(QTouchEvent *event) override;
    void focusInEvent(QFocusEvent *event) override;
    void keyPressEvent(QKeyEvent *event) override;
    void keyReleaseEvent(QKeyEvent *event) override;
    void itemChange(ItemChange change, const ItemChangeData &value) override;
    void componentComplete() override;
    QAccessible::Role accessibleRole() const override;
    /// As soon as somebody listens, Qt 6.4 writes over the role of a button and whether it is chosen.
    void accessibilityActiveChanged(bool) override { }

private:
    /// For a click now.
    Qt::FocusPolicy presentPolicy() const;
    /// All that share its stop.
    QList<QQuickItem *> group() const;
    void leave(const QList<QQuickItem *> &group, bool isForward);
    void goOn(const QList<QQuickItem *> &group, int key);
    void handOver();
    bool isOverOther(const QPointF &point) const;
};
