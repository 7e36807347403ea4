#include "PromptHistory.h"

#include "core/settings/KeptRecords.h"

static const QString key = "voziruro_prompt_history_v1";
static constexpr qsizetype mostKept = 50;

QList<PromptHistoryEntry> PromptHistory::entries() const { return keptRecords<PromptHistoryEntry>(m_preferences, key); }

void PromptHistory::update(const std::function<void(QList<PromptHistoryEntry> &)> &change)
{
    if (!changeKeptRecords(m_preferences, key, change))
        qWarning("The history of the prompts cannot be stored");
    emit changed();
}

QString PromptHistory::add(const QString &input, const QList<PromptSuggestion> &schemes)
{
    if (schemes.isEmpty())
        return {};
    const QDateTime now = QDateTime::currentDateTime();
    const PromptHistoryEntry entry{
        .id = QString::number(now.toMSecsSinceEpoch()), .input = input, .schemes = schemes, .createdAt = now};
    update([&](QList<PromptHistoryEntry> &entries) {
        entries.prepend(entry);
        if (entries.size() > mostKept)
            entries.resize(mostKept);
    });
    return entry.id;
}

void PromptHistory::select(const QString &id, int index)
{
    update([&](QList<PromptHistoryEntry> &entries) {
        const auto entry = std::ranges::find(entries, id, &PromptHistoryEntry::id);
        if (entry != entries.end())
            entry->selectedIndex = index;
    });
}

void PromptHistory::remove(const QString &id)
{
    update([&](QList<PromptHistoryEntry> &entries) {
        entries.removeIf([&](const PromptHistoryEntry &entry) { return entry.id == id; });
    });
}
