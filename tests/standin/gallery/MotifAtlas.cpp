/*
 * Offers small pictures of motifs, where each pair of creature and colour is a subject and each
 * coat of it a pattern. The constructor builds the records of all subjects and patterns once, and
 * the lists and the search only select from them. The number of a pattern encodes creature, colour
 * and coat, so the path for files can draw a picture from the number alone. Using a pattern is
 * paid for through Credits.
 */
#include "MotifAtlas.h"

#include "core/pictures/PngFile.h"
#include "standin/credits/Credits.h"
#include "standin/gallery/MotifSprites.h"

#include <QSet>

namespace standin {

/// The number of a pattern tells what it shows, so that its picture is drawn when somebody wants to see it.
static qint64 numberOf(qsizetype creature, qsizetype color, qsizetype coat)
{
    // The coat changes fastest, then the colour, then the creature, and numbers start at 1. With 4
    // coats and 5 colours, creature 2, colour 3 and coat 1 give 1 + 1 + 4 * (3 + 5 * 2) = 54.
    return 1 + coat + motifCoats().size() * (color + motifColors().size() * creature);
}

// The reverse of numberOf(); the two have to change together. In the same example, 54 becomes 53,
// and 53 / 4 / 5 = 2, 53 / 4 % 5 = 3 and 53 % 4 = 1.
static QImage pictureOf(qint64 number)
{
    const qsizetype coats = motifCoats().size();
    const qsizetype colors = motifColors().size();
    --number;
    return drawMotif(int(number / coats / colors), int(number / coats % colors), int(number % coats));
}

static int colorsOf(const QImage &image)
{
    QSet<QRgb> colors;
    for (int y = 0; y < image.height(); ++y) {
        for (int x = 0; x < image.width(); ++x) {
            // Fully transparent pixels are not counted. The alpha is part of the value, so one
            // colour at two opacities counts as two.
            if (qAlpha(image.pixel(x, y)) > 0)
                colors += image.pixel(x, y);
        }
    }
    return int(colors.size());
}

static QJsonArray firstOf(const QList<QJsonObject> &all, const Request &request)
{
    QJsonArray list;
    // The minimum is needed because first() must not be asked for more than the list has.
    for (const QJsonObject &one : all.first(std::min<qsizetype>(all.size(), request.number("limit", 20))))
        list += one;
    return list;
}

MotifAtlas::MotifAtlas(PathServer &server, Accounts &accounts)
    : m_accounts(accounts)
{
    for (int creature = 0; creature < motifCreatures().size(); ++creature) {
        for (int color = 0; color < motifColors().size(); ++color)
            addSubject(creature, color);
    }
    answerLists(server);
    server.answer("POST /api/pixel/assets/*/use", [this](const Request &request) {
        Account &account = m_accounts.of(request);
        const qint64 id = request.ids.first().toLongLong();
        // Looked up before booking, so that an unknown pattern costs nothing. Text that is no
        // number becomes 0, which no pattern has.
        const bool exists = std::ranges::any_of(patterns, [&](const QList<QJsonObject> &list) {
            return std::ranges::any_of(list, [&](const QJsonObject &pattern) { return pattern["rowId"] == id; });
        });
        if (!exists)
            throw Refusal{404, "no such pattern", 404};
        Credits::book(account, -price, CreditKind::gift, "motif_atlas_use", request.ids.first());
        return QJsonObject{{"charged", true}, {"cost", price}, {"balanceAfter", account.credits()}};
    });
    server.answer("GET /files/motifs/*", [](const Request &request) {
        return Answer::file(pngOf(pictureOf(request.ids.first().toLongLong())), "image/png");
    });
}

void MotifAtlas::addSubject(int creature, int color)
{
    const MotifName &kind = motifCreatures()[creature];
    const MotifName &paint = motifColors()[color];
    // Ids follow from the size of the list, so the subject has to be appended before the next
    // call.
    const qint64 id = subjects.size() + 1;
    const QString english = paint.english + ' ' + kind.english;
    // Some have no Chinese name.
    const QString chinese = id % 9 ? paint.chinese + kind.chinese : " ";
    for (int coat = 0; coat < motifCoats().size(); ++coat) {
        const qint64 number = numberOf(creature, color, coat);
        const QImage picture = pictureOf(number);
        QJsonObject pattern{{"rowId", number},
                            {"subjectId", id},
                            {"subjectNameEn", english},
                            {"subjectNameZh", chinese},
                            {"captionEn", motifCoats()[coat].english},
                            {"captionZh", motifCoats()[coat].chinese},
                            {"colorCount", colorsOf(picture)}};
        // Width and height are sent only when they differ from 16 by 16, so whoever reads the
        // record has to take that size for granted.
        if (picture.size() != QSize(16, 16)) {
            pattern["width"] = picture.width();
            pattern["height"] = picture.height();
        }
        pattern["imageUrl"] = "/files/motifs/" + QString::number(number);
        // The fourth coat brings its picture along in the record, in addition to the address.
        if (coat == 3)
            pattern["imageBase64"] = QString(pngOf(picture).toBase64());
        patterns[id] += pattern;
    }
    // The first coat serves as the cover, so there has to be at least one.
    const QJsonObject cover = patterns[id].first();
    QJsonObject subject{{"id", id},
                        {"nameEn", english},
                        {"nameZh", chinese},
                        {"slug", QString(english).replace(' ', '-')},
                        {"tags", QJsonArray{kind.english, paint.english}},
                        {"assetCount", patterns[id].size()}};
    // Subjects 7, 14 and so on have their cover inside the record instead of an address, so a
    // reader has to cope with both.
    if (id % 7)
        subject["coverImageUrl"] = cover["imageUrl"];
    else
        subject["coverBase64"] = QString(pngOf(pictureOf(cover["rowId"].toInteger())).toBase64());
    subjects += subject;
}

void MotifAtlas::answerLists(PathServer &server)
{
    server.answer("GET /api/pixel/scatter", [this](const Request &request) {
        // Something new has come between two pages, so the last one of a page comes once more.
        const qsizetype limit = request.number("limit", 20);
        // Pages advance by one less than the limit. With 20, page 1 covers the indexes 0 to 19 and
        // page 2 starts at 19.
        const qsizetype first = (request.number("page", 1) - 1) * (limit - 1);
        return QJsonObject{{"items", firstOf(subjects.mid(first), request)}, {"total", subjects.size()}};
    });
    server.answer("GET /api/pixel/subjects/*/all-variants", [this](const Request &request) {
        // An unknown subject gives an empty list and no refusal.
        return QJsonObject{{"items", firstOf(patterns.value(request.ids.first().toLongLong()), request)}};
    });
    server.answer("GET /api/pixel/ai-search", [this](const Request &request) { return search(request); });
}

QJsonObject MotifAtlas::search(const Request &request) const
{
    // A plus stands for a space in a query, but an encoded one is meant literally. Replacing it
    // before decoding keeps them apart: "a+b%2Bc" becomes "a b+c".
    const QByteArray encoded = request.query.queryItemValue("q", QUrl::FullyEncoded).toUtf8().replace('+', ' ');
    const QString query = QUrl::fromPercentEncoding(encoded);
    const auto namedOf = [&](const QList<MotifName> &all) {
        QStringList named;
        for (const auto &[chinese, english] : all) {
            // The query has to contain the name, not the other way round. Names without English
            // are skipped, since every text contains the empty one. The English name is returned
            // in either case, because tags and captions are compared with it below.
            if (!english.isEmpty() && (query.contains(chinese) || query.contains(english, Qt::CaseInsensitive)))
                named += english;
        }
        return named;
    };
    const QStringList kinds = namedOf(motifCreatures());
    const QStringList colors = namedOf(motifColors());
    const QStringList coats = namedOf(motifCoats());
    if (kinds.isEmpty() && colors.isEmpty() && coats.isEmpty())
        return {{"query", query}};

    QList<QJsonObject> found;
    QList<QJsonObject> coated;
    for (const QJsonObject &subject : subjects) {
        const QJsonArray tags = subject["tags"].toArray();
        // The tags are creature and colour, in the order in which addSubject() writes them. A
        // group that the query does not name restricts nothing; otherwise one of its names has to
        // match. One creature and two colours therefore find at most two subjects.
        if ((!kinds.isEmpty() && !kinds.contains(tags[0].toString()))
            || (!colors.isEmpty() && !colors.contains(tags[1].toString())))
            continue;
        found += subject;
        for (const QJsonObject &pattern : patterns[subject["id"].toInteger()]) {
            if (coats.contains(pattern["captionEn"].toString()))
                coated += pattern;
        }
    }
    // Naming a coat changes the kind of the result: "items" with single patterns instead of
    // "subjects".
    if (coats.isEmpty())
        return {{"query", query}, {"subjects", firstOf(found, request)}};
    return {{"query", query}, {"items", firstOf(coated, request)}};
}

} // namespace standin
