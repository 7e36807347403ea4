#include "Switches.h"

#include "api/client/HttpClient.h"
#include "core/json/JsonText.h"

#include <QPointer>

Switches::Switches(HttpClient &client, QObject *parent)
    : QObject(parent)
    , m_client(client)
{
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
    try {
        QJsonObject answer = co_await m_client.postApi(subject.path, subject.body);
        if (answer["data"].isObject()) // some are wrapped twice
            answer = answer["data"].toObject();
        const bool isNow = answer[subject.answerKey].toBool(subject.usualState);
        end(isNow);
        co_return isNow;
    } catch (...) {
        end(isOn);
        throw;
    }
}
