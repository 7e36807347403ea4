#pragma once

#include "core/record/Record.h"

ENUMERATION(DecisionLook, usual, main, severe)

/// What a moderator can decide about an entry, such as to pass it. A page has a table of them:
///
///     {.name = "self-only", .label = "adminSelfOnly", .symbol = "visibility_off",
///      .statuses = {3}, .done = "adminCommentSelfVisibleMsg",
///      .title = "adminCommentSetSelfVisible", .hint = "adminCommentHintReason"}
struct Decision {
    Q_GADGET
    /// Tells it from the others, and ends the address of its request unless there is an `action`.
    FIELD(QString, name)
    FIELD(QString, action)
    /// On its button. All texts are keys.
    FIELD(QString, label)
    FIELD(QString, symbol)
    FIELD(DecisionLook, look)
    /// Whether it can be taken now. Only a queue that always shows every button has others.
    FIELD(bool, isOffered, true)
    /// How long a remark to it may be, or 0 for any length.
    FIELD(int, longestRemark)
    FIELD(bool, needsRemark)

    /// The codes of the status that the entry may have afterwards. One that has it already counts as decided. What
    /// deletes an entry, or changes something else of it, has none.
    QList<int> statuses = {};
    /// The field with that status.
    QString field = "status";
    /// Whether another decision leads to the same: then nobody knows how a colleague has decided.
    bool isAmbiguous = false;
    /// What is told then. It can name the {id}, {title} or {name} of the entry, and what the answer of the dialog has,
    /// such as a {target}.
    QString done = {};
    /// The dialog that asks for a remark, and what shall be in that. Without a title, the press decides.
    FIELD(QString, title)
    FIELD(QString, hint)
    /// On the button that ends it, where that says more than the `label`.
    FIELD(QString, confirmation)
    /// What is told in it first, such as that everybody will see the entry.
    FIELD(QString, warning)
    /// Takes its place where more is asked for. It gets the `decision`, the `entry`, the `subject` that names it, what
    /// was `written` in it before and the `failure` of that, and its answer goes to send().
    QString dialog = "Tessellane.Console/RemarkDialog";

    QString path() const { return action.isEmpty() ? name : action; }
    /// The same request, where its button says something else.
    Decision as(const QString &otherName, const QString &otherLabel) const
    {
        Decision other = *this;
        other.action = path();
        other.name = otherName;
        other.label = otherLabel;
        return other;
    }
};

// What many queues offer has the same button in each.
Decision approving(Decision decision);
Decision rejecting(Decision decision);
Decision takingDown(Decision decision);
Decision deleting(Decision decision);

/// What most decisions send: the remark, if there is one.
inline QJsonObject remarkBody(const QVariant &remark)
{
    const QString text = remark.toString().trimmed();
    return text.isEmpty() ? QJsonObject() : QJsonObject{{"remark", text}};
}
