/*
 * Answers with the tags of works and how often they are used, either searched, sorted and cut to a
 * limit or for the preset ones. The uses are counted anew for each request, so changes to the
 * works show at once.
 */
#include "Tags.h"

namespace standin {

Tags::Tags(PathServer &server, const Artworks &artworks)
{
    const auto uses = [&] {
        QMap<QString, int> uses;
        for (const Artworks::Work &work : artworks.works) {
            for (const QJsonValue tag : work.summary["user_tags"].toArray())
                ++uses[tag.toString()];
        }
        return uses;
    };
    const auto describe = [](const QString &tag, int count) {
        // Derived from the name, so both routes give a tag the same id.
        return QJsonObject{{"id", qint64(qHash(tag) % 100'000)}, {"tag_name", tag}, {"use_count", count}};
    };
    server.answer("GET /api/artwork/tags", [=](const Request &request) {
        QList<std::pair<QString, int>> found;
        for (const auto &[tag, count] : uses().asKeyValueRange()) {
            if (request.looksFor(tag))
                found.emplaceBack(tag, count);
        }
        // Tags come from the map in order of name, and the stable sort keeps that order among
        // equal counts.
        if (request.query.queryItemValue("sortBy") == "use_count")
            std::ranges::stable_sort(found, std::greater(), &std::pair<QString, int>::second);
        QJsonArray list;
        for (const auto &[tag, count] : found.first(std::min<qsizetype>(found.size(), request.number("limit", 20))))
            list += describe(tag, count);
        return list;
    });
    server.answer("GET /api/artwork/tags/preset", [=, this](const Request &) {
        QJsonArray list;
        for (const QString &tag : std::as_const(preset))
            list += describe(tag, uses().value(tag));
        return list;
    });
}

} // namespace standin
