/*
 * Lists three fonts and serves the files of the first two, each under an address that ends with
 * the id of the font.
 */
#include "Fonts.h"

#include <QFile>
#include <QJsonArray>

namespace standin {

Fonts::Fonts(PathServer &server)
{
    server.answer("GET /api/font", [&](const Request &) {
        const auto font = [&](int id, const QString &name, const QString &fileName) {
            return QJsonObject{{"id", id},
                               {"name", name},
                               {"fileUrl", server.address() + "/files/fonts/" + QString::number(id)},
                               {"fileName", fileName},
                               {"sort", id}};
        };
        return QJsonArray{font(1, "Typewriter", "..\\../../typewriter.ttf"), font(2, "Broken", "broken.ttf"),
                          font(3, "Lost", "lost.ttf")};
    });
    server.answer("GET /files/fonts/1", [](const Request &) {
        // Read from the disk anew for each request, so the tests need this font on the machine.
        // Without it the refusal names the package to install, while the list of fonts still
        // works.
        QFile file("/usr/share/fonts/truetype/liberation2/LiberationMono-Regular.ttf");
        if (!file.open(QFile::ReadOnly))
            throw Refusal{404, "install fonts-liberation2", 404};
        return Answer::file(file.readAll(), "font/ttf");
    });
    server.answer("GET /files/fonts/2", [](const Request &) { return Answer::file("no font", "font/ttf"); });
}

} // namespace standin
