#include "Palettes.h"

#include <QJsonArray>

namespace standin {

Palettes::Palettes(PathServer &server)
{
    server.answer("GET /api/color-group/*", [](const Request &request) {
        if (request.ids != QStringList("1"))
            throw Refusal{404, "no such palette", 404};
        const auto color = [](const QString &code, const QString &hex) {
            return QJsonObject{{"code", code}, {"hexColor", hex}};
        };
        return QJsonObject{
            {"id", 1},
            {"name", "Autumn wood"},
            {"description", "For leaves and mushrooms"},
            {"colorCount", 3},
            {"isShared", 1},
            {"colors", QJsonArray{color("F1", "#B5482A"), color("F2", "#E0A030"), color("F3", "#5B3A1E")}}};
    });
}

} // namespace standin
