/*
 * Draws and alters pictures with plain painting in place of a model. Words are searched for a
 * known shape and colour, and a hash of them decides where none is named. Nothing is kept between
 * calls, and even the noise is seeded from the picture's size, so the same input gives the same
 * picture. Most functions turn their source into ARGB32 first, so that single pixels can be set
 * with their alpha.
 */
#include "AiPictures.h"

#include <QCryptographicHash>
#include <QHash>
#include <QPainter>
#include <QPainterPath>
#include <QRandomGenerator>
#include <QRegularExpression>
#include <QtEndian>

namespace standin {

namespace {

enum class Shape { ball, heart, house, star, cat, flower };

} // namespace

// The first entry that matches wins, so "a cat in a house" becomes a house. The order also decides
// what words without a match get, through the remainder in meaningOf().
static const QList<std::pair<Shape, QStringList>> shapeWords{
    {Shape::heart, {"heart", "love", "心", "爱"}},
    {Shape::house, {"house", "home", "hut", "房", "屋", "家"}},
    {Shape::star, {"star", "星"}},
    {Shape::cat, {"cat", "kitten", "猫"}},
    {Shape::flower, {"flower", "tulip", "rose", "花"}},
    {Shape::ball, {"face", "ball", "smile", "脸", "球"}},
};

static const QList<std::pair<QColor, QStringList>> colorWords{
    {0xe5484d, {"red", "红"}},   {0xff8f4a, {"orange", "橙", "橘"}}, {0xffcb45, {"yellow", "gold", "黄", "金"}},
    {0x45b36b, {"green", "绿"}}, {0x4a9ff0, {"blue", "蓝"}},         {0xa97be0, {"purple", "violet", "紫"}},
    {0xf59ab5, {"pink", "粉"}},  {0x8f6146, {"brown", "棕"}},        {0x3a3540, {"black", "黑"}},
};

/// The same for the same words, wherever the server runs.
static quint32 hashOf(const QString &words)
{
    // Takes the first four bytes of the digest in a fixed byte order, so the number does not
    // depend on the processor.
    return qFromBigEndian<quint32>(QCryptographicHash::hash(words.toUtf8(), QCryptographicHash::Md5).constData());
}

/// An English one only where a word begins: "centered" is not red.
static bool names(const QString &words, const QString &name)
{
    // Chinese puts no spaces between words, so its names are found anywhere. The end is left open
    // in both cases: "cats" is a cat and "reddish" is red.
    const QString start = name.front().unicode() < 0x80 ? "\\b" : "";
    return words.contains(QRegularExpression(start + name, QRegularExpression::CaseInsensitiveOption));
}

template <class Meaning>
static Meaning meaningOf(const QString &words, const QList<std::pair<Meaning, QStringList>> &all)
{
    for (const auto &[meaning, its] : all) {
        if (std::ranges::any_of(its, [&](const QString &name) { return names(words, name); }))
            return meaning;
    }
    // Words without a match still get a fixed entry: among six shapes, a hash with remainder 2
    // gives the third, the star. The list must not be empty.
    return all[hashOf(words) % all.size()].first;
}

/// Within a square from 0 to 100.
static QPainterPath outlineOf(Shape shape)
{
    QPainterPath path;
    // Petals and ears overlap other parts. Under the default odd-even rule such overlaps could
    // become holes.
    path.setFillRule(Qt::WindingFill);
    switch (shape) {
    case Shape::ball:
        path.addEllipse(12, 12, 76, 76);
        break;
    case Shape::heart:
        path.moveTo(50, 90);
        path.cubicTo(-20, 45, 20, -10, 50, 26);
        path.cubicTo(80, -10, 120, 45, 50, 90);
        break;
    case Shape::house:
        path.addPolygon(QPolygonF({{50, 8}, {94, 46}, {82, 46}, {82, 90}, {18, 90}, {18, 46}, {6, 46}, {50, 8}}));
        break;
    case Shape::star:
        // Tips lie 46 from the centre and notches 24, in turn every 36 degrees. The first tip is
        // at (50, 6), and the eleventh point returns to it to close the outline.
        for (int corner = 0; corner <= 10; ++corner) {
            const QPointF point = QLineF::fromPolar(corner % 2 ? 24 : 46, 90 + corner * 36).p2() + QPointF(50, 52);
            corner ? path.lineTo(point) : path.moveTo(point);
        }
        break;
    case Shape::cat:
        path.addEllipse(10, 24, 80, 66);
        path.addPolygon(QPolygonF({{14, 52}, {16, 8}, {46, 30}, {14, 52}}));
        path.addPolygon(QPolygonF({{86, 52}, {54, 30}, {84, 8}, {86, 52}}));
        break;
    case Shape::flower:
        // Five circles of radius 20, with centres 25 from the middle and 72 degrees apart. The
        // first centre is (50, 25).
        for (int petal = 0; petal < 5; ++petal)
            path.addEllipse(QLineF::fromPolar(25, 90 + petal * 72).p2() + QPointF(50, 50), 20, 20);
        path.addEllipse(30, 30, 40, 40);
        break;
    }
    // Merges the overlapping parts, so that the pen follows only the outside and draws no lines
    // across the shape.
    return path.simplified();
}

// Uses the same square from 0 to 100 as outlineOf(), so the painter must still have the scale and
// offset set by drawWords(). A house gets a door and windows, any other shape a face.
static void drawDetails(QPainter &painter, Shape shape)
{
    painter.setPen(Qt::NoPen);
    if (shape == Shape::house) {
        painter.fillRect(42, 62, 16, 28, QColor(0x8f6146));
        painter.fillRect(25, 54, 12, 12, QColor(0xcdeaff));
        painter.fillRect(63, 54, 12, 12, QColor(0xcdeaff));
        return;
    }
    painter.setBrush(QColor(0x2f2b2f));
    painter.drawEllipse(32, 44, 9, 11);
    painter.drawEllipse(59, 44, 9, 11);
    painter.drawRoundedRect(44, 62, 12, 5, 2, 2);
}

/// No two neighbours are quite alike afterwards.
static QImage withNoise(QImage image)
{
    // 64 x 48 gives the seed 64048, so pictures of one size share the same noise.
    QRandomGenerator random(quint32(image.width() * 1000 + image.height()));
    for (int y = 0; y < image.height(); ++y) {
        for (int x = 0; x < image.width(); ++x) {
            const QRgb color = image.pixel(x, y);
            // From -4 to 4, and the same for all three parts, so the brightness shifts rather than
            // the hue. It is drawn for transparent pixels too, which keeps the sequence
            // independent of the shape.
            const int change = random.bounded(-4, 5);
            const auto shift = [&](int part) { return std::clamp(part + change, 0, 255); };
            if (qAlpha(color) > 0)
                image.setPixel(x, y,
                               qRgba(shift(qRed(color)), shift(qGreen(color)), shift(qBlue(color)), qAlpha(color)));
        }
    }
    return image;
}

QImage drawWords(const QString &words, QSize size, bool hasBackground)
{
    const Shape shape = meaningOf(words, shapeWords);
    const QColor color = meaningOf(words, colorWords);
    QImage image(size, QImage::Format_ARGB32);
    // A pale background, whose hue comes from the words as well.
    image.fill(hasBackground ? QColor::fromHsv(int(hashOf(words) % 360), 28, 250) : QColor(Qt::transparent));

    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing, hasBackground); // a cut-out has no half transparent edge
    // Fits the square into the shorter side and centres it: 200 x 100 gives a scale of 1 and an
    // offset of 50 to the right.
    const double scale = std::min(size.width(), size.height()) / 100.0;
    painter.translate((size.width() - 100 * scale) / 2, (size.height() - 100 * scale) / 2);
    painter.scale(scale, scale);
    QLinearGradient light(20, 0, 70, 100);
    light.setColorAt(0, color.lighter(118));
    light.setColorAt(1, color.darker(118));
    // The width is in units of the square. At 32 pixels the scale is 0.32, and 1 / 0.32 = 3.125
    // units make one whole pixel, where 3 would fall just short.
    painter.setPen(QPen(QColor(0x2f2b2f), std::max(3.0, 1 / scale)));
    painter.setBrush(light);
    painter.drawPath(outlineOf(shape));
    drawDetails(painter, shape);
    painter.end();
    return withNoise(image);
}

