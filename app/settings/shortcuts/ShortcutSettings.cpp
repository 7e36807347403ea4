/*
 * Changes the key of an action, either to one recorded in a dialog or back to the usual one. Both
 * ways end in the same coroutine, which asks first if the key has another owner in the list.
 */
#include "ShortcutSettings.h"

#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/shortcuts/Shortcuts.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/RunAlone.h"

void ShortcutSettings::record(ShortcutList *list, const QString &action) { runAlone(askForKey(list, action)); }

void ShortcutSettings::reset(ShortcutList *list, const QString &action)
{
    runAlone(bind(list, action, list->usualBinding(action)));
}

QCoro::Task<> ShortcutSettings::askForKey(ShortcutList *list, QString action)
{
    const QPointer self(this);
    const QVariantMap dialog{{"forSystem", list == shared<Shortcuts>().everywhere()},
                             {"forAllPrograms", action == "toggleBossMode"}};
    const QVariant key = co_await shared<Layers>().ask("Tessellane.Settings/RecordKeyDialog", dialog);
    // Without a valid key the dialog was left, and the binding stays as it is.
    if (self && key.isValid())
        co_await bind(list, action, key.value<KeyBinding>());
}

QCoro::Task<> ShortcutSettings::bind(ShortcutList *list, QString action, KeyBinding key)
{
    const QPointer self(this);
    // An empty owner means that the key is free, so it is bound without a question.
    if (const QString owner = list->ownerOf(key, action); !owner.isEmpty()) {
        const LanguageController &language = shared<LanguageController>();
        const QVariantMap parts{{"binding", language.keyText(key.text())},
                                {"action", language.translate(list->labelOf(owner))}};
        const QString message = language.translate("shortcutConflictMessage", parts);
        const bool isSure =
            co_await confirm(shared<Layers>(), "shortcutConflictTitle", message, "shortcutConflictTakeOver");
        // A refusal leaves both actions with the keys they had.
        if (!self || !isSure)
            co_return;
        // The owner gives up the key before it is bound again, so that it does not stand for two
        // actions in between.
        list->clear(owner);
    }
    list->bind(action, key);
}
