#pragma once

#include "components/pages/PageObject.h"
#include "components/shortcuts/ShortcutList.h"

#include <QCoro/QCoroTask>

/// Gives actions other keys. One that stands for something else already is taken away there if the user agrees.
class ShortcutSettings : public PageObject {
    Q_OBJECT
    QML_ELEMENT

public:
    using PageObject::PageObject;

    /// Asks for the new key.
    Q_INVOKABLE void record(ShortcutList *list, const QString &action);
    /// Goes back to the usual key.
    Q_INVOKABLE void reset(ShortcutList *list, const QString &action);

private:
    [[nodiscard]] QCoro::Task<> askForKey(ShortcutList *list, QString action);
    [[nodiscard]] QCoro::Task<> bind(ShortcutList *list, QString action, KeyBinding key);
};