QImage redraw(const QImage &source, QSize size)
{
    // Stretches the source if the proportions differ, so the result has exactly the size asked
    // for.
    QImage image =
        source.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation).convertToFormat(QImage::Format_ARGB32);
    QPainter painter(&image);
    // Paints only where the picture already is, so transparent parts stay transparent.
    painter.setCompositionMode(QPainter::CompositionMode_SourceAtop);
    painter.fillRect(image.rect(), QColor(255, 214, 150, 40));
    painter.end();
    return withNoise(image);
}

QImage tint(const QImage &source, const QString &words)
{
    QImage image = source.convertToFormat(QImage::Format_ARGB32);
    QColor color = meaningOf(words, colorWords);
    // At 110 of 255 the colour covers about 43 percent, and the source still shows through.
    color.setAlpha(110);
    QPainter painter(&image);
    painter.setCompositionMode(QPainter::CompositionMode_SourceAtop);
    painter.fillRect(image.rect(), color);
    painter.end();
    return withNoise(image);
}

QImage repaint(const QImage &source, const QImage &mask, const QString &words)
{
    QRect hole;
    for (int y = 0; y < mask.height(); ++y) {
        for (int x = 0; x < mask.width(); ++x) {
            // Bright pixels mark what to repaint, but only their bounding rectangle counts: two
            // dots in opposite corners select the whole picture.
            if (qGray(mask.pixel(x, y)) > 127)
                hole |= QRect(x, y, 1, 1);
        }
    }
    QImage image = source.convertToFormat(QImage::Format_ARGB32);
    // A mask without bright pixels leaves the source as it was.
    if (hole.isValid()) {
        QPainter painter(&image);
        // Replaces the pixels together with their alpha, so nothing of the old content shines
        // through.
        painter.setCompositionMode(QPainter::CompositionMode_Source);
        painter.drawImage(hole.topLeft(), drawWords(words, hole.size()));
    }
    return image;
}

