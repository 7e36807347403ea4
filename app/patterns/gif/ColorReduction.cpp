/*
 * Reduces a picture to a palette by median cut. reduceColors counts the cells of each distinct
 * opaque colour, divide splits these colours into boxes, and each box gives one palette entry, its
 * weighted mean. A second pass over the picture turns each cell into the place of its box. The
 * boxes are views into one shared list, which must neither grow nor go away while they are in use.
 */
#include "ColorReduction.h"

#include <QHash>
#include <span>

namespace {

struct CountedColor {
    QRgb color;
    int cells;
};

using Channel = int (*)(QRgb);

/// Colours that will become one.
class Box {
public:
    // Needs at least one colour, as the extremes are dereferenced. On a tie the earlier channel
    // stays the widest, in the order red, green, blue.
    explicit Box(std::span<CountedColor> colors)
        : m_colors(colors)
    {
        for (const Channel channel : std::initializer_list<Channel>{qRed, qGreen, qBlue}) {
            const auto [low, high] =
                std::ranges::minmax_element(colors, {}, [&](const auto &entry) { return channel(entry.color); });
            const int width = channel(high->color) - channel(low->color);
            if (width > m_width) {
                m_width = width;
                m_widest = channel;
            }
        }
        for (const CountedColor &entry : colors)
            m_cells += entry.cells;
    }

    std::span<const CountedColor> colors() const { return m_colors; }

    /// How much is lost when all become one.
    double weight() const { return double(m_cells) * m_width; }

    /// Keeps one half of the cells and returns the other one.
    Box split()
    {
        std::ranges::sort(m_colors, {}, [&](const CountedColor &entry) { return m_widest(entry.color); });
        // Both halves keep at least one colour, however uneven the counts are. With cells 1, 1, 1,
        // 5 the total is 8, and the loop stops at half = 3 because the last colour must stay for
        // the other box.
        size_t half = 1;
        for (qint64 cells = m_colors[0].cells; half + 1 < m_colors.size() && cells < m_cells / 2; ++half)
            cells += m_colors[half].cells;
        // Taken before this box is overwritten, since m_colors covers only the first half
        // afterwards.
        const std::span<CountedColor> rest = m_colors.subspan(half);
        *this = Box(m_colors.first(half));
        return Box(rest);
    }

    QRgb mean() const
    {
        const auto mean = [this](Channel channel) {
            qint64 sum = 0;
            for (const CountedColor &entry : m_colors)
                sum += qint64(entry.cells) * channel(entry.color);
            // Half the divisor is added to round to the nearest: a sum of 5 over 2 cells gives 3,
            // not 2.
            return int((sum + m_cells / 2) / m_cells);
        };
        return qRgb(mean(qRed), mean(qGreen), mean(qBlue));
    }

private:
    std::span<CountedColor> m_colors;
    qint64 m_cells = 0;
    int m_width = 0;
    Channel m_widest = qRed;
};

} // namespace

static QList<Box> divide(std::span<CountedColor> colors, qsizetype mostBoxes)
{
    QList<Box> boxes{Box(colors)};
    while (boxes.size() < mostBoxes) {
        const auto heaviest = std::ranges::max_element(boxes, {}, &Box::weight);
        // The colours are distinct, so a weight of 0 means a box of one colour. When even the
        // heaviest has none, nothing is left to split, and a picture with few enough colours keeps
        // them exactly.
        if (heaviest->weight() == 0)
            break;
        const Box half = heaviest->split();
        boxes += half;
    }
    return boxes;
}

ReducedColors reduceColors(const QImage &picture)
{
    ReducedColors reduced;
    QList<CountedColor> colors;
    QHash<QRgb, qsizetype> places;
    for (int y = 0; y < picture.height(); ++y) {
        const auto *line = reinterpret_cast<const QRgb *>(picture.constScanLine(y));
        for (int x = 0; x < picture.width(); ++x) {
            if (qAlpha(line[x]) < 128) {
                reduced.transparent = 0;
                continue;
            }
            const QRgb color = line[x] | 0xFF000000;
            const auto known = places.constFind(color);
            if (known == places.cend()) {
                places.insert(color, colors.size());
                colors.append({color, 1});
            } else {
                ++colors[*known].cells;
            }
        }
    }

    QHash<QRgb, uchar> codes;
    // This asks whether there is a place, not whether it is nonzero. The hole takes place 0, which
    // leaves 255 boxes for the colours.
    if (reduced.transparent)
        reduced.palette += 0;
    if (!colors.isEmpty()) {
        for (const Box &box : divide(colors, 256 - reduced.palette.size())) {
            for (const CountedColor &entry : box.colors())
                codes.insert(entry.color, uchar(reduced.palette.size()));
            reduced.palette += box.mean();
        }
    }

    reduced.cells.reserve(qsizetype(picture.width()) * picture.height());
    for (int y = 0; y < picture.height(); ++y) {
        const auto *line = reinterpret_cast<const QRgb *>(picture.constScanLine(y));
        for (int x = 0; x < picture.width(); ++x)
            reduced.cells += qAlpha(line[x]) < 128 ? uchar(0) : codes.value(line[x] | 0xFF000000);
    }
    return reduced;
}
