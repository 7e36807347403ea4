/*
 * Finds the list in an answer under the names the server uses, looks through wrapping objects by
 * calling itself on them, and gives it back in one uniform shape.
 */
#include "AnsweredList.h"

#include <QJsonArray>

QJsonObject listIn(const QJsonObject &answer)
{
    const auto withTotal = [&](const QJsonValue &list) {
        return QJsonObject{{"list", list}, {"total", answer["total"]}};
    };
    for (const char *key : {"list", "records", "items", "topics", "artworks", "comments", "rows"}) {
        if (const QJsonValue list = answer[QLatin1String(key)]; list.isArray()) {
            if (!list.toArray().isEmpty())
                return withTotal(list);
            // An empty list ends the search by name, but a wrapper may still hold a filled one.
            break;
        }
    }
    for (const char *key : {"data", "result", "payload", "pageData", "page_data"}) {
        const QJsonValue part = answer[QLatin1String(key)];
        if (part.isArray())
            return withTotal(part);
        const QJsonObject inner = part.isObject() ? listIn(part.toObject()) : QJsonObject();
        if (!inner["list"].toArray().isEmpty())
            return inner;
    }
    // A sole member counts as the list whatever its name: {"tags": [1, 2]} gives [1, 2].
    return withTotal(answer.size() == 1 ? answer.begin()->toArray() : QJsonArray());
}
