/*
 * Builds the descriptions of fields from which a form is made, with rules that take the typed text
 * and return the key of a fault, or an empty text when it is fine.
 */
#include "FormValue.h"

#include "core/failure/TextKey.h"

FormValue textValue(const QString &name, FormRule rule) { return {.name = name, .rule = std::move(rule)}; }

FormValue numberValue(const QString &name, qint64 least, qint64 most)
{
    const auto rule = [=](const QString &typed) {
        const std::optional<qint64> number = wholeNumberIn(typed);
        // An empty field passes, so a number may be left out; "abc" and "1.5" do not.
        if (!number)
            return QString(typed.trimmed().isEmpty() ? "" : "createCanvasIntegerRequired");
        // Both limits belong to the range: with 1 and 100, 100 passes and 101 fails.
        return *number < least || *number > most ? textKeyWith("createCanvasRange", {{"min", least}, {"max", most}})
                                                 : QString();
    };
    return {.name = name, .kind = FormValue::Number, .rule = rule};
}

FormValue choiceValue(const QString &name, const QVariant &start, FormRule rule)
{
    return {.name = name, .kind = FormValue::Choice, .start = start, .rule = std::move(rule)};
}

FormRule required(const QString &textKey)
{
    return [textKey](const QString &typed) { return typed.trimmed().isEmpty() ? textKey : QString(); };
}

std::optional<qint64> wholeNumberIn(const QString &typed)
{
    bool isNumber = false;
    // " 42 " gives 42. A number beyond 64 bits, such as 9223372036854775808, counts as none.
    const qint64 number = typed.trimmed().toLongLong(&isNumber);
    return isNumber ? std::optional(number) : std::nullopt;
}
