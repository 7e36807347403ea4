/*
 * Keeps the prompts of all accounts in one list in the preferences and shows only those of the
 * current owner. Nothing is cached: entries reads the list anew, and every change goes through
 * update, which stores it and then emits changed. When the user changes, followUser hands the
 * entries without an owner to the account.
 */
#include "PromptHistory.h"

#include "api/session/AuthNotifier.h"
#include "core/settings/KeptRecords.h"

static const QString key = "voziruro_prompt_history_v1";
// For each owner, not for the whole list.
static constexpr qsizetype mostKept = 50;

PromptHistory::PromptHistory(const AuthNotifier &auth, Preferences &preferences)
    : m_auth(auth)
    , m_preferences(preferences)
{
    connect(&auth, &AuthNotifier::userChanged, this, &PromptHistory::followUser);
    // Somebody may be signed in already, in which case no signal would come for him.
    followUser();
}

QString PromptHistory::owner() const { return m_auth.isRegisteredUser() ? m_auth.uuid().toString() : QString(); }

void PromptHistory::followUser()
{
    const auto isNobodys = [](const PromptHistoryEntry &entry) { return entry.owner.isEmpty(); };
    // Looks first, so that nothing is written when there is nothing to hand over. Both branches
    // emit changed once, the first by way of update.
    if (!owner().isEmpty() && std::ranges::any_of(keptRecords<PromptHistoryEntry>(m_preferences, key), isNobodys))
        update([this, isNobodys](QList<PromptHistoryEntry> &entries) {
            for (PromptHistoryEntry &entry : entries) {
                if (isNobodys(entry))
                    entry.owner = owner();
            }
        });
    else
        emit changed();
}

QList<PromptHistoryEntry> PromptHistory::entries() const
{
    QList<PromptHistoryEntry> entries = keptRecords<PromptHistoryEntry>(m_preferences, key);
    entries.removeIf([owner = owner()](const PromptHistoryEntry &entry) { return entry.owner != owner; });
    return entries;
}

void PromptHistory::update(const std::function<void(QList<PromptHistoryEntry> &)> &change)
{
    // When storing fails there is only a warning. changed comes all the same, and whoever listens
    // reads again what is really kept.
    if (!changeKeptRecords(m_preferences, key, change))
        qWarning("The history of the prompts cannot be stored");
    emit changed();
}

QString PromptHistory::add(const QString &input, const QList<PromptSuggestion> &schemes)
{
    if (schemes.isEmpty())
        return {};
    const QDateTime now = QDateTime::currentDateTime();
    const PromptHistoryEntry entry{.id = QString::number(now.toMSecsSinceEpoch()),
                                   .input = input,
                                   .schemes = schemes,
                                   .createdAt = now,
                                   .owner = owner()};
    update([&](QList<PromptHistoryEntry> &entries) {
        entries.prepend(entry);
        // The new entry is in front and counts as 1, so with 50 kept before, the oldest becomes
        // number 51 and goes. The owner must be compared first, or else the entries of others
        // would be counted too. An account that has just taken over entries may have more than 50
        // until its next add.
        qsizetype count = 0;
        entries.removeIf(
            [&](const PromptHistoryEntry &kept) { return kept.owner == entry.owner && ++count > mostKept; });
    });
    return entry.id;
}

void PromptHistory::select(const QString &id, int index)
{
    update([&](QList<PromptHistoryEntry> &entries) {
        const auto entry = std::ranges::find(entries, id, &PromptHistoryEntry::id);
        // An unknown id changes nothing, though changed is still emitted.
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
