#pragma once

#include "ai/prompts/PromptSuggestion.h"
#include "core/sharing/SharedObjects.h"

class AuthNotifier;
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
    /// The account that it belongs to. Empty without one.
    FIELD(QString, owner)

    bool operator==(const PromptHistoryEntry &) const = default;
};

/// Those of whoever is signed in, the latest first. What he has asked for before he had an account goes along. Several
/// programs on one profile share them.
class PromptHistory : public QObject {
    Q_OBJECT

public:
    PromptHistory(const AuthNotifier &auth, Preferences &preferences);

    QList<PromptHistoryEntry> entries() const;
    /// Returns the id of the new entry, or nothing without any schemes.
    QString add(const QString &input, const QList<PromptSuggestion> &schemes);
    void select(const QString &id, int index);
    void remove(const QString &id);

signals:
    void changed();

private:
    QString owner() const;
    void followUser();
    void update(const std::function<void(QList<PromptHistoryEntry> &)> &change);

    const AuthNotifier &m_auth;
    Preferences &m_preferences;
};
