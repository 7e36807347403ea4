#pragma once

#include <QQuickItem>

/// The field of a form for the value with this name.
inline QQuickItem *fieldFor(const QString &name, const QQuickItem &view)
{
    for (QQuickItem *item : view.childItems()) {
        const bool isField = item->property("entry").isValid() && item->property("name") == name;
        if (QQuickItem *field = isField ? item : fieldFor(name, *item))
            return field;
    }
    return nullptr;
}
