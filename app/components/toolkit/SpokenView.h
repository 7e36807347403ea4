#pragma once

#include <private/qaccessiblequickitem_p.h>

/// What a screen reader gets of a view, where Qt 6.4 tells too little: that a control is disabled, what a field for
/// passwords is called, plain texts, the question above a group of answers, and what else stands on a control.
class SpokenView : public QAccessibleQuickItem {
public:
    using QAccessibleQuickItem::QAccessibleQuickItem;

    /// For QAccessible::installFactory.
    static QAccessibleInterface *make(const QString &type, QObject *view);

    QAccessible::State state() const override;
    QString text(QAccessible::Text kind) const override;
    QString textAtOffset(int offset, QAccessible::TextBoundaryType unit, int *start, int *end) const override;

    int childCount() const override { return int(children().size()); }
    QAccessibleInterface *child(int index) const override;
    int indexOfChild(const QAccessibleInterface *child) const override;

private:
    QList<QQuickItem *> children() const;
    QString name() const;
    QString description() const;
};
