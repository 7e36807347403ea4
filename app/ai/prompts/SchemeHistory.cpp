#include "SchemeHistory.h"

#include "components/texts/LanguageController.h"
#include "components/texts/ProjectAge.h"

void SchemeHistory::classBegin()
{
    PageObject::classBegin();
    connect(&shared<PromptHistory>(), &PromptHistory::changed, this, &SchemeHistory::changed);
}

QVariant SchemeHistory::entries() const
{
    return FieldForm<QList<PromptHistoryEntry>>::show(shared<PromptHistory>().entries());
}

QString SchemeHistory::ageOf(const PromptHistoryEntry &entry) const
{
    return projectAge(entry.createdAt, QDateTime::currentDateTime(), shared<LanguageController>(), 30);
}

PromptHistoryEntry SchemeHistory::select(PromptHistoryEntry entry, int index)
{
    shared<PromptHistory>().select(entry.id, index);
    entry.selectedIndex = index;
    return entry;
}
