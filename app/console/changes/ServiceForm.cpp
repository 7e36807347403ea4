/*
 * Sends a form only once the user has agreed to exactly those changes that the server's present
 * state leads to. send() catches up, lists the differences and asks, and repeats this until a
 * round finds the list that was agreed to. Only then does it save. After a lost answer it catches
 * up once more: if nothing is left to change, the server has done it.
 */
#include "ServiceForm.h"

#include "api/client/LostAnswer.h"
#include "components/layers/Layers.h"

QList<ValueChange> ServiceForm::changesSince(const QJsonObject &opened) const
{
    const QJsonObject now = present();
    const QJsonObject wanted = changes();
    QList<ValueChange> changes;
    for (const QString &name : names()) {
        // A new form takes the present value as the opened one, too, so none of its values can
        // count as contested.
        if (wanted.contains(name))
            changes += {name, (isNew() ? now : opened)[name], now[name], wanted[name]};
    }
    return changes;
}

QCoro::Task<QVariant> ServiceForm::send()
{
    const QPointer self(this);
    const QJsonObject opened = present();
    QList<ValueChange> agreed;
    while (true) {
        co_await catchUp();
        if (!self)
            co_return {};
        const QList<ValueChange> changes = changesSince(opened);
        // Without changes, the first round already equals the empty list, and save() is skipped
        // below.
        if (changes == agreed) // nothing has changed while he read the question
            break;
        if (!co_await ask(changes) || !self)
            co_return {};
        agreed = changes;
    }
    if (!setOff())
        co_return {};
    std::optional<ApiException> failure;
    try {
        if (!agreed.isEmpty())
            co_await save();
    } catch (const ApiException &error) {
        failure = error;
    }
    if (failure && !(isAnswerLost(*failure) && self && co_await hasArrived()))
        throw *failure;
    const QVariant made = self ? this->made() : QVariant();
    co_return made.isValid() ? made : true;
}

QCoro::Task<bool> ServiceForm::ask(QList<ValueChange> changes)
{
    if (!concernsEverybody() && std::ranges::none_of(changes, &ValueChange::isContested))
        co_return true;
    QVariantMap values = questionValues();
    values["changes"] = QVariant::fromValue(changes);
    const QVariant isSure = co_await shared<Layers>().ask(question(), values);
    co_return isSure.toBool();
}

QCoro::Task<bool> ServiceForm::hasArrived()
{
    const QPointer self(this);
    try {
        co_await catchUp();
    } catch (const Failure &) {
        co_return false;
    }
    co_return self &&changes().isEmpty();
}
