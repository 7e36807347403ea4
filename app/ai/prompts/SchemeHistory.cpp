/*
 * Hands the shared PromptHistory to QML and passes its changed on, upon which the page reads the
 * entries again.
 */
#include "SchemeHistory.h"

void SchemeHistory::classBegin()
{
    PageObject::classBegin();
    connect(&shared<PromptHistory>(), &PromptHistory::changed, this, &SchemeHistory::changed);
}

QVariant SchemeHistory::entries() const
{
    return FieldForm<QList<PromptHistoryEntry>>::show(shared<PromptHistory>().entries());
}

PromptHistoryEntry SchemeHistory::select(PromptHistoryEntry entry, int index)
{
    shared<PromptHistory>().select(entry.id, index);
    // The entry came as a copy, so the choice has to be noted in it as well.
    entry.selectedIndex = index;
    return entry;
}