QImage removeBackground(const QImage &source)
{
    QImage image = source.convertToFormat(QImage::Format_ARGB32);
    // Qt takes the background colour from the corners and eats inwards from the edges. Areas of
    // that colour enclosed by the subject therefore stay.
    const QImage shape = image.createHeuristicMask();
    for (int y = 0; y < image.height(); ++y) {
        for (int x = 0; x < image.width(); ++x) {
            if (shape.pixelIndex(x, y) == 0)
                image.setPixel(x, y, 0);
        }
    }
    return image;
}

QImage reduceColors(const QImage &source, int count)
{
    QImage image = source.convertToFormat(QImage::Format_ARGB32);
    QHash<QRgb, int> uses;
    for (int y = 0; y < image.height(); ++y) {
        // Transparent pixels are entered with 0 uses, which sorts their colours behind the visible
        // ones.
        for (int x = 0; x < image.width(); ++x)
            uses[image.pixel(x, y)] += qAlpha(image.pixel(x, y)) > 0;
    }
    QList<QRgb> kept = uses.keys();
    // Most used first. Equal counts are ordered by colour value, because the order of a QHash can
    // differ from run to run.
    std::ranges::sort(kept, std::greater(), [&](QRgb color) { return std::pair(uses[color], color); });
    // At least one colour is kept even for a count of 0 or less, as the search below needs
    // something to find.
    kept.resize(std::min<qsizetype>(kept.size(), std::max(1, count)));
    // Adds up the differences of the parts: (10, 0, 0) and (0, 5, 0) are 15 apart. Alpha is
    // ignored.
    const auto distance = [](QRgb a, QRgb b) {
        return std::abs(qRed(a) - qRed(b)) + std::abs(qGreen(a) - qGreen(b)) + std::abs(qBlue(a) - qBlue(b));
    };
    for (int y = 0; y < image.height(); ++y) {
        for (int x = 0; x < image.width(); ++x) {
            const QRgb color = image.pixel(x, y);
            if (qAlpha(color) > 0)
                image.setPixel(x, y, *std::ranges::min_element(kept, {}, [&](QRgb k) { return distance(k, color); }));
        }
    }
    return image;
}

QImage correct(const QImage &source)
{
    // Neighbours are read from this unchanged copy, so a pixel already replaced does not influence
    // the next.
    const QImage before = source.convertToFormat(QImage::Format_ARGB32);
    QImage image = before;
    // The border is left out because its pixels lack a neighbour on one side.
    for (int y = 1; y < image.height() - 1; ++y) {
        for (int x = 1; x < image.width() - 1; ++x) {
            // Replaces a single stray pixel whose four direct neighbours are exactly alike. Two
            // strays side by side stay, as each is the other's differing neighbour.
            const QRgb around = before.pixel(x - 1, y);
            if (around == before.pixel(x + 1, y) && around == before.pixel(x, y - 1)
                && around == before.pixel(x, y + 1))
                image.setPixel(x, y, around);
        }
    }
    return image;
}

} // namespace standin
