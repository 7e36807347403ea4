#pragma once

#include "ai/prompts/PromptSuggestion.h"
#include "core/sharing/SharedObjects.h"

class Preferences;

/// What the user has asked for once, and what the server made of it.
struct PromptHistoryEntry {
    Q_GADGET
    FIELD(QString, id)
    FIELD(QString, input)
    FIELD(QList<PromptSuggestion>, schemes)
    /// The one that the user took.
    FIELD(std::optional<int>, selectedIndex)
    FIELD(QDateTime, createdAt, QDateTime::currentDateTime())

    bool operator==(const PromptHistoryEntry &) const = default;
};

/// The latest first. Several programs on one profile share them.
class PromptHistory : public QObject {
    Q_OBJECT

public:
    explicit PromptHistory(Preferences &preferences)
        : m_preferences(preferences)
    {
    }

    QList<PromptHistoryEntry> entries() const;
    /// Returns the id of the new entry, or nothing without any schemes.
    QString add(const QString &input, const QList<PromptSuggestion> &schemes);
    void select(const QString &id, int index);
    void remove(const QString &id);

signals:
    void changed();

private:
    void update(const std::function<void(QList<PromptHistoryEntry> &)> &change);

    Preferences &m_preferences;
};
