#include "Artworks.h"

#include <QBuffer>
#include <QColor>
#include <QDateTime>
#include <QImage>

namespace standin {

static const QHash<QChar, QString> colors{
    {'k', "#3A2E2A"}, {'w', "#FFFDF8"}, {'r', "#E4455A"}, {'p', "#F7A8B8"}, {'o', "#F2994A"}, {'y', "#FFD75E"},
    {'g', "#5BA85B"}, {'l', "#A9D98A"}, {'b', "#5A9BD8"}, {'v', "#A98BD6"}, {'n', "#9A6B45"},
};

static QByteArray pictureOf(const QStringList &rows)
{
    QImage cells(int(rows.first().size()), int(rows.size()), QImage::Format_ARGB32);
    for (int y = 0; y < cells.height(); ++y) {
        for (int x = 0; x < cells.width(); ++x)
            cells.setPixelColor(x, y, QColor(colors.value(rows[y][x], "#00000000")));
    }
    QByteArray png;
    QBuffer buffer(&png);
    cells.scaled(cells.size() * 24).save(&buffer, "PNG");
    return png;
}

static QByteArray projectOf(const QString &title, const QStringList &rows, int scale)
{
    QJsonObject pixels;
    for (qsizetype y = 0; y < rows.size() * scale; ++y) {
        for (qsizetype x = 0; x < rows.first().size() * scale; ++x) {
            const QChar color = rows[y / scale][x / scale];
            if (colors.contains(color))
                pixels[QString("%1_%2").arg(x).arg(y)] = colors[color];
        }
    }
    QJsonArray palette;
    for (const QString &color : colors)
        palette += QJsonObject{{"code", color}, {"color", color}};
    const QJsonObject layer{{"id", "layer"}, {"name", "1"}, {"pixels", pixels}};
    const QJsonObject frame{{"id", "frame"}, {"name", "1"}, {"layers", QJsonArray{layer}}};
    return QJsonDocument(QJsonObject{{"name", title},
                                     {"width", rows.first().size() * scale},
                                     {"height", rows.size() * scale},
                                     {"colorGroup", palette},
                                     {"frames", QJsonArray{frame}}})
        .toJson();
}

Artworks::Artworks(PathServer &server, Accounts &accounts)
    : m_server(server)
{
    server.answer("GET /api/artwork/mine", [&](const Request &request) {
        const QString owner = accounts.of(request).uuid();
        const QString visibility = request.query.queryItemValue("visibility");
        QJsonArray found;
        for (const Work &work : std::as_const(works)) {
            const bool isPrivate = work.summary["status"] == 2;
            if (work.owner == owner && (visibility.isEmpty() || isPrivate == (visibility == "private")))
                found += work.summary;
        }
        const int pageSize = request.number("pageSize", 20);
        const int first = (request.number("page", 1) - 1) * pageSize;
        QJsonArray list;
        for (int place = first; place < std::min<int>(first + pageSize, int(found.size())); ++place)
            list += found[place];
        return QJsonObject{{"list", list}, {"total", found.size()}};
    });
    server.answer("GET /api/artwork/*/import", [&](const Request &request) {
        accounts.of(request);
        const Work &work = find(request);
        const QString address = server.address() + "/files/projects/" + request.ids.first();
        return QJsonObject{{"file_url", work.projectAddress.value_or(address)}, {"file_size", work.project.size()}};
    });
    server.answer("GET /files/projects/*", [this](const Request &request) {
        return Answer::file(find(request).project, "application/octet-stream");
    });
    server.answer("GET /files/previews/*",
                  [this](const Request &request) { return Answer::file(find(request).picture, "image/png"); });
}

Artworks::Work &Artworks::find(const Request &request)
{
    const auto idOf = [](const Work &work) { return QString::number(work.summary["id"].toInteger()); };
    const auto found = std::ranges::find(works, request.ids.first(), idOf);
    if (found == works.end())
        throw Refusal{60300, "no such artwork", 404};
    return *found;
}

Artworks::Work &Artworks::add(const Account &owner, const QString &title, const QStringList &rows, int scale)
{
    const qint64 id = 5001 + works.size();
    const QString letters = rows.join("");
    const auto time = QDateTime::fromString("2024-05-01T08:00:00Z", Qt::ISODate).addDays(works.size());
    const QJsonObject summary{
        {"id", id},
        {"user_uuid", owner.uuid()},
        {"title", title},
        {"preview_url", QString("%1/files/previews/%2").arg(m_server.address()).arg(id)},
        {"grid_cols", rows.first().size() * scale},
        {"grid_rows", rows.size() * scale},
        {"color_count", std::ranges::count_if(colors.keys(), [&](QChar color) { return letters.contains(color); })},
        {"current_version_no", 1},
        {"status", 1},
        {"published_at", time.toString(Qt::ISODate)},
    };
    works.prepend({owner.uuid(), summary, pictureOf(rows), projectOf(title, rows, scale)});
    return works.first();
}

} // namespace standin
