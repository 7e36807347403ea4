/*
 * Keeps the shared palettes in memory and answers the requests of users about them. Handlers look
 * a palette up by id, change it in place where needed, and turn it into JSON through summaryFor()
 * or detailFor(), which builds on the summary. The list runs from the latest to the oldest, and
 * both the ids and the order of the answers depend on that. Sharing either publishes at once or
 * leaves the palette to the moderators, depending on the reviews flag.
 */
#include "Palettes.h"

#include "core/pictures/PngFile.h"
#include "standin/server/Pages.h"

namespace standin {

Palettes::Palettes(PathServer &server, Accounts &accounts, const People &people)
    : palettes{{.id = 1,
                .name = "Autumn wood",
                .description = "For leaves and mushrooms",
                .colors = {{"F1", "#B5482A"}, {"F2", "#E0A030"}, {"F3", "#5B3A1E"}}}}
    , m_accounts(accounts)
    , m_people(people)
{
    answerLists(server);
    answerChanges(server);
}

// Puts the new palette in front and returns a reference into the list, which may go stale as soon
// as another palette is added.
Palettes::Palette &Palettes::add(const Account &owner, const QString &name, const QStringList &colors,
                                 const QString &description)
{
    // The first palette has the highest id, so one more is free. This needs a list that is not
    // empty, which the palette from the constructor provides.
    Palette palette{
        .id = palettes.first().id + 1, .owner = owner.uuid(), .name = name, .description = description, .colors = {}};
    for (const QString &color : colors) {
        const int place = int(palette.colors.size());
        // Codes go by twelves: place 0 becomes A1, place 11 A12, place 12 B1 and place 95 H12.
        palette.colors += {QChar('A' + place / 12) + QString::number(place % 12 + 1), color};
    }
    palettes.prepend(palette);
    return palettes.first();
}

// Shared by find() and the detail request, so that a palette hidden from the viewer gets the same
// answer as one that does not exist.
static const Refusal noSuchPalette{60700, "no such palette", 404};

// Looks at the id alone, so palettes that are taken down or not shared are found too. Moderators
// need that to put one back. An unknown id throws, so callers need no check.
Palettes::Palette &Palettes::find(qint64 id)
{
    const auto found = std::ranges::find(palettes, id, &Palette::id);
    if (found == palettes.end())
        throw noSuchPalette;
    return *found;
}

Palettes::Palette &Palettes::findOwn(const Request &request)
{
    Palette &palette = find(request.ids.first().toLongLong());
    if (palette.owner != m_accounts.of(request).uuid())
        throw Refusal{403, "the palette of somebody else"};
    return palette;
}

// The viewer may be null; then the marks for ownership, following and blocking are all negative.
QJsonObject Palettes::summaryFor(const Palette &palette, const Account *viewer) const
{
    QJsonObject summary{{"id", palette.id},
                        {"name", palette.name},
                        {"description", palette.description},
                        {"colorCount", palette.colors.size()},
                        {"isShared", int(palette.isShared)},
                        {"is_owner", viewer && viewer->uuid() == palette.owner ? "1" : "0"},
                        {"likeCount", palette.likes.size()},
                        {"useCount", palette.imports},
                        {"viewCount", palette.views}};
    // Without an account for the owner, as with the palette from the constructor, the author is
    // left out.
    if (const Account *author = m_accounts.withUuid(palette.owner)) {
        QJsonObject person = m_people.listed(*author, viewer);
        person["isFollowed"] = int(viewer && m_people.follows.contains({viewer->uuid(), palette.owner}));
        summary["author"] = person;
    }
    return summary;
}

QJsonObject Palettes::detailFor(const Palette &palette, const Account *viewer) const
{
    QJsonArray colors;
    for (const auto &[code, color] : palette.colors)
        colors += QJsonObject{{"code", code}, {"hexColor", color}};
    QJsonObject detail = summaryFor(palette, viewer);
    detail["colors"] = colors;
    return detail;
}

/// All colours side by side.
static Answer drawPreview(const Palettes::Palette &palette)
{
    // One pixel for each colour, stretched at the end to 272 by 112 without keeping the
    // proportions. Three colours thus become bands of about 90 pixels each.
    QImage strip(int(palette.colors.size()), 1, QImage::Format_RGB32);
    // Gray stays wherever a colour value cannot be read.
    strip.fill(Qt::gray);
    for (int place = 0; place < strip.width(); ++place) {
        if (const QColor color(palette.colors[place].second); color.isValid())
            strip.setPixelColor(place, 0, color);
    }
    return Answer::file(pngOf(strip.scaled(272, 112)), "image/png");
}

void Palettes::answerLists(PathServer &server)
{
    const auto list = [this](const Request &request, const Account *viewer, auto belongs) {
        QJsonArray found;
        for (const Palette &palette : palettes) {
            if (belongs(palette))
                found += summaryFor(palette, viewer);
        }
        return pageOf(found, request);
    };
    // Passes no viewer, so even the owner sees "is_owner" as "0" in this list.
    server.answer("GET /api/color-group/shared",
                  [=](const Request &request) { return list(request, nullptr, std::mem_fn(&Palette::isPublic)); });
    server.answer("GET /api/color-group/mine", [=, this](const Request &request) {
        const Account &account = m_accounts.of(request);
        return list(request, &account, [&](const Palette &palette) { return palette.owner == account.uuid(); });
    });
    server.answer("GET /api/color-group/*", [this](const Request &request) {
        Palette &palette = find(request.ids.first().toLongLong());
        const Account *viewer = m_accounts.ofOptional(request);
        // A palette that is taken down stays visible to its owner and to administrators.
        if (palette.isTakenDown && !(viewer && (viewer->uuid() == palette.owner || viewer->isAdministrator())))
            throw noSuchPalette;
        // Counted after the check and before the answer: refused requests do not count, and the
        // answer includes this view.
        ++palette.views;
        return detailFor(palette, viewer);
    });
    server.answer("GET /api/color-group/*/preview",
                  [this](const Request &request) { return drawPreview(find(request.ids.first().toLongLong())); });
}

void Palettes::answerChanges(PathServer &server)
{
    server.answer("POST /api/color-group/import", [this](const Request &request) {
        const Account &account = m_accounts.of(request);
        Palette &palette = find(request.json()["id"].toInteger());
        // Counts every import, also repeated ones by the same account, unlike likes, which are a
        // set of uuids.
        ++palette.imports;
        return detailFor(palette, &account);
    });
    server.answer("POST /api/color-group/*/like", [this](const Request &request) {
        const QString own = m_accounts.of(request).uuid();
        return QJsonObject{{"liked", toggle(find(request.ids.first().toLongLong()).likes, own)}};
    });
    server.answer("POST /api/color-group/*/unshare", [this](const Request &request) {
        findOwn(request).isShared = false;
        return QJsonObject();
    });
    server.answer("POST /api/color-group/*/share", [this](const Request &request) {
        Palette &palette = findOwn(request);
        // With reviews on, even a palette that was public leaves the shared list until a moderator
        // approves it. With reviews off, it is public at once unless it is taken down.
        palette.isShared = !reviews;
        palette.reviewStage = reviews ? manualReview : reviewed;
        return reviews ? QJsonObject{{"reviewStage", manualReview}} : QJsonObject();
    });
}

} // namespace standin
