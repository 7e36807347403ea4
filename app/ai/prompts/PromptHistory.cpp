#include "PromptHistory.h"

#include "core/json/JsonText.h"
#include "core/record/ListPage.h"
#include "core/settings/Preferences.h"

static const QString key = "voziruro_prompt_history_v1";
static constexpr qsizetype mostKept = 50;

static QList<PromptHistoryEntry> entriesIn(const std::optional<QStringList> &stored)
{
    try {
        return stored ? readIntactRecords<PromptHistoryEntry>(parseJson(stored->value(0).toUtf8()).toArray())
                      : QList<PromptHistoryEntry>();
    } catch (const JsonError &) {
        return {};
    }
}

QList<PromptHistoryEntry> PromptHistory::entries() const
{
    return entriesIn(m_preferences.file()->read()[key]); // another program may have added some
}

void PromptHistory::update(const std::function<void(QList<PromptHistoryEntry> &)> &change)
{
    const bool isStored = m_preferences.file()->update(key, [&](std::optional<QStringList> &stored) {
        QList<PromptHistoryEntry> entries = entriesIn(stored);
        change(entries);
        stored = QStringList(QString::fromUtf8(writeJson(FieldForm<QList<PromptHistoryEntry>>::write(entries))));
    });
    if (!isStored)
        qWarning("The history of the prompts cannot be stored");
    emit changed();
}

QString PromptHistory::add(const QString &input, const QList<PromptScheme> &schemes)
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
