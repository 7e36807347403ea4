#pragma once

#include <QStringList>
#include <QVariant>
#include <functional>

/// Takes what somebody has typed, and returns the key of the text that tells what is wrong with it, or nothing.
using FormRule = std::function<QString(const QString &typed)>;

/// One value of a Form.
struct FormValue {
    enum Kind {
        Text,
        Number, ///< a whole one, kept as it was typed
        Choice, ///< whatever is not typed, such as a switch
    };
    QString name;
    Kind kind = Text;
    /// What nobody has touched yet.
    QVariant start = QString();
    FormRule rule = {};
    /// The refusals of the server that concern it, by the keys of their texts.
    QStringList refusals = {};
};

FormValue textValue(const QString &name, FormRule rule = {});
/// May also be empty.
FormValue numberValue(const QString &name, qint64 least, qint64 most);
FormValue choiceValue(const QString &name, const QVariant &start = {}, FormRule rule = {});

/// The rule for a text that must not be empty.
FormRule required(const QString &textKey);

/// The whole number that somebody has typed. None for "12a", "1.0" or nothing.
std::optional<qint64> wholeNumberIn(const QString &typed);
