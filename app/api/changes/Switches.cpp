#include "Switches.h"

#include "api/client/HttpClient.h"
#include "api/client/LostAnswer.h"
#include "core/json/JsonText.h"

#include <QPointer>

Switches::Switches(HttpClient &client, QObject *parent)
    : QObject(parent)
    , m_client(client)
{
}

QCoro::Task<bool> Switches::send(Switch subject, bool isOn, bool isKnown)
{
    const QPointer self(this);
    if (!isKnown && subject.ask && co_await subject.ask() != isOn)
        co_return !isOn;
    if (!self)
        co_return isOn;
    QJsonObject answer = co_await m_client.postApi(subject.path, subject.body);
    if (answer["data"].isObject()) // some are wrapped twice
        answer = answer["data"].toObject();
    co_return answer[subject.answerKey].toBool(subject.usualState);
}

QCoro::Task<bool> Switches::turn(Switch subject, bool isOn, std::function<void(bool isOn)> tell)
{
    const QString name = subject.path.path + ' ' + writeJson(subject.body);
    if (m_turning.contains(name))
        co_return isOn;
    m_turning.insert(name);
    const QPointer self(this);
    const auto end = [&](bool isNow) {
        if (!self)
            return;
        m_turning.remove(name);
        tell(isNow);
    };
    tell(!isOn);

    std::exception_ptr failure;
    bool isLost = false;
    try {
        const bool isNow = co_await send(subject, isOn, subject.isKnown && !m_unknown.contains(name));
        if (self)
            m_unknown.remove(name);
        end(isNow);
        co_return isNow;
    } catch (const ApiException &error) {
        failure = std::current_exception();
        isLost = isAnswerLost(error);
    } catch (...) {
        failure = std::current_exception();
    }
    std::optional<bool> truth;
    if (self && isLost && subject.ask) {
        m_unknown.insert(name);
        try {
            truth = co_await subject.ask();
        } catch (const Failure &) { // the next turn asks again
        }
    }
    if (self && truth)
        m_unknown.remove(name);
    end(truth.value_or(isOn));
    if (truth.value_or(isOn) != isOn)
        co_return !isOn;
    std::rethrow_exception(failure);
}
