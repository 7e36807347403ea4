#include "LooseForm.h"

#include <QJsonArray>

namespace standin {

static QJsonValue loosen(const QString &key, const QJsonValue &value)
{
    if (value.isDouble() && key.endsWith("id", Qt::CaseInsensitive))
        return value.toVariant().toString();
    if (value.isArray()) {
        QJsonArray items;
        for (const QJsonValue item : value.toArray())
            items += loosen({}, item);
        return items.isEmpty() ? QJsonValue("") : items;
    }
    if (!value.isObject())
        return value;
    QJsonObject fields = value.toObject();
    for (auto field = fields.begin(); field != fields.end(); ++field)
        field.value() = loosen(field.key(), field.value());
    return fields.isEmpty() ? QJsonValue(QJsonArray()) : fields;
}

Answer inLooseForm(const Answer &answer)
{
    QJsonObject envelope = QJsonDocument::fromJson(answer.body).object();
    if (!envelope.contains("code") || !envelope["data"].isObject()) // a file, or nothing
        return answer;
    Answer loose = answer;
    envelope["data"] = QJsonObject{{"data", loosen({}, envelope["data"])}};
    loose.body = QJsonDocument(envelope).toJson();
    return loose;
}

} // namespace standin
